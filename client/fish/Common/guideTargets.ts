import { resources } from '#engine';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../Core/AppDef.ts';

const GUIDE = ENUM_NEW_PLAYER_GUIDE_ID;

/** What guides lead to, where that is a feature of its own. */
const targets = new Map<number, string>([[GUIDE.dailyTask, 'game/prefabVORN/prefab_game_collar_bean_item']]);

/** A guide to something that the game does not have yet would keep those behind it waiting. */
export function hasTarget({ id }: { id: number }): boolean {
  const path = targets.get(id);
  return !path || resources.has(path, 'module');
}

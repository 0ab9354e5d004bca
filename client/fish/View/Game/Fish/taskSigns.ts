/*
 * Puts a sign on the fish that the timed task asks for, and takes it off again by its node name.
 * No list of marked fish is kept.
 */
import type { Node } from '#engine';
import { FishEntity } from '../../../FishEntity.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';

const SIGN = 'sign';

const isWanted = (type: number): boolean => !!GameModel.limitTimeTaskInfo?.tasks?.some(task => task.fish_type === type);

/** Marks a fish that is needed for the timed task. */
export function markTaskFish(fish: FishEntity, sign: () => Node): void {
  const at = fish.fishTypeData?.sign;
  // The check for an existing sign allows repeated calls. `sign` is called only after all checks,
  // so no node is created in vain.
  if (!at || !isWanted(fish.type) || fish.node.child(SIGN)) return;
  const [x, y, scale] = at;
  const mark = sign();
  mark.name = SIGN;
  // Converts from a corner of the fish to its centre: at a width of 200, x = 150 becomes 50.
  mark.setPosition(x - fish.node.width / 2, y - fish.node.height / 2);
  mark.scale = scale;
  fish.node.add(mark, 1);
}

export function markAll(sign: () => Node): void {
  for (const node of GameEntityModel.fishList.values()) {
    const fish = node.get(FishEntity);
    if (fish) markTaskFish(fish, sign);
  }
}
export function unmarkAll(): void {
  for (const node of GameEntityModel.fishList.values()) node.child(SIGN)?.destroy();
}

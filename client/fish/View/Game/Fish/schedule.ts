import type { KKFISHINFO } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { GameLayer } from '../GameLayer.ts';

/** Maximum number of fish per list and step. Fish that start at the same time are added gradually. */
const MOST = 2;

/** Adds the fish whose time has come, starting with the newest. Fish of a previous scene are skipped. */
function release(list: KKFISHINFO[], field: GameLayer): void {
  const time = GameModel.passTime;
  const scene = GameModel.sceneTime.start_ms;
  let left = MOST;
  for (let i = list.length - 1; i >= 0 && left > 0; i--) {
    const record = list[i];
    const stale = record.sceneTime !== scene;
    const stood = record.isSummon ? 0 : GameModel.getFishFrozenTime(record.fish_id);
    if (!stale && 100 * record.start_time + stood > time) continue;
    list.splice(i, 1);
    left--;
    if (!stale) field.createFish(record);
  }
}

/** Called in every step. It adds fish and formations whose time has come. */
export function bringFish(field: GameLayer): void {
  release(GameModel.mapInfo.fishs, field);
  release(GameModel.fishMapExt, field);
  const { detailInfo } = GameModel.mapInfo.tide;
  if (detailInfo.tide_type === -1 || 100 * detailInfo.start_time > GameModel.passTime) return;
  GameModel.clearFishTide();
  field.createFishArray(detailInfo, []);
}

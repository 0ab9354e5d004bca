import type { KKFISHINFO } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { GameLayer } from '../GameLayer.ts';

/** Records that leave each list in a step: a crowd that is due together comes bit by bit. */
const MOST = 2;

/** Hands out what is due, the newest first. Fish of an earlier scene never come. */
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

/** One pass: brings the fish, and lays out a formation, whose time has come. */
export function bringFish(field: GameLayer): void {
  release(GameModel.mapInfo.fishs, field);
  release(GameModel.fishMapExt, field);
  const { detailInfo } = GameModel.mapInfo.tide;
  if (detailInfo.tide_type === -1 || 100 * detailInfo.start_time > GameModel.passTime) return;
  GameModel.clearFishTide();
  field.createFishArray(detailInfo, []);
}

import { now } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { DateUtil } from '#main/Util/DateUtil';
import { ENUM_GIFT_PACK_TYPE, type KKCATCHFISHINFO } from '../../../Core/AppDef.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { getFishPos } from '../Fish/finding.ts';
import type { GameLayer } from '../GameLayer.ts';

const GIFT_AFTER = 20;

/** When the player has caught 20 fish during one visit to a room, the novice gift may appear, once a day. */
export class NoviceGift {
  /** Number of fish that the player has caught during this visit. Negative after the gift was offered. */
  private caught = 0;

  constructor(private field: GameLayer) {}

  checkShowNoviceGiftPack({ userId, fishId, hitFall }: KKCATCHFISHINFO): void {
    const pack = HallModel.getGiftPackInfoByType(ENUM_GIFT_PACK_TYPE.beginer_welfare);
    if (!pack || pack.red <= 0 || userId !== AccountModel.myId || this.caught < 0) return;
    if (!DateUtil.getIsDiffDay(FishStorageModel.noviceGiftByCatchFishTime)) return;
    this.caught += hitFall.filter(fall => GameEntityModel.checkFishValid(fall.fishId)).length;
    if (this.caught < GIFT_AFTER) return;
    FishStorageModel.noviceGiftByCatchFishTime = now();
    this.caught = -1;
    this.field.effects?.noviceGiftAction(getFishPos(fishId));
  }
}

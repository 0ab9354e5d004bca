/*
 * Keeps the gift pack offers and decides which of them the player sees at the moment. Unknown
 * types are dropped once, when a list is stored; the bans of a room are applied on each read, so
 * the same stored list serves both the hall and the room. The two list getters return deep copies,
 * whereas the lookup by type returns the stored pack itself and ignores the bans. The red dot is
 * derived from the packs at position 0.
 */
import { now } from '#engine';
import { deepCopy } from '#main/Core/LibaryDef';
import { Model } from '#main/Models/Model';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_GIFT_PACK_TYPE, type KKGIFTPACKINFO, KKNOVICEGIFTPACKINFO } from '../../Core/AppDef.ts';
import type { BoostPack, Gift, MonthCard, PictureOffer, RechargeOffer } from '../../Net/Web/giftPack/types.ts';
import { withFields } from '../fields.ts';
import { isIn } from '../whereabouts.ts';

/** Gift packs and the month card. */
export class HallPacks extends withFields(Model, () => ({
  _giftPacks: [] as KKGIFTPACKINFO[],
  /** Local time at which the countdowns of the packs started. */
  getGiftPackListTime: -1,
  noviceGiftPackInfo: new KKNOVICEGIFTPACKINFO(),
  imgUrlGiftPackInfo: null as Gift<PictureOffer> | null,
  speedGiftPackInfo: null as Gift<BoostPack> | null,
  rechargeGiftPackInfo: null as Gift<RechargeOffer> | null,
  monthCardGiftInfo: null as Gift<MonthCard> | null,
  /** Whether the daily gift of the month card is available. */
  monthCardRed: false,
  /** Seconds until the month card ends. */
  monthCardRemainTime: 0,
})) {
  constructor(private carnival: { isHaveRedRotNewPlayer(): boolean }) {
    super();
  }

  setGiftPackList(packs: KKGIFTPACKINFO[]): void {
    this._giftPacks = packs.filter(pack => GameConfig.isGiftPackByType(pack.type));
    this.getGiftPackListTime = now();
  }
  private packsHere(): KKGIFTPACKINFO[] {
    const banned = isIn('game') ? GameConfig.getGameBanGiftPack() : [];
    return this._giftPacks.filter(pack => !banned.includes(pack.type));
  }
  /** The available gift packs. `count` limits their number. */
  getGiftPackList = (count = 0): KKGIFTPACKINFO[] => deepCopy(this.packsHere().slice(0, count || undefined));
  /**
   * A `count` of 0 becomes undefined, so `slice` keeps the whole list. `slice(0, 0)` would return
   * nothing.
   */
  getGiftPackListBySubPositon = (place: number, count = 0): KKGIFTPACKINFO[] =>
    deepCopy(
      this.packsHere()
        .filter(pack => pack.subposition === place)
        .slice(0, count || undefined),
    );
  getGiftPackInfoByType = (type: ENUM_GIFT_PACK_TYPE): KKGIFTPACKINFO | null =>
    this._giftPacks.find(pack => pack.type === type) ?? null;
  getIsHaveGiftPackRed(): boolean {
    // The new player pack also counts while the carnival has a dot, even if its own `red` is 0.
    const waits = ({ red, type }: KKGIFTPACKINFO): boolean =>
      red > 0 || (type === ENUM_GIFT_PACK_TYPE.newPlayer && this.carnival.isHaveRedRotNewPlayer());
    return this.getGiftPackListBySubPositon(0).some(waits);
  }
}

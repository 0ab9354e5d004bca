import { now } from '#engine';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { deepCopy } from '#main/Core/LibaryDef';
import { BaseModel } from '#main/Models/BaseModel';
import { Model } from '#main/Models/Model';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { PropInfo } from '../../Config/rows.ts';
import {
  ENUM_GIFT_PACK_TYPE,
  type KKGIFTPACKINFO,
  KKLIMITINFO,
  type KKMAIL,
  type KKMAILSTATUS,
  KKNOVICEGIFTPACKINFO,
  type KKPACKINFO,
  KKRECYCLELIST,
} from '../../Core/AppDef.ts';
import type { BoostPack, Gift, MonthCard, PictureOffer, RechargeOffer } from '../../Net/Web/giftPack/types.ts';
import { withFields } from '../fields.ts';

const UNREAD = 0;
const READ = 1;
const ATTACHMENT_WAITS = 2;

/** Backpack, mail and gift packs. */
export class HallPacks extends withFields(Model, () => ({
  packInfos: [] as KKPACKINFO[],
  presentTimes: 0,
  maxPresentNum: 0,
  presentLimit: new KKLIMITINFO(),
  /** The player who was looked up to get a present. */
  presentInfo: {} as any,
  recycleList: new KKRECYCLELIST(),
  mailListInfo: [] as KKMAIL[],
  /** Props that only the server knows. */
  urlListInfo: [] as PropInfo[],

  _giftPacks: [] as KKGIFTPACKINFO[],
  /** Local time from which the countdowns of the packs run. */
  getGiftPackListTime: -1,
  noviceGiftPackInfo: new KKNOVICEGIFTPACKINFO(),
  imgUrlGiftPackInfo: null as Gift<PictureOffer> | null,
  speedGiftPackInfo: null as Gift<BoostPack> | null,
  rechargeGiftPackInfo: null as Gift<RechargeOffer> | null,
  monthCardGiftInfo: null as Gift<MonthCard> | null,
  /** The month card's gift of the day can be taken. */
  monthCardRed: false,
  /** Seconds. */
  monthCardRemainTime: 0,
})) {
  constructor(private carnival: { isHaveRedRotNewPlayer(): boolean }) {
    super();
  }

  updatePackInfosByPropInfo({ type, amount }: { type: number; amount: number }): void {
    const at = this.packInfos.findIndex(pack => pack.productType === type);
    if (at < 0) return;
    if (amount > 0) this.packInfos[at].productAmount = amount;
    else this.packInfos.splice(at, 1);
  }

  findUrlInfo = (type: number): PropInfo | null => this.urlListInfo.find(prop => prop.type === type) ?? null;
  findUrlInfoByKey = (key: string): PropInfo | null => this.urlListInfo.find(prop => prop.key === key) ?? null;

  // ---- mail

  getMailById = (id: number): KKMAIL | null => this.mailListInfo.find(mail => mail.id === id) ?? null;
  getMailStatusById = (id: number): KKMAILSTATUS | null => this.getMailById(id)?.status ?? null;
  setMailStatusById(id: number): void {
    const status = this.getMailStatusById(id);
    if (status) status.s = READ;
  }
  isHaveRedRot = (): boolean => this.mailListInfo.some(({ status }) => status.s === UNREAD || status.a === ATTACHMENT_WAITS);

  // ---- gift packs

  setGiftPackList(packs: KKGIFTPACKINFO[]): void {
    this._giftPacks = packs.filter(pack => GameConfig.isGiftPackByType(pack.type));
    this.getGiftPackListTime = now();
  }
  private packsHere(): KKGIFTPACKINFO[] {
    const banned = BaseModel.myLocation === ENUM_SELF_LOCATION.game ? GameConfig.getGameBanGiftPack() : [];
    return this._giftPacks.filter(pack => !banned.includes(pack.type));
  }
  /** All of them without a count. */
  getGiftPackList = (count = 0): KKGIFTPACKINFO[] => deepCopy(this.packsHere().slice(0, count || undefined));
  getGiftPackListBySubPositon = (place: number, count = 0): KKGIFTPACKINFO[] =>
    deepCopy(
      this.packsHere()
        .filter(pack => pack.subposition === place)
        .slice(0, count || undefined),
    );
  getGiftPackInfoByType = (type: ENUM_GIFT_PACK_TYPE): KKGIFTPACKINFO | null =>
    this._giftPacks.find(pack => pack.type === type) ?? null;
  getIsHaveGiftPackRed(): boolean {
    const waits = ({ red, type }: KKGIFTPACKINFO): boolean =>
      red > 0 || (type === ENUM_GIFT_PACK_TYPE.newPlayer && this.carnival.isHaveRedRotNewPlayer());
    return this.getGiftPackListBySubPositon(0).some(waits);
  }
}

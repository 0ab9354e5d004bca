/*
 * Handles the answers about gift packs, the month card and the novice gift. Details of a pack go
 * through KINDS, which stores the data where needed and opens the dialog that fits the requested
 * type. After a purchase or a claim the award is applied first, and then the pack or the strip is
 * requested again, so its new state comes from the server. Failures are logged by isFailed, and
 * for purchases and month card claims tellRefusal also informs the player.
 */
import { now } from '#engine';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { fill } from '#main/Net/Commands/CommonParser';
import { prompt, tellFailure } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { openShop } from '../../../Common/entrances.ts';
import {
  ENUM_GIFT_TYPE,
  ENUM_NOVICE_GIFT_PACK_STATE,
  ENUM_RED_DOT_TYPE,
  ENUM_SHOP_TYPE,
  ENUM_SHOW_NOVICE_GIFT_BY,
  KKGIFTPACKINFO,
  KKLINKINFO,
  KKNOVICEGIFTPACKINFO,
  OPEN_WAY,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { GiftPurchase } from '../../../Core/Event/data.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import { takeBoost } from './boost.ts';
import {
  type BoostPack,
  type DailyPack,
  type Gift,
  type GiftAward,
  type GiftBought,
  type GiftDetails,
  type GiftIcon,
  GiftRefusal,
  type GiftStrip,
  type MonthCard,
  type NoviceAward,
  type NoviceGift,
  type PictureOffer,
  type RechargeOffer,
} from './types.ts';

type Asked = Events['WEB_GET_GIFT_INFO'];

const NO_COINS = '您的Tamsu币不足，请购买Tamsu币后重试';
const NOT_BOUGHT: Record<number, string> = {
  [GiftRefusal.gone]: '过了购买时间，请刷新后重试',
  [GiftRefusal.over]: '过您已经买过该礼包了，请刷新',
  [GiftRefusal.tooFewCoins]: NO_COINS,
  [GiftRefusal.failed]: '您系统发生了点小问题，购买失败!',
};
/**
 * The same codes as in NOT_BOUGHT need other texts here: code 2 means an expired month card
 * instead of a pack that was already bought. Code 5 has no text in either table.
 */
const NOT_CLAIMED: Record<number, string> = {
  [GiftRefusal.gone]: '商品不存在',
  [GiftRefusal.over]: '您的月卡已过期',
  [GiftRefusal.tooFewCoins]: NO_COINS,
  [GiftRefusal.failed]: '系统发生了点小问题，购买失败!',
};

function storeMonthCard(gift: Gift): void {
  const card = gift as Gift<MonthCard>;
  // Reads the first item of the list. If the list is missing or empty, the defaults give 0 seconds
  // and no red dot.
  const [{ cd = 0, enable = false, done = false } = {}] = card.list ?? [];
  HallModel.monthCardRemainTime = cd;
  HallModel.monthCardGiftInfo = card;
  // The dot shows while an award is waiting: `enable` true and `done` false gives true, but once
  // `done` is true it disappears.
  HallModel.monthCardRed = enable && !done;
  dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.monthCard, isShow: HallModel.monthCardRed });
}

/** Opens the dialog for each type of gift, and closes it if the gift is not available any more. */
const KINDS: Partial<Record<ENUM_GIFT_TYPE, { open(gift: Gift, asked: Asked): void; close?(): void }>> = {
  [ENUM_GIFT_TYPE.preference]: {
    open(gift: Gift<RechargeOffer>) {
      HallModel.rechargeGiftPackInfo = gift;
      dispatchEvent(AppEvent.VIEW_OPEN_GIFT_PACK_RO);
    },
    close: () => dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_PACK_RO),
  },
  [ENUM_GIFT_TYPE.speedy]: {
    open(gift: Gift<PictureOffer>) {
      HallModel.imgUrlGiftPackInfo = gift;
      dispatchEvent(AppEvent.VIEW_OPEN_GIFT_BACK_IMG_URL);
    },
    close: () => dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_BACK_IMG_URL),
  },
  [ENUM_GIFT_TYPE.multipleup]: {
    open(gift: Gift<BoostPack>) {
      HallModel.speedGiftPackInfo = gift;
      dispatchEvent(AppEvent.VIEW_OPEN_GIFT_BACK_SPEED_LEVEL);
    },
    close: () => dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_BACK_SPEED_LEVEL),
  },
  [ENUM_GIFT_TYPE.everyDay]: {
    // This pack is not stored in HallModel. The event carries it, together with the way in which
    // it was requested.
    open: (gift: Gift<DailyPack>, { way }) => dispatchEvent(AppEvent.VIEW_OPEN_EVERY_DAY_GIFT, { ...gift, way }),
    close: () => dispatchEvent(AppEvent.VIEW_CLOSE_EVERY_DAY_GIFT),
  },
  [ENUM_GIFT_TYPE.monthly]: {
    open(gift) {
      // The card is stored before the event, so the dialog can read it from HallModel.
      storeMonthCard(gift);
      dispatchEvent(AppEvent.VIEW_OPEN_MONTHLY_GIFT);
    },
  },
};

/**
 * Builds the model's icon and its nested link. A missing, empty or 0 `param` becomes -1, while 7
 * stays 7.
 */
const toIcon = ({ inlink, ...icon }: GiftIcon): KKGIFTPACKINFO =>
  fill(new KKGIFTPACKINFO(), { ...icon, inlink: fill(new KKLINKINFO(), { ...inlink, param: inlink?.param || -1 }) });

const renewStrip = (): void => dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);

function tellRefusal(answer: Heard, text?: string): void {
  tellFailure(answer, text);
  // The message comes first, then the coin shop opens if coins were the problem.
  if (answer.code === GiftRefusal.tooFewCoins) openShop(ENUM_SHOP_TYPE.coin);
}

/** Handles responses about gift packs, the month card and the novice gift. */
export const ParseWebMsgGiftPack = {
  getGiftPackListBack(answer: Heard<GiftStrip>, notify: boolean | null) {
    if (isFailed('getGiftPackListBack', answer)) return;
    // An answer without `data` keeps the current strip, whereas an empty array replaces it.
    if (answer.data) HallModel.setGiftPackList(answer.data.map(toIcon));
    if (notify) dispatchEvent(AppEvent.NTF_UPDATE_GIFT_PACK_LIST);
  },

  getGiftPackInfoBack(answer: Heard<GiftDetails>, asked: Asked) {
    if (!isFailed('getGiftPackInfoBack', answer)) {
      // The requested type chooses the entry, not the type in the answer. Types without an entry
      // in KINDS are ignored.
      if (answer.data) KINDS[asked.type]?.open(answer.data, asked);
    } else if (answer.code === GiftRefusal.gone || answer.code === GiftRefusal.over) {
      // The pack is no longer on offer, so the strip is outdated and an open dialog has to close.
      // Other failure codes are just logged. The monthly entry has no `close`, hence the optional
      // call.
      renewStrip();
      KINDS[asked.type]?.close?.();
    }
  },
  updGiftPackInfoBack({ code, data }: Heard<GiftDetails>, { type }: Asked) {
    // Updates the month card and its red dot without opening a dialog. Other types are ignored.
    if (code === 0 && data && type === ENUM_GIFT_TYPE.monthly) storeMonthCard(data);
  },

  payGiftPack(answer: Heard<GiftBought>, { type, giftid }: GiftPurchase) {
    if (isFailed('payGiftPack', answer))
      return tellRefusal(answer, NOT_BOUGHT[answer.code] ?? '系统发生了点小异常，购买失败, 联系客服问问吧!');
    // takeBoost returns at once if the answer has no new multiple in `extra`.
    if (type === ENUM_GIFT_TYPE.multipleup) takeBoost(answer);
    HallModel.afterGetAwardDeal(answer.reward, answer.final, answer.remain);
    // In a game, buying the daily pack closes its dialog. In the other cases the pack is requested
    // again with ONLY_UPDTAT to renew its data.
    if (type === ENUM_GIFT_TYPE.everyDay && isIn('game')) dispatchEvent(AppEvent.VIEW_CLOSE_EVERY_DAY_GIFT);
    else dispatchEvent(AppEvent.WEB_GET_GIFT_INFO, { type, id: giftid, way: OPEN_WAY.ONLY_UPDTAT });
  },
  getMonthGiftPack(answer: Heard<GiftAward>, { type, giftid }: GiftPurchase) {
    // For a code without an entry, such as 5, the text is undefined and tellFailure is called
    // without one.
    if (isFailed('getMonthGiftPack', answer)) return tellRefusal(answer, NOT_CLAIMED[answer.code]);
    HallModel.afterGetAwardDeal(answer.reward, answer.final, answer.remain);
    dispatchEvent(AppEvent.WEB_GET_GIFT_INFO, { type, id: giftid });
  },

  getNoviceGiftPackBack(answer: Heard<NoviceGift>, reason: ENUM_SHOW_NOVICE_GIFT_BY) {
    if (isFailed('getNoviceGiftPackBack', answer) || !answer.data) return;
    // A gift that has ended is not stored and opens nothing. Renewing the strip brings its icons
    // up to date.
    if (answer.data.state === ENUM_NOVICE_GIFT_PACK_STATE.ending) {
      prompt('该礼包已经结束，请重试！');
      return renewStrip();
    }
    HallModel.noviceGiftPackInfo = fill(new KKNOVICEGIFTPACKINFO(), answer.data);
    dispatchEvent(AppEvent.VIEW_OPEN_NOVICE_GIFT_PACK);
    // The time is saved just for this reason, so opening the gift in another way does not change
    // it.
    if (reason === ENUM_SHOW_NOVICE_GIFT_BY.goGame) FishStorageModel.goGameShowNoviceGiftTime = now();
  },
  getNoviceGiftPackAwardBack(answer: Heard<NoviceAward>) {
    if (isFailed('getNoviceGiftPackAwardBack', answer)) return;
    HallModel.applyAward(answer.reward ?? {}, answer.final, null, { popUp: 'after' });
    // The strip still shows the state from before the claim, so it is requested again.
    renewStrip();
  },
} satisfies Answers;

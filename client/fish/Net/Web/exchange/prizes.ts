/*
 * Applies responses about the prize shop. A catalogue is stored in `HallModel` and then shown,
 * unless the player has switched to another tab in the meantime. A purchase passes the checks for
 * failure first, then updates the player's holdings, then shows the outcome. At the end it asks
 * for the knapsack and the catalogue again, using the category that the catalogue handlers have
 * stored.
 */
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { isUnanswered } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { WindowUtil } from '#main/Util/WindowUtil';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_EXCHAGNE_TYPE, ENUM_PRICE_TYPE, EXRECOMMENDINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { Holding } from '../../../Models/Hall/awards.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { writeMine } from '../../Socket/writing.ts';
import type { Answers } from '../answers.ts';
import { isFailed, isRefused } from '../failures.ts';
import { catalogueOf } from './catalogue.ts';
import { type Catalogue, Delivery, type Exchanged, type Recommendation } from './types.ts';

type Sent = Events['REQ_EXCHANGE_PRODUCT'] & { holding: Holding };

/** Error codes whose reason is shown to the player. */
const TOLD = [4, 12];

/**
 * If no open tab is recorded, the response is accepted. With tab 3 open, a response for 3 passes
 * and one for 2 is dropped.
 */
const isTabLeft = (category: ENUM_EXCHAGNE_TYPE): boolean => (HallModel.openExchangeTab ?? category) !== category;

function setCards(total: number): void {
  // getExchangeInfo passes NaN if the response has no total. Stopping here keeps the known number
  // of cards.
  if (!Number.isFinite(total)) return;
  HallModel.checkExchangeCardChange(total);
  writeMine({ exchange_card: total });
}

/**
 * A type without a branch, such as `cash`, opens nothing beyond the success prompt.
 */
function showOutcome({ jd_card, url = '' }: Heard<Exchanged>, { exchange_type, product_name: name = '' }: Sent): void {
  if (exchange_type === Delivery.prop) dispatchEvent(AppEvent.VIEW_OPEN_EXCHANG_SUCCEE);
  else if (exchange_type === Delivery.giftCard) dispatchEvent(AppEvent.VIEW_OPEN_JD_CARD_SHOW_DLG, { jd_card, isContune: true });
  else if (exchange_type === Delivery.credit || exchange_type === Delivery.parcel)
    dispatchEvent(AppEvent.VIEW_SHOW_EXCHANGE_SUCEED_URL, { name, url });
}

export const prizeAnswers = {
  getExchangeInfo(answer: Heard<Catalogue>, category: ENUM_EXCHAGNE_TYPE) {
    if (isFailed('getExchangeInfo', answer) || isTabLeft(category)) return;
    const catalogue = catalogueOf(answer.exc_cfg ?? []);
    HallModel.ExchangeType = category;
    HallModel.ShowExchangeList = [...(answer.categorys ?? [])];
    HallModel.ExchangesInfo = catalogue;
    // Both fields then refer to the same catalogue object, so a change made through one is visible
    // through the other.
    if (category === ENUM_EXCHAGNE_TYPE.warhead) HallModel.WarheadExchangeInfo = catalogue;
    setCards(answer.ec ?? Number.NaN);
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
    dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_DIALOG, category);
  },

  updataExchangeInfo(answer: Heard<Catalogue>, category: ENUM_EXCHAGNE_TYPE) {
    if (isFailed('updataExchangeInfo', answer) || isTabLeft(category)) return;
    const catalogue = catalogueOf(answer.exc_cfg ?? []);
    HallModel.ShowExchangeList = [...(answer.categorys ?? [])];
    // this may be the first response for the tab, if its own request has failed
    HallModel.ExchangeType = category;
    // If the model returns a falsy value, the whole dialog is opened for the category, and the
    // event that updates the amounts is skipped.
    if (!HallModel.updataExchangesInfo(catalogue)) return dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_DIALOG, category);
    HallModel.ExchangesInfo = catalogue;
    dispatchEvent(AppEvent.NTF_UPDATA_PROUDCT_NUM, HallModel.ExchangesInfo);
  },

  exchangeProduct(answer: Heard<Exchanged>, sent: Sent) {
    // A missing code counts as 0 here, so it isn't in the list and goes on to the next check.
    // Errors outside the list reach the failure dialog below.
    if (TOLD.includes(answer.code ?? 0) && isRefused(answer)) return;
    if (isUnanswered(answer)) return;
    if (answer.code !== 0) return dispatchEvent(AppEvent.VIEW_OPEN_EXCHANG_FAILD, answer.reason ?? '');
    // `final_item` is a new total, so it replaces the old value and isn't added to it.
    if (sent.product_type === ENUM_PRICE_TYPE.shell) writeMine({ conch: answer.final_item });
    if (sent.product_type === ENUM_PRICE_TYPE.bean) writeMine({ bean: answer.final_item });
    // `holding` gets the expected total: with 50 cards and 20 consumed, that is 30. If it returns
    // no total, the player's data is requested again and nothing is written here.
    const { ec } = sent.holding({ ec: AccountModel.myUserInfo.exchange_card - (answer.consume_card ?? 0) });
    if (ec === undefined) dispatchEvent(AppEvent.WEB_RENEW_PLAYER);
    else setCards(ec);
    // show it above the next dialog, which may contain the number of a card
    const pos = { x: WindowUtil.DEVICE_W / 2, y: WindowUtil.DEVICE_H / 2 + 270 * WindowUtil.SCALE_FIT };
    prompt('兑换成功', { pos });
    dispatchEvent(AppEvent.VIEW_CLOSE_EXCHANGE_IPHENE_CHARGE_DETAIL);
    showOutcome(answer, sent);
    dispatchEvent(AppEvent.WEB_GET_KNAPSACK_INFO, false);
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
    // This makes the catalogue show the limits after the purchase; its response arrives in the
    // handlers above.
    dispatchEvent(AppEvent.WEB_UPDATE_HALL_EXCHANGE, HallModel.ExchangeType);
  },

  getExchangeRecommend({ code, name, type, price, ec, need, fee }: Heard<Recommendation>) {
    // Any other code leaves the previous recommendation in place.
    if (code === 0)
      HallModel.exRecommendInfo = Object.assign(new EXRECOMMENDINFO(), { name, type, price, exCardNun: ec, need, fee });
  },
} satisfies Answers;

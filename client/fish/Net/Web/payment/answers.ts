import { ShopConfig } from '#main/Config/ShopConfig';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { isRefused } from '#main/Net/Web/Account/refusal';
import { SESSION_ENDED } from '#main/Net/Web/sender';
import { isUnanswered, UNANSWERED } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { log } from '#platform';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { RemoteModel } from '../../../Models/RemoteModel.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import type { Delivery, PurchaseTimes } from './types.ts';

/** Response code if the receipt of the store is forged. */
const FORGED = 1204;
/** Response code if the order has already been credited. */
const CREDITED = 1;

function announce({ orders, bean, coin }: Heard<Delivery>): void {
  if (!orders?.length || !(bean || coin)) return;
  dispatchEvent(BaseEvent.NTF_APP_PURCHASE_SUCCESS, '您的充值已经到账，感谢购买。');
  dispatchEvent(BaseEvent.NTF_CLOSE_PAY_TYPE);
  dispatchEvent(BaseEvent.NTF_RECEIVE_MONEY_CHANGE, { money: bean!, coin: coin! });
}

/** Updates which packs give double beans. The response has a key for each pack that was already bought. */
function setFirstPurchases(answer: Partial<PurchaseTimes>): void {
  const flags = RemoteModel.getBeanDoubleOpportunity().map(() => 1);
  for (const { firstIndex, resIndex } of ShopConfig.getShopMoneyConfig())
    if (firstIndex in answer && resIndex - 1 in flags) flags[resIndex - 1] = 0;
  RemoteModel.setBeanDoubleOpportunity(flags);
}

export const purchaseAnswers = {
  onAppPurchaseDeliver(answer: Heard<Delivery>) {
    if (!isFailed('onAppPurchaseDeliver', answer)) announce(answer);
    // what was paid still waits on the server, and the offers have changed, as after a lost response
    else if (!isUnanswered(answer) && answer.code !== SESSION_ENDED)
      dispatchEvent(BaseEvent.NTF_REQUEST_FAILED, UNANSWERED.unreadable);
  },

  /** Finishes an order of the app store. Unfinished orders are reported again later. */
  onAppAppleDeliverComplete(answer: Heard<Delivery>, { transactionId }: { transactionId: string }) {
    const { code } = answer;
    log(`onAppAppleDeliverComplete >>> code = ${code}`);
    PlatformUtil.dissmissAlert();
    if (code !== 0 && code !== CREDITED && code !== FORGED) {
      PlatformUtil.showAlert(`支付验证发生错误[错误码=${code}]`);
      return;
    }
    PlatformUtil.finishDeliver(transactionId);
    if (code === FORGED) PlatformUtil.showAlert('支付验证失败，请联系客服人员。');
    if (code === 0) announce(answer);
  },

  snedGetshopBeanList(answer: Heard<PurchaseTimes>) {
    if (isRefused(answer)) return;
    setFirstPurchases(answer);
    dispatchEvent(AppEvent.NTF_UPDATA_SHOP_BEAN_DLG);
  },
  onFirstPurchasesRenewed(answer: Heard<PurchaseTimes>) {
    if (!isFailed('onFirstPurchasesRenewed', answer)) setFirstPurchases(answer);
  },
} satisfies Answers;

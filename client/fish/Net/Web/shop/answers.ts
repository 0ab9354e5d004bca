import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { fill } from '#main/Net/Commands/CommonParser';
import { isRefused, prompt } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { openShop } from '../../../Common/entrances.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import {
  ENUM_PRICE_TYPE,
  ENUM_SHOP_TYPE,
  KKSHOPBATTERYSINFO,
  KKSHOPCONCHINFO,
  KKSHOPPROPEXCHANGEINFO,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { Purchase } from '../../../Core/Event/data.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { writeMine } from '../../Socket/writing.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import {
  type BundleBought,
  type Catalogue,
  type Paid,
  type PropBought,
  type ShellOffer,
  type ShellsForBeans,
  type ShellsForCoins,
  ShopRefusal,
  type TurretBought,
  type TurretOffer,
} from './types.ts';

const NO_TURRET: Record<number, string> = {
  [ShopRefusal.turretOnlyWon]: '该炮台仅在活动期间售卖！',
  [ShopRefusal.turretGone]: '该炮台已下架！',
  [ShopRefusal.turretOwned]: '您已永久拥有该炮台',
};

const toShells = (offer: ShellOffer, i: number) => fill(new KKSHOPCONCHINFO(), { ...offer, resIndex: i + 1 });
const toTurret = ({ price_original_amount, deadline, state, ...offer }: TurretOffer, i: number) =>
  fill(new KKSHOPBATTERYSINFO(), {
    ...offer,
    resIndex: i + 1,
    price_original_amount: price_original_amount || null,
    deadline: deadline || null,
    state: state || null,
  });

const showTotals = (): void => dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);

function sendToShop(text: string, tab: ENUM_SHOP_TYPE): void {
  prompt(text);
  openShop(tab);
}

function isPropRefused(handler: string, answer: Heard): boolean {
  if (!isFailed(handler, answer)) return false;
  if (answer.code !== ShopRefusal.tooPoor && answer.code !== ShopRefusal.tooFewCoins) return true;
  dispatchEvent(AppEvent.VIEW_CLOSE_PAY_PROP_INFO);
  if (answer.code === ShopRefusal.tooPoor) sendToShop('贝壳不足，兑换点吧', ENUM_SHOP_TYPE.shell);
  else sendToShop('Tamsu币不足，兑换点吧', ENUM_SHOP_TYPE.coin);
  return true;
}

function finishPropPurchase({ price_type, price_remain }: Partial<Paid>, inHall = '道具兑换成功，前往背包查看使用吧'): void {
  if (price_type === ENUM_PRICE_TYPE.shell) writeMine({ conch: price_remain });
  if (price_type === ENUM_PRICE_TYPE.coin) writeMine({ coin: price_remain });
  prompt(isIn('game') ? '道具兑换成功，赶快去使用吧' : inHall);
  showTotals();
  dispatchEvent(AppEvent.VIEW_CLOSE_PAY_PROP_INFO);
}

/** Loads the shell tab again, because the bonus for a first purchase may have been used. */
function finishShellPurchase(totals: { conch?: number; coin?: number; bean?: number }): void {
  writeMine(totals);
  prompt('兑换成功');
  showTotals();
  openShop(ENUM_SHOP_TYPE.shell);
}

function takeCatalogue(answer: Heard<Catalogue>): void {
  HallModel.clearShopConchsInfos();
  for (const offer of answer.conchs?.map(toShells) ?? []) HallModel.pushShopConchsInfo(offer);
  HallModel.clearShopCoinToConchInfo();
  for (const offer of answer.conchs1?.map(toShells) ?? []) HallModel.pushShopCoinToConchInfo(offer);
  HallModel.clearShopPropExchangeInfo();
  for (const offer of answer.props ?? []) HallModel.pushShopPropExchangeInfo(fill(new KKSHOPPROPEXCHANGEINFO(), offer));
  HallModel.clearShopBatterysInfo();
  for (const offer of answer.batterys?.map(toTurret) ?? []) HallModel.pushShopBatterysInfo(offer);
  HallModel.setRecommendBannerInfo(answer.carousels ?? null);
  HallModel.setRecommendGift(answer.gifts ?? null);
}

/** Handles the list of products, and purchases with beans, premium coins and shells. */
export const ParseWebMsgShop = {
  onShopInfo(answer: Heard<Catalogue>) {
    if (isFailed('onShopInfo', answer)) return;
    takeCatalogue(answer);
    const { bean, coin, chip, conch } = answer.user_info ?? {};
    // an earlier purchase at the table may have cost chips, but its response didn't contain the new total
    writeMine({ bean, coin, chip, conch });
    showTotals();
    dispatchEvent(AppEvent.VIEW_CLOSE_CONCHNOT_DIALOG);
    dispatchEvent(AppEvent.VIEW_OPEN_SHOP_DIALOG, HallModel.shopContentType);
  },
  onOffersRenewed(answer: Heard<Catalogue>) {
    if (!isFailed('onOffersRenewed', answer)) takeCatalogue(answer);
  },

  payBatterty(answer: Heard<TurretBought>) {
    if (isFailed('payBatterty', answer)) {
      if (answer.code !== ShopRefusal.tooPoor) return prompt(NO_TURRET[answer.code]);
      dispatchEvent(AppEvent.VIEW_CLOSE_PAY_BATTERY_INFO);
      return sendToShop('贝壳不足，兑换点吧', ENUM_SHOP_TYPE.shell);
    }
    writeMine({ conch: answer.final_conch });
    if (isIn('game')) {
      dispatchEvent(AppEvent.NTF_CLOSE_SHOP_DIALOG);
      dispatchEvent(AppEvent.VIEW_CLOSE_TURRET_SKIN_LAYER);
    }
    if (answer.pack_type) dispatchEvent(AppEvent.FISH_OPEN_BATTERY_SHORTCUT, answer.pack_type);
    showTotals();
    dispatchEvent(AppEvent.VIEW_CLOSE_PAY_BATTERY_INFO);
  },

  payProp(answer: Heard<PropBought>, { propType }: Purchase) {
    if (isPropRefused('payProp', answer)) return;
    const key = GameConfig.getPropInfoByType(answer.product_type ?? 0)?.key;
    if (key) HallModel.setPlayerProp(AccountModel.myId, key, answer.product_remain);
    finishPropPurchase(answer, propType === 'forgeStone' ? '锻造石兑换成功，快去锻造升级炮台吧' : undefined);
    if (key) dispatchEvent(AppEvent.NTF_UPDATE_PROP_NUM, key);
  },
  payShopGift(answer: Heard<BundleBought>) {
    if (isPropRefused('payShopGift', answer)) return;
    for (const [key, count] of Object.entries(answer.extra ?? {})) HallModel.setPlayerProp(AccountModel.myId, key, count?.fin);
    finishPropPurchase(answer);
  },

  payConch(answer: Heard<ShellsForCoins>) {
    if (!isRefused(answer)) finishShellPurchase({ conch: answer.final_conch, coin: answer.final_coin });
  },
  payConchByBean(answer: Heard<ShellsForBeans>) {
    if (!isFailed('payConchByBean', answer)) finishShellPurchase({ conch: answer.final_conch, bean: answer.final_bean });
    else if (answer.code === ShopRefusal.tooPoor) sendToShop('游戏豆不足，买点儿吧', ENUM_SHOP_TYPE.bean);
  },
} satisfies Answers;

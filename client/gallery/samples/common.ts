import { MoneyBar } from '#fish/Common/MoneyBar';
import { MONEYBARBGTYPE, MONEYICON } from '#fish/Core/AppDef';
import { AccountModel } from '#main/Models/AccountModel';
import type { Samples } from '../main';

const money = (background: MONEYBARBGTYPE, icon: MONEYICON, amount: number, plus: boolean) => (node: { get: any }) => {
  const bar: MoneyBar = node.get(MoneyBar);
  bar.refresh(background, icon, plus);
  bar.setMoneyNum(amount);
};

export default {
  'prefab/common/prefab_money_bar': {
    hall: money(MONEYBARBGTYPE.kBgHall, MONEYICON.kBean, 1258600, true),
    cards: money(MONEYBARBGTYPE.kBgHall, MONEYICON.kFoCard, 366, true),
    luck: money(MONEYBARBGTYPE.kBgShop, MONEYICON.kLuck, 12, false),
    coins: money(MONEYBARBGTYPE.kBgUserCenter, MONEYICON.kCoin, 88, true),
  },
} satisfies Samples;

/*
 * Shows one currency on one of several backgrounds, both chosen by `refresh` and looked up in
 * tables. `refresh` sets the look but not the amount: that comes from the owner through
 * `setMoneyNum`, or from the player's account when a coin update arrives. The icon and the button
 * sit at the ends of the visible background, so they are placed again after each change of the
 * amount.
 */
import { Component, call, isValid, type Label, type Node, type Sprite, Ticket } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { log } from '#platform';
import { ENUM_SHOP_TYPE, MONEYBARBGTYPE, MONEYICON } from '../../Core/AppDef.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';
import { openExchange, openShop } from '../entrances.ts';
import { hearWhileAlive } from '../whileAlive.ts';

type Background = 'hallBg' | 'shopBg' | 'userCenterBg';

const BACKGROUNDS: Record<number, [background: Background, labelX: number]> = {
  [MONEYBARBGTYPE.kBgHall]: ['hallBg', 6],
  [MONEYBARBGTYPE.kBgShop]: ['shopBg', 15],
  [MONEYBARBGTYPE.kBgExchange]: ['shopBg', 15],
  [MONEYBARBGTYPE.kBgUserCenter]: ['userCenterBg', 0],
};

interface Currency {
  icon: string;
  scale?: number;
  /** Returns the player's amount. Without this function, the owner has to set the amount. */
  amount?: () => number;
  /** Opens the place where the player can get more. */
  topUp?: () => void;
}
/**
 * A function, so that each use reads the current user info instead of the object that existed when
 * this module was loaded.
 */
const user = () => AccountModel.myUserInfo;
const CURRENCIES: Record<number, Currency> = {
  [MONEYICON.kBean]: {
    icon: 'icon_coin_vorn',
    amount: () => GameModel.getUserBeanNum(AccountModel.myId),
    topUp: () => openShop(ENUM_SHOP_TYPE.bean),
  },
  [MONEYICON.kCoin]: { icon: 'icon_money_vorn', amount: () => user().coin, topUp: () => openShop(ENUM_SHOP_TYPE.coin) },
  [MONEYICON.kShell]: { icon: 'icon_shell_vorn', amount: () => user().conch, topUp: () => openShop(ENUM_SHOP_TYPE.shell) },
  [MONEYICON.kFoCard]: { icon: 'icon_fuca_vorn', scale: 0.55, amount: () => user().exchange_card, topUp: () => openExchange() },
  [MONEYICON.kLuck]: { icon: 'fish_active_luck_draw_money_icon_vorn', scale: 0.3 },
};

/** Shows one of the player's currencies: icon, amount, and a button to get more. */
export class MoneyBar extends Component {
  moneyLabel!: Label;
  hallBg!: Node;
  shopBg!: Node;
  userCenterBg!: Node;
  addBtn!: Node;
  moneyIcon!: Sprite;
  bgType = MONEYBARBGTYPE.kBgUnknown;
  iconType = MONEYICON.kUnknown;
  private picture = new Ticket();

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_USER_COIN: userId => this.onUpdateMoney(userId) });
  }

  refresh(bgType: MONEYBARBGTYPE, iconType: MONEYICON, showAdd?: boolean): void {
    if (bgType == null || iconType == null) {
      log('参数不可以为空');
      return;
    }
    // Just an explicit `false` hides the button. With `true` or no argument it keeps the state it
    // has.
    if (showAdd === false) this.addBtn.active = false;
    this.setBgType(bgType);
    this.setIconType(iconType);
    this.initBg();
    const mine = this.picture.next();
    CommonUtil.loadTexture(this.getIconRes(), frame => {
      const icon = this.moneyIcon;
      // The bar may have been destroyed or given another currency while the picture was loading.
      // An outdated picture must not replace the newer one.
      if (!isValid(icon) || !mine.current) return;
      icon.frame = frame;
      const { scale } = CURRENCIES[iconType] ?? {};
      if (scale) icon.node.scale = scale;
    });
    this.place();
  }
  setBgType(type: MONEYBARBGTYPE): void {
    this.bgType = type;
  }
  setIconType(type: MONEYICON): void {
    this.iconType = type;
  }
  initBg(): void {
    // For a type without an entry both values are undefined, so all three backgrounds are hidden
    // and the label stays where it is.
    const [shown, labelX] = BACKGROUNDS[this.bgType] ?? [];
    for (const name of ['hallBg', 'shopBg', 'userCenterBg'] as const) {
      this[name].active = name === shown;
    }
    if (labelX !== undefined) this.moneyLabel.node.setPosition(labelX, 0);
  }
  getIconRes(): string {
    const currency = CURRENCIES[this.iconType];
    return currency ? `common/iconVORN/${currency.icon}` : '';
  }

  setMoneyNum(amount: number): void {
    this.moneyLabel.text = MoneyUtil.getCalculateMoney(amount);
    this.updateView();
  }
  /** Positions the icon and the button in the next step, after the background has been resized. */
  updateView(): void {
    this.node.run(call(() => this.place()));
  }
  /** Puts the icon on the left end and the button on the right end. */
  private place(): void {
    const [shown] = BACKGROUNDS[this.bgType] ?? [];
    // The positions are measured from the centre: a background 200 wide puts the icon at -100 and
    // the button at 100. Without a background both end up at 0.
    const width = shown ? this[shown].width : 0;
    this.moneyIcon.node.setPosition(-width / 2, 0);
    this.addBtn.setPosition(width / 2, 0);
  }

  onUpdateMoney(userId: number): void {
    // The event carries a user id, and updates for other players must not change this bar.
    if (userId !== AccountModel.myId) return;
    const amount = CURRENCIES[this.iconType]?.amount?.();
    // A currency without an `amount` function gives undefined and keeps the number set by the
    // owner. Zero is shown, a negative amount is not.
    if (amount !== undefined && amount >= 0) this.setMoneyNum(amount);
  }

  onClickAdd(): void {
    if (!RemoteModel.checkOnline()) return;
    // A currency without `topUp` ignores the tap.
    CURRENCIES[this.iconType]?.topUp?.();
  }
}

/*
 * Copies the player's data from AccountModel to the top of the hall. The first drawing and the
 * later events use the same update methods, which read the model again and take nothing from the
 * event. The money bars need their style and icon once, and after that just new amounts.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { Avatar } from '#main/Common/Avatar';
import { AccountModel } from '#main/Models/AccountModel';
import { NickUtil } from '#main/Util/NickUtil';
import { MoneyBar } from '../../Common/Controls/MoneyBar.ts';
import { showNobleBadge } from '../../Common/nobleBadge.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { MONEYBARBGTYPE, MONEYICON } from '../../Core/AppDef.ts';

/** The player's name, portrait and money. */
export class HallHeader extends Component {
  headNode!: Node;
  nickName!: Label;
  /** Beans and tickets. */
  moneyBar: Node[] = [];
  nobleIcon!: Sprite;
  nobleLevel!: Label;

  override onLoad(): void {
    hearWhileAlive(this, {
      NTF_UPDATE_USER_INFO: () => this.onUpdateInfo(),
      NTF_UPDATE_USER_COIN: () => this.onUpdateMoney(),
      NTF_UPDATA_NOBLE_LEVEL: () => this.onUpdateNobleInfo(),
    });
    this.initMyInfo();
  }

  initMyInfo(): void {
    this.onUpdateInfo();
    this.initMyMoneyInfo();
    this.onUpdateNobleInfo();
  }

  onUpdateInfo(): void {
    const { nick, user_id, avatarurl, avatar } = AccountModel.myUserInfo;
    NickUtil.updateNickLabel(this.nickName, nick, 6);
    // Without an address the portrait stays as it is.
    if (avatarurl) this.headNode.get(Avatar)?.refresh(user_id, avatarurl, avatar);
  }

  initMyMoneyInfo(): void {
    // The order of the nodes matters: the first bar shows beans and the second shows tickets. A
    // node without a MoneyBar is skipped.
    const [beans, cards] = this.moneyBar.map(node => node.get(MoneyBar));
    beans?.refresh(MONEYBARBGTYPE.kBgHall, MONEYICON.kBean, true);
    cards?.refresh(MONEYBARBGTYPE.kBgHall, MONEYICON.kFoCard, true);
    // The bars have their style now but no amounts yet, so this fills them without waiting for an
    // event.
    this.onUpdateMoney();
  }
  onUpdateMoney(): void {
    // Uses the same order as initMyMoneyInfo, otherwise the amounts would be swapped.
    const [beans, cards] = this.moneyBar.map(node => node.get(MoneyBar));
    beans?.setMoneyNum(AccountModel.myUserInfo.bean);
    cards?.setMoneyNum(AccountModel.myUserInfo.exchange_card);
  }

  onUpdateNobleInfo(): void {
    showNobleBadge(this.nobleIcon, this.nobleLevel);
  }
}

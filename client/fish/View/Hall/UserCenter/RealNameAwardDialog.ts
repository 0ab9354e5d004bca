/*
 * Lists the awards for verifying the real name and offers two ways out. On load one item is made
 * for each entry of realNameAwardInfo, and none if there is no such information. Both ways close
 * the dialog through the base class, but only onClose goes on to checkForcedPopDeal.
 */
import { Component, type Label, type Node, type Sprite, swallowTouches } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { showProp } from '../../../Common/propLooks.ts';
import { make, type Template } from '../../../Common/template.ts';
import { HallModel } from '../../../Models/HallModel.ts';

export class RealNameAwardItem extends Component {
  icon!: Sprite;
  count!: Label;

  refresh({ key, value }: { key: string; value: number }): void {
    showProp(this.icon, { key });
    this.count.text = `x${MoneyUtil.getCalculateMoney(value)}`;
  }
}

/** Invites the player to verify the real name. Only its buttons can close it. */
export class RealNameAwardDialog extends BaseDialog {
  notice!: Label;
  awards!: Node;
  item!: Template;
  override physicsBack = false;

  override onLoad(): void {
    swallowTouches(this.node);
    this.appstroreName = '手机应用商店';
    for (const [key, value] of Object.entries(AccountModel.realNameAwardInfo ?? {}))
      this.awards.add(make(this.item)).get(RealNameAwardItem)?.refresh({ key, value });
  }

  /**
   * Can only be written. Each assignment builds the whole notice again around the name, so the
   * label must already be set.
   */
  set appstroreName(name: string) {
    this.notice.text =
      '为响应国家相关政策，<color=#E0301E>网络游戏将对未实名用户停止提供游戏服务</color>' +
      `！同时针对18岁以下用户将不再提供游戏服务。您的实名信息将直接由<color=#1270D4>“${name}”</color>进行审核,请放心填写！`;
  }

  override onClose(): void {
    super.onClose();
    HallModel.checkForcedPopDeal();
  }
  onConfirme(): void {
    // The base method is called directly, because the onClose of this class would also run
    // checkForcedPopDeal while the player is on the way to the verification.
    super.onClose();
    dispatchEvent(BaseEvent.EVT_GOTO_REALNAME);
  }
}

/*
 * Switches the dots when a red dot event arrives. Some types have a dot of their own, four types
 * share the dot of the wealth button, and the menu button copies the dot of the sign-in. The
 * shared dot also depends on whether the feature is unlocked.
 */
import { Component, type Node } from '#engine';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_RED_DOT_TYPE, type REDROTINFO } from '../../Core/AppDef.ts';
import { HallModel } from '../../Models/HallModel.ts';

/** The red dots on the hall's buttons. */
export class HallDots extends Component {
  signRedRot!: Node;
  mailRedRot!: Node;
  activeRedRot!: Node;
  wealthRedRot!: Node;
  monthCardRedRot!: Node;
  luckDrawRedRot!: Node;
  selectRedRot!: Node;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_RED_ROT: dot => this.updatRedRotVisible(dot) });
  }

  updatRedRotVisible({ nType, isShow }: REDROTINFO): void {
    const { sign, mail, active, luckDraw, monthCard, dailyTask, fishing, onlineGiftMoney, wish } = ENUM_RED_DOT_TYPE;
    const own = new Map([
      [sign, this.signRedRot],
      [mail, this.mailRedRot],
      [active, this.activeRedRot],
      [luckDraw, this.luckDrawRedRot],
      [monthCard, this.monthCardRedRot],
    ]);
    const dot = own.get(nType);
    // Types without their own dot change nothing here.
    if (dot) dot.active = isShow;
    if ([dailyTask, fishing, onlineGiftMoney, wish].includes(nType)) {
      const open = FishFuncOpen.getFuncOpen('fortune_multiple');
      // The event tells about one of the four types only. If fishing turns its dot off while the
      // model still has other news, the shared dot stays on.
      this.wealthRedRot.active = open && (isShow || HallModel.hasFortuneNews());
      // These types don't touch the sign-in dot, so the menu dot needs no update here.
      if (!open) return;
    }
    // the sign-in is in the menu, so the menu button shows the same dot
    this.selectRedRot.active = this.signRedRot.active;
  }
}

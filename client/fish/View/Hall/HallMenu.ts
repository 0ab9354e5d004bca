/*
 * Slides the menu in and out and hides the top buttons while it is open. The day on the sign-in
 * label is set at the start and again when a day ends.
 */
import { Component, call, type Label, moveTo, type Node, sequence } from '#engine';
import { DateUtil } from '#main/Util/DateUtil';
import { hearWhileAlive } from '../../Common/whileAlive.ts';

const SLIDE = 0.6;

/** The menu of the hall. It slides over the buttons at the top. */
export class HallMenu extends Component {
  topFuncLayout!: Node;
  selectBg!: Node;
  signDay!: Label;
  private bShowMenu = false;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_ONE_DAY_END: () => this.showDay() });
  }
  override start(): void {
    this.showDay();
  }
  private showDay(): void {
    this.signDay.text = String(DateUtil.getCurrentDay());
  }

  toggleMenu(): void {
    const { selectBg: menu, topFuncLayout: functions } = this;
    // Stops a slide that is still running. Otherwise the end of a closing slide could show the
    // buttons again under a menu that was just reopened.
    menu.stopAll();
    this.bShowMenu = !this.bShowMenu;
    if (this.bShowMenu) {
      functions.active = false;
      // The target depends on the width: a menu of 300 moves to -340.
      menu.run(moveTo(SLIDE, -menu.width - 40, 0));
      return;
    }
    const show = call(() => {
      functions.active = true;
    });
    // The buttons come back only after the menu has slid away.
    menu.run(sequence(moveTo(SLIDE, 40, 0), show));
  }
}

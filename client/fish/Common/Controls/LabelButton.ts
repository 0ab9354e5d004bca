import { isValid, type Label, type Node, type Sprite, Tab } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { askOr } from '../../Net/asked.ts';
import { hearWhileAlive } from '../whileAlive.ts';

export enum LABEL_BUTTON_STATE {
  NORMAL = 1,
  PRESS,
}

/** A tab with a caption for each state, a red dot and an icon in the corner. The selected tab of a dialog is disabled. */
export class LabelButton extends Tab {
  normalLabel!: Label;
  pressLabel!: Label;
  redRot!: Node;
  tagIcon!: Sprite;
  /** Data that the owner stores with this tab. */
  oInfo: unknown = null;
  state = LABEL_BUTTON_STATE.NORMAL;
  /** Selects the tab of the visible page again. Called if a tap on this tab has sent a request that fails. */
  giveBack = (): void => {};
  private callback: ((tag: number) => void) | null = null;

  get tag(): number {
    return this.node.tag;
  }
  set tag(value: number) {
    this.node.tag = value;
  }

  override onLoad(): void {
    super.onLoad();
    // if the request for the selected page failed, another tap on the tab tries again
    hearWhileAlive(this, { NTF_REQUEST_FAILED: () => this.state === LABEL_BUTTON_STATE.PRESS && (this.interactable = true) });
  }

  /** The callback gets the tag of the tapped tab. It is called after the tab has changed to its pressed look. */
  setCallback(callback: ((tag: number) => void) | null): void {
    this.callback = callback;
  }
  setString(text: string): void {
    this.normalLabel.text = text;
    this.pressLabel.text = text;
  }
  override setEnable(value: boolean): void {
    this.change(value ? LABEL_BUTTON_STATE.NORMAL : LABEL_BUTTON_STATE.PRESS);
    super.setEnable(value);
  }
  change(state: LABEL_BUTTON_STATE): void {
    if (state === this.state) return;
    this.state = state;
    this.look();
  }
  setRedRotVisible(visible: boolean): void {
    this.redRot.active = visible;
  }
  refreshIcon(path: string): void {
    if (!path) return;
    this.tagIcon.node.active = true;
    CommonUtil.updateSpriteFrame(this.tagIcon, path);
  }

  protected override look(): void {
    const pressed = this.state === LABEL_BUTTON_STATE.PRESS;
    if (this.normal) this.normal.active = !pressed;
    if (this.pressed) this.pressed.active = pressed;
  }
  protected override clicked(): void {
    this.change(LABEL_BUTTON_STATE.PRESS);
    // the player may have closed the dialog or selected another tab since
    const failed = (): void => {
      if (isValid(this) && this.state === LABEL_BUTTON_STATE.PRESS) this.giveBack();
    };
    askOr(failed, () => {
      super.clicked();
      this.callback?.(this.tag);
    });
  }
}

/** Selects the tab with this tag, and deselects the others. */
export function pressTab(tabs: readonly LabelButton[], tag: number | null): void {
  for (const tab of tabs) tab.setEnable(tab.tag !== tag);
}

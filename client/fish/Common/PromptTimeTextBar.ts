import { Component, type Label } from '#engine';

/** A warning with a countdown. It closes by itself. */
export class PromptTimeTextBar extends Component {
  lblTip!: Label;
  lblTime!: Label;
  time = 0;
  endCallBack: (() => void) | null = null;

  refreshView(text: string, seconds: number, ended: (() => void) | null = null): void {
    this.lblTip.text = text;
    this.endCallBack = ended;
    this.setTime(seconds);
    this.schedule(this.tick, 1);
  }

  private setTime(seconds: number): void {
    this.time = seconds;
    this.lblTime.text = `${seconds}秒`;
  }
  private tick(elapsed: number): void {
    if (this.time > 0) {
      // after a time in the background, several seconds have passed at once
      this.setTime(elapsed < 1.5 ? this.time - 1 : Math.max(this.time - Math.round(elapsed), 0));
      return;
    }
    this.unschedule(this.tick);
    this.endCallBack?.();
    this.node.destroy();
  }
}

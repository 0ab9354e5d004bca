/*
 * Displays what `HotUpdate` reports and leads the player out of the update. Success only fills the
 * bar, since a restart follows, while the other outcomes dispatch the event that preloads the
 * hall. After a failed download that event waits until the player chooses to skip.
 */
import { Component, type Label, type Node } from '#engine';
import type { CustomProgressBar } from '../Common/CustomProgressBar.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';

/**
 * 1048576 is 1024 * 1024, so 1572864 bytes become "1.50".
 */
const megabytes = (bytes: number): string => (bytes / 1048576).toFixed(2);

/** Shows the progress of an update in the start scene. */
export class HotUpdateView extends Component {
  progress!: CustomProgressBar;
  percent!: { text: string };
  progressDes!: Label;
  /** The two buttons after a failed download. */
  choice!: Node;
  private _retry = (): void => {};

  setBytesProgress(done: number, total: number, fraction: number): void {
    this.showPart(fraction);
    this.progressDes.text = done || total ? `正在下载... ${megabytes(done)}MB/${megabytes(total)}MB` : '正在检测更新...';
  }
  setFilesProgress(done: number, total: number): void {
    // Appends to the text that `setBytesProgress` has just replaced, so it must be called after
    // it, once per update. Otherwise the file counts pile up.
    this.progressDes.text += `(${done}/${total}个文件)`;
  }
  private showPart(fraction: number): void {
    this.progress.node.active = true;
    this.progress.progress = fraction;
    // Rounds down, so 0.999 shows 99% and 100% appears only when the fraction reaches 1.
    this.percent.text = `${Math.floor(fraction * 100)}%`;
  }

  onUpdateSuccee(): void {
    this.showPart(1);
  }
  onAlreadyNewVersion(): void {
    dispatchEvent(BaseEvent.EVT_PRELOAD_HALL_SCENE);
  }
  onUpdateError(text: string): void {
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });
    dispatchEvent(BaseEvent.EVT_PRELOAD_HALL_SCENE);
  }

  /** Offers to continue a failed update. Complete files are not downloaded again. */
  offerRetry(text: string, retry: () => void): void {
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });
    this.progressDes.text = '更新没有完成，您可以重试，或先进入游戏';
    this.choice.active = true;
    this._retry = retry;
  }
  onClickRetry(): void {
    this.choice.active = false;
    this._retry();
  }
  onClickSkip(): void {
    this.choice.active = false;
    dispatchEvent(BaseEvent.EVT_PRELOAD_HALL_SCENE);
  }
}

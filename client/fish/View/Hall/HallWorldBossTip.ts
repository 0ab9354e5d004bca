import { Component, type Frame, type Label, now, type Sprite } from '#engine';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { AppEvent } from '../../Core/AppEvent.ts';

/** When the world boss comes, or that it is here. */
export class HallWorldBossTip extends Component {
  icon: Sprite | null = null;
  /** While it fights, and before. */
  iconFrame: (Frame | string)[] = [];
  label: Label | null = null;
  private _nTime = 0;
  /** When the countdown began, in ms. */
  private _dt = 0;

  override onLoad(): void {
    super.onLoad();
    addListener(AppEvent.NTF_UPDATE_HALL_WORLD_BOSS_TIME, event => this.updateTimeView(event.getUserData()), this);
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }

  updateTimeView(seconds: number): void {
    this.nTime = seconds;
  }
  /** Seconds to go, as the server last told them. */
  get nTime(): number {
    return this._nTime;
  }
  set nTime(seconds: number) {
    this._nTime = seconds;
    this.unscheduleAll();
    if (seconds > 0) {
      this.countDown(seconds);
      this.startTime();
    } else this.setNomal();
  }

  private startTime(): void {
    this._dt = now();
    this.schedule(this.tick, 0.3);
  }
  private tick(): void {
    const left = Math.floor(this._nTime - Math.floor((now() - this._dt) / 1000));
    if (left > 0) this.countDown(left);
    else {
      this.unscheduleAll();
      this.setNomal();
    }
  }

  countDown(seconds: number): void {
    this.write(1, `${DateUtil.getMMSSBySec(seconds)}后海神降临`, 22, 1);
  }
  setNomal(): void {
    this.write(0, '世界首领交战中', 24, 2);
  }
  private write(frame: 0 | 1, text: string, size: number, letterSpacing: number): void {
    if (this.icon) this.icon.frame = this.iconFrame[frame];
    if (this.label) Object.assign(this.label, { text, size, letterSpacing });
  }
}

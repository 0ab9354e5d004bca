import { now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { teamWaits } from '../Role/skillRules.ts';
import type { Member } from '../RoomLayer.ts';

/** Seconds of warning before the server removes an inactive player. */
const WARNING = 30;

/** Warns players who don't fire although they could. */
export class IdleWatch implements Member {
  /** Time of the player's last shot, in ms. */
  private _offTime = now();
  private _bLongTimeNoFire = false;
  /** Remaining seconds that the warning shows. */
  private idleSecond = 0;

  clear(): void {
    this._bLongTimeNoFire = false;
    this.idleSecond = 0;
    this._offTime = now();
  }
  fired(): void {
    this._offTime = now();
  }

  /** Updates the warning once per second. */
  _offPlayer(): void {
    if (teamWaits()) this.fired();
    const over = now() - this._offTime - GameConfig.offTime;
    if (over <= 0) {
      if (!this._bLongTimeNoFire) return;
      this._bLongTimeNoFire = false;
      this.idleSecond = 0;
      dispatchEvent(AppEvent.NTF_CLOSE_TIME_PROMPT);
      return;
    }
    const time = WARNING - Math.floor(over / 1000);
    if (time <= 0 || time === this.idleSecond) return;
    this._bLongTimeNoFire = true;
    this.idleSecond = time;
    const endCallBack = (): void => this.clear();
    dispatchEvent(AppEvent.NTF_SHOW_TIME_PROMPT, { text: '由于您长时间未发射子弹，即将被请出房间！', time, endCallBack });
  }
}

import { now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { GameConfig } from '../../Config/GameConfig.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { GameLayer } from './GameLayer.ts';

/** Seconds of warning before the server sends an idle player away. */
const WARNING = 30;

/** Warns a player who doesn't fire. The bar is asked for once a second, not in every step. */
export function warnIdle(field: GameLayer): void {
  const over = now() - field._offTime - GameConfig.offTime;
  if (over <= 0) {
    if (!field._bLongTimeNoFire) return;
    field._bLongTimeNoFire = false;
    field.idleSecond = 0;
    dispatchEvent(AppEvent.NTF_CLOSE_TIME_PROMPT);
    return;
  }
  const time = WARNING - Math.floor(over / 1000);
  if (time <= 0 || time === field.idleSecond) return;
  field._bLongTimeNoFire = true;
  field.idleSecond = time;
  const endCallBack = (): void => {
    field._bLongTimeNoFire = false;
    field.idleSecond = 0;
    field._offTime = now();
  };
  dispatchEvent(AppEvent.NTF_SHOW_TIME_PROMPT, { text: '由于您长时间未发射子弹，即将被请出房间！', time, endCallBack });
}

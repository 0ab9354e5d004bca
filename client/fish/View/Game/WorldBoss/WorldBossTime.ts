/*
 * Shows the time left as minutes and seconds, and asks for the display to be closed when it ends.
 */
import type { Label } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { Countdown } from '../../../Common/Countdown.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** A countdown to the sea god. */
export class WorldBossTime extends Countdown {
  timeLabel!: Label;

  override start(): void {
    super.start();
    hearWhileAlive(this, { EVT_UPDATE_WORLD_BOSS_COME_TIME: () => this.updateTimeView() });
    this.updateTimeView();
  }

  updateTimeView(): void {
    // Without any time info the countdown ends at once. Info whose countdown is undefined changes
    // nothing, so a running countdown goes on.
    const seconds = GameModel.worldBossTime ? GameModel.worldBossTime.countdown : 0;
    if (seconds === undefined) return;
    // Zero or less goes to timeOver, which also sends the closing event.
    if (seconds > 0) this.nTime = seconds;
    else this.timeOver();
  }

  protected override showTime(left: number): void {
    this.timeLabel.text = DateUtil.getMMSSBySec(left);
  }
  protected override timeOver(): void {
    super.timeOver();
    dispatchEvent(AppEvent.NTF_CLOSE_WORLD_BOSS_COME_TIME);
  }
}

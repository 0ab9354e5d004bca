/*
 * Writes the remaining seconds into a coloured line of text, and reports the end to the model and
 * by an event.
 */
import type { RichText } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { Countdown } from '../../../Common/Countdown.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** A countdown to a short time in which fishing is forbidden. */
export class FishMoratorium extends Countdown {
  timeLabel!: RichText;
  protected override _nTime = 20;

  stopTime(): void {
    // Calls the inherited method directly, because the override below would also clear the flag
    // and dispatch the event.
    super.timeOver();
    this.nTime = 0;
  }
  protected override showTime(left: number): void {
    this.timeLabel.text = `<color=#fdff5d>${left}</c><color=#ffffff>秒后禁渔期</color>`;
  }
  protected override timeOver(): void {
    super.timeOver();
    GameModel.isMoratorium = false;
    dispatchEvent(AppEvent.NTF_CLOSE_FISH_MORATORIUM);
  }
}

import { call, fadeIn, now, sequence, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import type { KKMIDAUTUMNINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { MidAutumnCountdown, MidAutumnGuessing, MidAutumnPool, Stage } from './stages.ts';

/** Seconds from the start until the prize pool and the countdown disappear. */
const POOL = 3;
const COUNT = 6.5;

/**
 * The lantern riddle. It shows the prize pool, a countdown and the question. It follows the real time, and the player can't close
 * it.
 */
export class MidAutumn extends BaseDialog {
  override needEnterAnim = false;
  pool!: MidAutumnPool;
  countdown!: MidAutumnCountdown;
  guessing!: MidAutumnGuessing;
  private _oInfo: KKMIDAUTUMNINFO | null = null;
  private _beginTime = 0;
  /** The panels of the riddle, each with the second at which it ends. */
  private stages: [Stage, number][] = [];

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_MID_AUTUMN_ANSWER_END: verdict => {
        this.guessing.showResult(verdict);
        this.enabled = false;
        this.node.run(
          sequence(
            wait(1),
            call(() => this._onClose()),
          ),
        );
      },
      // after a reconnection, the server sends the question again if there is time left
      NTF_CLEAR_GAME_LAYER: () => this._onClose(),
    });
  }

  init(riddle: KKMIDAUTUMNINFO): void {
    this._oInfo = riddle;
    this._beginTime = riddle.begun;
    this.stages = riddle.reconnection
      ? [[this.guessing, riddle.time]]
      : [
          [this.pool, POOL],
          [this.countdown, COUNT],
          [this.guessing, COUNT + 0.5 + riddle.time],
        ];
    this.node.opacity = 0;
    this.node.run(fadeIn(0.5));
  }

  override update(): void {
    if (!this._oInfo) return;
    const gone = (now() - this._beginTime) / 1000;
    const [stage, end] = this.stages.find(([, end]) => gone <= end) ?? this.stages.at(-1)!;
    if (!stage.node.active) {
      for (const [{ node }] of this.stages) node.active = node === stage.node;
      stage.node.opacity = 0;
      stage.node.run(fadeIn(0.5));
      stage.init?.(this._oInfo);
    }
    stage.showTime?.(Math.max(0, end - gone));
    if (gone <= end) return;
    this.enabled = false;
    this.guessing.giveUp();
    this._onClose();
  }

  override onClose(): void {}
  private _onClose(): void {
    dispatchEvent(AppEvent.NTF_VIEW_CLOSE_MID_AUTUMN_DIALOG);
  }
}

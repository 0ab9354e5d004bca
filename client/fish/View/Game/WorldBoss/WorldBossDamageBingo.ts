/*
 * Spreads a damage total over the wheels, starts them one after another, and leads on to the
 * celebration of success or failure when the animation ends.
 */
import { call, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { WorldBossBingo } from './WorldBossBingo.ts';
import type { WorldBossWheel } from './WorldBossWheel.ts';

const MOST = 99_999_999;

/** The player's total damage, shown on wheels of digits. */
export class WorldBossDamageBingo extends WorldBossBingo {
  /** The wheels, from left to right. */
  wheel: WorldBossWheel[] = [];

  setDamage(damage: number): void {
    if (!(damage > 0)) return;
    // With eight wheels, 1234.5 becomes 00001234, so that each wheel has a digit.
    const digits = String(Math.floor(Math.min(damage, MOST))).padStart(this.wheel.length, '0');
    for (const [i, wheel] of this.wheel.entries()) {
      wheel.targetValue = Number(digits[i]);
      // The leftmost wheel starts last, after 1.9 seconds, and each one to its right 0.2 seconds
      // earlier.
      this.node.run(
        sequence(
          wait(1.9 - 0.2 * i),
          call(() => wheel.startAction()),
        ),
      );
    }
  }
  override onFinished(): void {
    dispatchEvent(
      GameModel.worldBossTicket > 0 ? AppEvent.NTF_SHOW_WORLD_BOSS_SUCCEED_BING : AppEvent.NTF_SHOW_WORLD_BOSS_FAILED_BING,
    );
    this.node.destroy();
  }
}

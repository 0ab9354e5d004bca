/*
 * Extends a started player with helpers for waiting, tapping, closing dialogs and setting amounts,
 * and returns that same object, so `until`, `press` and `dev` stay usable beside them. Taps and
 * the back key are followed by a short `wait`, which lets the client react before the next step.
 */
import { scene } from '#engine';
import { key } from '#engine/testing';
import { BaseDialog } from '#main/Common/BaseDialog';
import { total } from '#server/account/money';
import { startPlayer } from './atTable.ts';
import { button, sees } from './player.ts';

/** Starts a player with functions for the dialogs of the hall. */
export async function startVisitor(start?: Parameters<typeof startPlayer>[0]) {
  const player = await startPlayer(start);
  const wait = async (seconds: number): Promise<void> => {
    // Counts checks of the condition, 45 for a second: 0.3 gives 13.5, and the 15th check is the
    // first to find zero or less. The limit is a second longer, so that the count ends the wait
    // and not the timeout.
    let steps = seconds * 45;
    await player.until(() => steps-- <= 0, seconds + 1);
  };
  const see = async (text: string, seconds = 10): Promise<void> => {
    await player.until(() => sees(text), seconds, `"${text}"`);
    await wait(0.3);
  };
  return Object.assign(player, {
    wait,
    see,
    /** Taps a node by name, or the topmost one with this caption. */
    async tap(what: string, below = scene.root): Promise<void> {
      // Chinese captions don't match `\w`, so they are never tried as node names. A name ignores
      // `below`.
      const byName = () => /^\w+$/.test(what) && player.find(what);
      await player.until(() => byName() || player.texts(below).includes(what), 10, `"${what}"`);
      await wait(0.3);
      // Looked up again, because the node may have been replaced during the wait.
      player.press(byName() || button(what, below));
      await wait(0.1);
    },
    async back(): Promise<void> {
      key('back');
      await wait(0.3);
    },
    /** Closes all dialogs. */
    async closeAll(): Promise<void> {
      await wait(0.5);
      // Six rounds at most, so a dialog that stays open can't block the test.
      for (let i = 0; i < 6 && player.all(BaseDialog).length; i++) await this.back();
      await wait(2);
    },
    has: (key: string): number => total(player.record, key),
    /** Sets the amounts of these props. */
    own(amounts: Record<string, number>): void {
      // The server gets the difference: 10 wanted with 3 owned sends 7, and a surplus sends a
      // negative amount.
      for (const [key, amount] of Object.entries(amounts))
        player.dev('money', { key, amount: amount - total(player.record, key) });
    },
  });
}
export type Visitor = Awaited<ReturnType<typeof startVisitor>>;

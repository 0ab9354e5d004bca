import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Deed } from '#server/activities/deeds';
import { startVisitor } from '../support/visitor.ts';

/** Starts a player with functions for the activity centre and the carnival. */
export async function startGuest(start?: Parameters<typeof startVisitor>[0]) {
  const player = await startVisitor(start);
  const follow = async (nInnerType: number, nFstLevel: number, nSndLevel?: number): Promise<void> => {
    dispatchEvent('EVT_INNER_LINK', { nInnerType, nFstLevel, nSndLevel });
    await player.wait(2.2);
  };
  return Object.assign(player, {
    follow,
    open: (id: number) => follow(id >= 400 && id < 500 ? 23 : 14, id >= 400 ? 2 : 1, id),
    async does(deed: Deed, count: number): Promise<void> {
      player.dev('activity-deed', { deed, count });
      await player.wait(1.2);
    },
    /** Reads the award pop-up and closes it. */
    async takeAward(): Promise<string[]> {
      await player.until(() => player.find('prefab_get_award_view'), 10);
      await player.wait(1.5);
      const shown = player.texts(player.find('prefab_get_award_view')!);
      player.press({ x: 640, y: 60 });
      await player.until(() => !player.find('prefab_get_award_view'), 10);
      await player.wait(0.3);
      return shown;
    },
  });
}
export type Guest = Awaited<ReturnType<typeof startGuest>>;

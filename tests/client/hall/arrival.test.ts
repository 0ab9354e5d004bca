import { test } from 'vitest';
import { scene } from '#engine';
import { startAgain } from '../account/forms.ts';
import { startVisitor } from '../support/visitor.ts';

/** What a player gets in the hall after a login, even if something gets in the way. */

test.each([0, 300])(
  'a player who was led back to a table gets the day’s pop-ups afterwards, with a latency of %i ms',
  async latency => {
    const me = await startVisitor({ latency });
    await me.enter(1100);
    me.dev('pop-ups', { user: me.id });
    await startAgain();
    await me.until(() => scene.name === 'hall', 20);
    await me.until(() => scene.name === 'game', 20);
    await me.wait(5);
    await me.leave();
    await me.until(() => me.find('prefab_signview'), 10);
  },
);

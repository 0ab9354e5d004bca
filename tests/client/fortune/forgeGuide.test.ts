/*
 * Checks that the forge tutorial waits for the hall when the forge is unlocked at a table, then
 * disappears for good once its button has been pressed and the mark is 1.
 */
import { expect, test } from 'vitest';
import { AppEvent } from '#fish/Core/AppEvent';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { UnForceGuide } from '#fish/View/NewPlayerGuide/UnForceGuide';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { sees } from '../support/player.ts';
import { startVisitor } from '../support/visitor.ts';

test('after unlocking the forge at a table, the tutorial shows its button in the hall, once', async () => {
  const me = await startVisitor({ multiple: 100 });
  me.record.marks['guide102'] = 0;
  NewPlayerGuideModel.guideList = [{ id: 102, stage: 1, dostage: 0, force: false, name: '' }];
  me.own({ o: 1000 });
  await me.enter(1100);
  dispatchEvent(AppEvent.REQ_UNLOCK_MULTIPLE, 150);
  await me.see('知道啦');
  // The number of notices is not fixed, so up to three are closed; the limit keeps a notice that
  // never goes away from looping forever.
  for (let notices = 0; notices < 3 && sees('知道啦'); notices++) {
    await me.tap('知道啦');
    await me.wait(1);
  }
  await me.leave();
  await me.until(() => me.all(UnForceGuide).length);
  await me.wait(1);
  me.press(me.all(UnForceGuide)[0].node.toWorld());
  await me.see('倍率锻造');
  expect([me.record.marks['guide102'], me.all(UnForceGuide)]).toEqual([1, []]);
}, 60_000);

/*
 * Equips a turret in each of two rooms and follows the hint that must come after it. The guide is
 * marked as not yet done on the server's record and listed in the model before the player enters,
 * and the tap has to come back as a mark on that record.
 */
import { expect, test } from 'vitest';
import { GameConfig } from '#fish/Config/GameConfig';
import { AppEvent } from '#fish/Core/AppEvent';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { UnForceGuide } from '#fish/View/NewPlayerGuide/UnForceGuide';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { startVisitor } from '../support/visitor.ts';

test.each([
  [1100, 107],
  [1101, 108],
])('after a change of the turret in room %i, a hand points at the speed skill until its button is tapped', async (room, id) => {
  const me = await startVisitor();
  me.record.marks[`guide${id}`] = 0;
  NewPlayerGuideModel.guideList = [{ id, stage: 1, dostage: 0, force: false, name: '' }];
  me.own({ vh1: 1, sc: 1 });
  await me.enter(room);
  dispatchEvent(AppEvent.WEB_USE_PROP, { productType: GameConfig.getPropInfoByKey('vh1')!.product_type! });
  await me.see('新炮台-来体验下狂暴属性吧');
  // The hand is a child of the button it points at, so the tap goes to its parent.
  me.press(me.all(UnForceGuide)[0].node.parent!);
  await me.until(() => !me.all(UnForceGuide).length);
  expect(me.record.marks[`guide${id}`]).toBe(1);
});

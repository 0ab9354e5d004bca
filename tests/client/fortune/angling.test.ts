/*
 * Plays the fishing pond through the client's screens and compares what is shown with the
 * visitor's record. A new visitor starts before each test, so props, marks and sites do not carry
 * over. The tests put marks, rods or lures in place first and then call `reopen`, which asks for
 * the fishing info again so that the pond starts from that state. Tests in which a fish is caught
 * hand over to `takeCatch`, which leaves the catch closed.
 */
import { beforeEach, expect, test } from 'vitest';
import { AppEvent } from '#fish/Core/AppEvent';
import { HallModel } from '#fish/Models/HallModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { FortuneFishingSites } from '#fish/View/Fortune/Angling/FortuneFishingSites';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { call } from '#server/caller';
import { hand, sees } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

let me: Visitor;
beforeEach(async () => {
  me = await startVisitor();
});

const site = (i: number) => me.all(FortuneFishingSites)[i].node;
async function reopen(): Promise<void> {
  dispatchEvent(AppEvent.WEB_GET_FISHING_INFO, false);
  await me.wait(1);
}
async function takeCatch(): Promise<void> {
  await me.see('点击继续');
  await me.wait(2);
  // the back key must not close the pond below the catch
  await me.back();
  expect([sees('点击继续'), sees('请选择鱼竿')]).toEqual([true, true]);
  me.press({ x: 640, y: 30 });
  expect(sees('点击继续')).toBe(false);
}

test('the tutorial leads from the free rod to its catch', async () => {
  // The mark is written to the game's record and the guide list to the client, because the visitor
  // has already started and both sides must describe the same progress.
  me.record.marks['guide109'] = 0;
  NewPlayerGuideModel.guideList = [{ id: 109, stage: 3, dostage: 0, force: false } as never];
  await reopen();
  // Presses the place of the hand's parent, not a known button, so the test follows wherever the
  // tutorial points. The wait lets the step take effect before the next hand is looked for.
  const follow = async (): Promise<void> => {
    await me.until(hand);
    me.press(hand()!.parent!.toWorld());
    await me.wait(1);
  };
  await follow();
  await me.back();
  expect(sees('明日可领')).toBe(true);
  await follow();
  expect(me.texts(site(0))).toEqual(expect.arrayContaining(['竹鱼竿', 'x1']));
  await follow();
  await takeCatch();
  // The mark has reached the guide's stage, 3, no hand is left, and the cast has used up the rod.
  expect([me.record.marks['guide109'], hand(), me.has('frb')]).toEqual([3, null, 0]);
  expect(AccountModel.myUserInfo.bean).toBe(me.has('b'));
  expect(HallModel.checkFishingRedDot()).toBe(false);
});

test('the tutorial points at a free site only while the player has a rod to cast', async () => {
  me.record.marks['guide109'] = 1;
  NewPlayerGuideModel.guideList = [{ id: 109, stage: 3, dostage: 1, force: false } as never];
  me.own({ frb: 0 });
  await reopen();
  await me.wait(1);
  expect(!!hand()).toBe(false);
  // The pond is not reopened after this tap, so the hand must appear as soon as the rods change.
  await me.tap('每日福利');
  await me.back();
  await me.until(hand);
});

test('without rods or lures, no request is sent; collecting a fish that has bitten needs no lure', async () => {
  // The dialog below names x8, so 7 lures are one too few.
  me.own({ frc: 0, frg: 1, fl: 7 });
  await reopen();
  await me.tap('frb');
  await me.tap('抛竿', site(1));
  await me.see('鱼竿不足，无法抛竿钓鱼');
  await me.back();
  await me.tap('frg');
  await me.tap('抛竿', site(1));
  // the second tap of a double tap, before the first response
  await me.tap('加速', site(1));
  await me.wait(1);
  expect(sees('鱼饵不足')).toBe(false);
  await me.tap('加速', site(1));
  await me.see('鱼饵不足');
  expect(me.texts(me.find('prefab_fortune_fishing_lure_tip_dlg')!)).toContain('x8');
  await me.back();

  me.dev('fish-bite', { seconds: 3 });
  await reopen();
  await me.see('鱼儿上钩了');
  expect(HallModel.checkFishingRedDot()).toBe(true);
  me.press(site(1));
  await takeCatch();
  // Still 7: the fish that had bitten was collected without spending a lure.
  expect(HallModel.getMyPropNum('fl')).toBe(7);
});

test('the records load page by page', async () => {
  const who = { userid: AccountModel.myId, session: AccountModel.session, pid: 1 };
  me.own({ frb: 1, frg: 1 });
  for (const rod of ['frb', 'frg']) {
    // These calls go straight to the server without the client. The bite has to come between them,
    // because the player was given no lures and collecting needs none once a fish has bitten.
    call(me.game, 'POST', '/smallgame/angle/rod', { ...who, rod });
    me.dev('fish-bite', { seconds: 0 });
    call(me.game, 'POST', '/smallgame/angle/lure', who);
  }
  await reopen();
  await me.tap('钓鱼记录');
  await me.see('奖励');
  // Drags the list in steps of 50, from y 200 to 700, and holds for a moment before letting go.
  // The wait after the release gives the next page time to arrive.
  const pull = async (): Promise<void> => {
    me.touch.start(0, { x: 640, y: 180 });
    for (let y = 200; y <= 700; y += 50) me.touch.move(0, { x: 640, y });
    await me.wait(0.3);
    me.touch.end(0, { x: 640, y: 700 });
    await me.wait(1.5);
  };
  const rods = () => me.texts(me.find('prefab_common_record_dlg')!).filter(text => text === '竹鱼竿');
  expect(rods()).toHaveLength(0);
  await pull();
  await pull();
  expect(rods()).toHaveLength(3);
});

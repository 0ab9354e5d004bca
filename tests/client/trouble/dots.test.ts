/*
 * Compares the red dots on the screen with what the server has to offer, after lost requests and
 * after midnight. The dots are read from the hall, from the drawer in a room or from an activity's
 * label, and a test usually reads them before and after the event, so that the change is proven
 * and not just the final state. Preparations run on the server before the player looks, because a
 * reward left open by accident would light a dot as well.
 */
import { expect, test } from 'vitest';
import { type Node, scene } from '#engine';
import { ENUM_GIFT_ID } from '#fish/Core/AppDef';
import { HallScene } from '#fish/HallScene';
import { ActiveLabelBtn } from '#fish/View/Active/ActiveLabelBtn';
import { GameCollarBeanItem } from '#fish/View/Game/FunctionItem/GameCollarBeanItem';
import { GiftPackEveryDayCell } from '#fish/View/Hall/GiftPack/GiftPackEveryDayCell';
import { standingOf, visitsOf } from '#server/activities/visits';
import { moveOn } from '#server/calendar';
import { call } from '#server/caller';
import { secondsToMidnight } from '#server/dates';
import { claimMonthAward } from '#server/shop/monthCard';
import { DAILY_PACKS } from '#server/shop/packs';
import { spoil } from '../support/backstage.ts';
import { activity, type Ready } from './has.ts';
import { type Phone, startPhone } from './phone.ts';

/** Tests the red dots after connection problems, and on a new day. */

const lit = (dots: object): string[] =>
  Object.entries(dots).flatMap(([name, node]) => (/(RedRot|Dot)$/.test(name) && (node as Node | null)?.active ? name : []));
/**
 * Names count if they end in `RedRot` or `Dot` and their node is active. The scene is looked up at
 * each call, so the result is current.
 */
const inHall = (): string[] => lit(scene.root.get(HallScene)!.dots);
const inDrawer = ({ me }: Phone): string[] => lit(me.all(GameCollarBeanItem)[0]!);

// The requests are spoiled in the preparation, so the trouble is in place when the hall asks for
// the first time.
test('red dots whose requests were lost when the hall opened appear a little later', async () => {
  const paths = ['activity/list', 'roulette/info', 'gift/info', 'mail/list', 'sign30/cfg', 'angle/garden', 'online/info'];
  const { me } = await startPhone(({ game, dev }) => {
    dev('month-card');
    for (const path of paths) spoil(game, `/smallgame/${path}`, 'refuse');
  });
  await me.wait(5);
  const dots = ['sign', 'mail', 'active', 'wealth', 'monthCard', 'luckDraw', 'select'];
  // Names and order have to match, so an additional dot fails too.
  expect(inHall()).toEqual(dots.map(name => `${name}RedRot`));
});

const title = ({ me }: Phone): boolean => me.all(ActiveLabelBtn)[0]!.button.redRot.active;
// The last value tells where to look: the dot for signing in is in the hall, the other on the
// activity's label.
test.each<[string, string, string, (phone: Phone) => boolean]>([
  ['@17/0/0', '领取奖励', 'sign30/claim', () => inHall().includes('signRedRot')],
  ['@14/1/101', 'claim', 'activity/rewardtask', title],
])('%s: the red dot disappears after a claim whose response was lost', async (way, button, path, isLit) => {
  const phone = await startPhone(activity(101, { fish: 200 }));
  await phone.go(way);
  await phone.find(button);
  // Without a lit dot at this point, the check after the claim would prove nothing.
  expect(isLit(phone)).toBe(true);
  spoil(phone.me.game, `/smallgame/${path}`, 'lost');
  await phone.go(button);
  await phone.me.wait(5);
  expect(isLit(phone)).toBe(false);
});

/** One activity, in which there is nothing new. */
const idle: Ready = player => {
  // Ending the activities comes first, because it would end number 101 too. Marking the visits as
  // read then removes dots that merely announce something new.
  player.dev('activity-end', { id: 'all' });
  activity(101)(player);
  for (const visit of visitsOf(player.game.world, player.record)) standingOf(visit).read = true;
};
test.each<[string, string, (phone: Phone) => string[]]>([
  ['the hall', 'activeRedRot', inHall],
  ['a room', 'activeDot', inDrawer],
])('an award that was won during a lost connection gets its red dot in %s', async (place, dot, dots) => {
  const phone = await startPhone(idle);
  const { me } = phone;
  if (place === 'a room') await me.enter(1100);
  await me.wait(2);
  expect(dots(phone)).not.toContain(dot);
  me.dev('cut');
  // The 200 fish are counted while the phone is cut off, so news of them can get lost. The dot has
  // to come from what the client loads after reconnecting.
  me.dev('activity-deed', { deed: 'fish', count: 200 });
  await me.wait(5);
  expect(dots(phone)).toContain(dot);
});

test('at midnight on the server, the month card has its dot again, and an open page shows the packs of the new day', async () => {
  const [{ productid }] = DAILY_PACKS;
  const phone = await startPhone(({ game, record, dev, who }) => {
    // it is noon on the phone
    moveOn(game.world, (secondsToMidnight(game.world) - 15) * 1000);
    // The clock already stands 15 seconds before midnight here, so the claim and the purchase
    // belong to the day that is ending. Both are used up, which explains the two `false` below.
    dev('month-card');
    claimMonthAward(game.world, record);
    call(game, 'POST', '/smallgame/gift/purchase', { ...who, giftid: ENUM_GIFT_ID.everyDay, productid });
  });
  const { me } = phone;
  await phone.go('dailyGift');
  await me.wait(1);
  const state = () => [inHall().includes('monthCardRedRot'), me.all(GiftPackEveryDayCell)[0]!.buyBtn.active];
  expect(state()).toEqual([false, false]);
  // Together with the second before, 26 seconds pass, well beyond the 15 that were left. The page
  // stays open meanwhile, so it has to renew its packs without a tap.
  await me.wait(25);
  expect(state()).toEqual([true, true]);
});

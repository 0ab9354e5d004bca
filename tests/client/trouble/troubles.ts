import { test } from 'vitest';
import { Button, type Node } from '#engine';
import { find } from '#engine/testing';
import { FortuneWishItem } from '#fish/View/Fortune/Wish/FortuneWishItem';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Fault } from '#server/net/faults';
import { spoil } from '../support/backstage.ts';
import type { Ready } from './has.ts';
import { type Phone, startPhone } from './phone.ts';

/** Tests every action of players with all kinds of connection problems. */

export interface Way {
  /** Steps for `Phone.go`. The last one is the tap that sends the request. */
  taps: string;
  /** Path of the web request, or name of the socket message. */
  path: string;
  /** Prepares the player. */
  ready?: Ready;
  /** If true, the request pays and claims nothing, so it can fail without a message. */
  reads?: boolean;
  /** If true, the buttons are made for two hands, so tapping two at the same time uses both. */
  plays?: boolean;
}

interface Trouble {
  name: string;
  /** How the request fails. */
  kind?: Fault['kind'];
  /** The player closes the dialog immediately. */
  leaves?: boolean;
  twoFingers?: boolean;
  /** The player taps again before the response. */
  twice?: boolean;
  /** Only this request is answered. All later ones fail. */
  alone?: boolean;
}

const SOUND: Trouble = { name: 'on a sound line' };
const TROUBLES: Trouble[] = [
  SOUND,
  { name: 'the answer is lost', kind: 'lost' },
  { name: 'the request is lost', kind: 'refuse' },
  { name: 'the answer is unreadable', kind: 'garbled' },
  { name: 'the answer comes after the dialog was closed', kind: 'slow', leaves: true },
  { name: 'a second finger lies on another button', twoFingers: true },
  { name: 'the answer is slow, and the player taps once more', kind: 'slow', twice: true },
  { name: 'all that is asked after the answer fails', alone: true },
];

const LINE_FAILED = ['请求超时, 请检查网络重试', '网络连接错误, 请切换网络重试', '奇怪的错误发生了'];
const UNTRUE = /(?<!已|锻造)失败|已过期|已结束/;
/** Dialogs and prompts that tell players what they got. */
const ANNOUNCES = /award_view|succeed|stortcut|(?<!锻造)成功|获得/;

const buttonOf = (node: Node | null): Button | null => node && (node.get(Button) ?? buttonOf(node.parent));
const homeOf = (node: Node | null): string => (!node || node.get(BaseDialog) ? (node?.name ?? '') : homeOf(node.parent));

/** Performs an action and records everything that a player would complain about. */
function visit(phone: Phone, { taps, path, reads, plays }: Way, { leaves, twoFingers, twice }: Trouble) {
  const { me, line } = phone;
  const steps = taps.split(' > ');
  const last = steps.pop()!;
  const before = new Set<string>();
  let home = '';

  const visitor = {
    complaints: [] as string[],
    /** Texts that have appeared since the last step began. */
    read: new Set<string>(),
    asks: (): number => line.asked.filter(one => one === path).length,

    async approach(): Promise<void> {
      for (const step of steps) await phone.go(step);
      await phone.find(last);
    },
    arrive(): void {
      home = homeOf(phone.reach(last)!);
      for (const text of me.texts()) before.add(text);
      line.opened.length = line.asked.length = 0;
    },
    async watch(seconds: number, done: () => unknown = () => false): Promise<boolean> {
      for (let i = 0; i < seconds * 5 && !done(); i++) {
        await me.wait(0.2);
        for (const text of me.texts()) if (!before.has(text)) visitor.read.add(text);
      }
      return !!done();
    },
    /** Taps the button if its dialog is still open. Money may only decrease by an amount that is visible on the screen. */
    async tap(seconds: number): Promise<void> {
      const node = phone.reach(last);
      if (!node || homeOf(node) !== home) return;
      const [named, had] = [phone.amounts(), phone.purse()];
      line.acted.length = 0;
      const finger = twoFingers && phone.beside(node);
      if (finger) me.touch.start(1, finger);
      phone.press(node);
      if (finger) me.touch.end(1, finger);
      if (twice) {
        // buttons ignore taps for half a second
        await visitor.watch(0.8);
        const again = phone.reach(last);
        if (again && homeOf(again) === home) {
          const seemsIdle = !phone.covers().length && buttonOf(again)?.interactable;
          if (!reads && !plays && seemsIdle) visitor.complaints.push('the first tap seems lost');
          phone.press(again);
        }
        await visitor.watch(0.2);
        if (!reads && !plays && visitor.asks() > 1) visitor.complaints.push('asked twice');
      }
      const open = phone.dialogs().length;
      if (leaves) for (let i = 0; i < 5 && open && phone.dialogs().length >= open; i++) await me.back();
      await visitor.watch(seconds);
      for (const [i, [key, left]] of phone.purse().entries()) {
        const cost = had[i]![1] - left;
        if (cost > 0 && !named.includes(cost)) visitor.complaints.push(`took ${cost} ${key} unsaid`);
      }
      if (line.acted.length > 1) visitor.complaints.push(`paid twice: ${line.acted}`);
    },
    /** The texts of the first dialog, without those that always change. */
    page(): string {
      const [dialog] = phone.dialogs();
      if (!dialog) return '';
      const title = find('plaque', dialog.node);
      const wishes = me.all(FortuneWishItem).map(({ node }) => node);
      const passing = [...(title ? [title] : []), ...wishes].flatMap(node => me.texts(node));
      const shown = me.texts(dialog.node).filter(text => !/\d:\d|\d\/\d|[时分秒]/.test(text));
      return shown.filter(text => !passing.includes(text)).join();
    },
  };
  return visitor;
}

/** Tests an action with one problem. Returns complaints and announcements. */
async function live(way: Way, trouble: Trouble): Promise<{ complaints: string[]; announced: string }> {
  const { path, reads, ready } = way;
  const phone = await startPhone(ready);
  const { me, line } = phone;
  const { kind, alone } = trouble;
  const fails = !!kind && kind !== 'slow';
  const visitor = visit(phone, way, trouble);
  const { complaints, read, asks, approach, watch, tap } = visitor;

  await approach();
  visitor.arrive();
  const prompts = me.hear('NTF_SHOW_PROMPT');
  if (kind) spoil(me.game, path, kind, 1500);
  if (alone) line.lastWord = path;
  await tap(fails ? 0.5 : 1.5);
  if (!asks()) complaints.push(`asked ${line.asked} only`);
  line.lastWord = '';
  me.game.world.faults.paths.clear();

  // the animation of a draw can block the screen for up to 20 s
  if (fails) await tap(0.5);
  if (!(await watch(20, () => !phone.covers().length))) complaints.push('covered');
  // props are only requested again after an error
  const withProps = fails && !line.acted.length;
  if (!(await watch(10, () => !phone.stale(withProps).length))) complaints.push(`stale: ${phone.stale(withProps).join(', ')}`);
  // an award can follow after an animation
  await watch(4);
  const news = [...read].filter(text => !/\d:\d/.test(text));
  if (fails && !reads && !LINE_FAILED.some(words => read.has(words))) complaints.push(`told only: ${news.slice(0, 5).join('|')}`);
  complaints.push(...news.filter(text => UNTRUE.test(text)).map(text => `untrue: ${text}`));

  const mustWork = fails && (reads || kind === 'refuse');
  const shown = visitor.page();
  if (mustWork && asks() < 2) await tap(1.5);
  if (!(await phone.leaveAll())) complaints.push(`shut in: ${phone.dialogs().map(({ node }) => node.name)}`);
  // after a successful claim, its button may not exist any more
  const goesAgain = async (): Promise<boolean> =>
    approach().then(
      () => true,
      () => false,
    );
  if (mustWork && asks() < 2) {
    if (await goesAgain()) await tap(1.5);
    if (asks() < 2) complaints.push('dead afterwards');
  } else if (fails && !mustWork && shown) {
    line.acted.length = 0;
    await goesAgain();
    const real = visitor.page();
    // if an action buys something, the page is different each time
    if (real && real !== shown && !line.acted.length) complaints.push(`page: ${shown}\n for ${real}`);
  }
  await phone.leaveAll();
  const announced = [...line.opened, ...prompts.map(([, { text }]) => text!)].filter(one => ANNOUNCES.test(one));
  return { complaints, announced: announced.sort().join() };
}

/** Creates a test for each action with each problem. */
export function meetTroubles(ways: Way[]): void {
  /** The normal result of each action, without problems. */
  const usual = new Map<Way, ReturnType<typeof live>>();
  const goUndisturbed = (way: Way) => usual.get(way) ?? usual.set(way, live(way, SOUND)).get(way)!;

  const cases = ways.flatMap(way => TROUBLES.map(trouble => [way.taps, trouble.name, way, trouble] as const));
  test.each(cases.filter(([, , { plays }, { twoFingers }]) => !(plays && twoFingers)))(
    '%s: %s',
    async (_way, _trouble, way, trouble) => {
      const { complaints, announced } = await (trouble === SOUND ? goUndisturbed(way) : live(way, trouble));
      const isAnswered = !trouble.kind || trouble.kind === 'slow';
      if (!way.reads && isAnswered) {
        const expected = (await goUndisturbed(way)).announced;
        if (announced !== expected) complaints.push(`announced ${announced} for ${expected}`);
      }
      if (complaints.length) throw new Error(complaints.join('; '));
    },
  );
}

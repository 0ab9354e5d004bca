import { expect } from 'vitest';
import { EditBox, now, registerPackage, ScrollView, scene } from '#engine';
import { advance, drag, hide, key, tap, texts } from '#engine/testing';
import { touch } from '#engine/touch';
import { PREFAB } from '#fish/Core/AppRes';
import * as fishPackage from '#fish/index';
import { commerceDialogs } from '#fish/Mediators/commerce';
import { featureDialogs } from '#fish/Mediators/features';
import { hallDialogs } from '#fish/Mediators/hall';
import { roomDialogs } from '#fish/Mediators/room';
import { LOGIN_PREFAB } from '#main/Core/BaseRes';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DialogHost } from '#main/Mediators/DialogHost';
import { AccountModel } from '#main/Models/AccountModel';
import { app, settings } from '#platform';
import { seeded } from '#server/room/fixture';
import { startClient } from '../../support/harness.ts';
import { type Phone, usedPhone } from '../../support/phone.ts';
import { chanceOf } from './chance.ts';
import { checkMoney, checkTexts, watchCovers, watchGrowth } from './checks.ts';
import type { Curiosity } from './curiosity.ts';
import { fateOf } from './fate.ts';
import type { Person } from './people.ts';
import { answers, isBare, isSignedOut, type Target, targets, within } from './sight.ts';
import { writer } from './typing.ts';

/** Somebody who taps whatever can be tapped, in a world where anything happens. */

const { WAITING_LAYER, PROMPT_BAR, ...loginDialogs } = LOGIN_PREFAB;
const ALL = [
  ...[commerceDialogs, featureDialogs, hallDialogs, roomDialogs].flatMap(table => Object.values(table).map(({ path }) => path)),
  ...Object.values(loginDialogs),
];
/** Dialogs that can't be reached in play, so the count leaves them out. */
const CLOSED: string[] = [
  // they have no opener
  roomDialogs.VIEW_OPEN_FISH_CHANGE_CHIP!.path,
  PREFAB.FOCA_DES_LAYER,
  PREFAB.RED_PACKER_CONFIRM,
  PREFAB.FEEDBACK_VIEW,
  // switched off in the app's profile
  PREFAB.QRCODE_VIEW,
  PREFAB.BEAN_INFO,
  // shown after leaving the game in a web page only; a phone ends the app
  LOGIN_PREFAB.LOGIN_LAYER,
  LOGIN_PREFAB.PRIVACY_AGREEMENT,
  // dialogs of other builds than the one that is played here
  LOGIN_PREFAB.DEVELOP_PANEL,
];
export const DIALOGS = new Set(ALL.filter(path => !CLOSED.includes(path)));

/** What lasts from one start of the app to the next. */
export interface Stranger {
  person: Person;
  curiosity: Curiosity;
  /** Folder of the server's store. */
  data: string;
  phone?: Phone;
  time?: number;
  /** The accounts that have got what the person owns. */
  endowed: Set<number>;
  opened: Set<string>;
}

/** Seconds that a player has for finding the way out. */
const PATIENCE = 150;
const HOUR = 3_600_000;
/** Leaving the scene or the app is no way out of a dialog. */
const LEAVES = /prefab_(game_exit_dialog|exit_msg_dlg)/;

/** Thrown when the app has ended, to stop whatever the player was doing. */
class Quit extends Error {}

/** One run of the app, from its start until the moves are made or the player has quit. Answers the moves made. */
export async function live(seed: number, moves: number, stranger: Stranger): Promise<number> {
  const { person, curiosity, data, endowed, opened } = stranger;
  const chance = chanceOf(seed);
  const { random, pick, weighted, somewhere } = chance;
  const trail: string[] = [];
  const stumbles: string[] = [];
  let ended = false;

  const { createDialogByPath } = DialogHost.prototype;
  DialogHost.prototype.createDialogByPath = function (path, ...rest) {
    opened.add(path);
    createDialogByPath.call(this, path, ...rest);
  };
  Object.assign(settings, { account: 'stranger', logins: person.logins ?? 'shell' });
  const log = (line: string) => void (/failed|stumbles/.test(line) && stumbles.push(line));
  const { game, shell } = await startClient({
    width: pick([960, 1280, 1280, 1560]),
    startsAt: stranger.time,
    phone: (stranger.phone ??= usedPhone()),
    server: { random: seeded(seed + 1), log, data },
  });
  // a real import would take more steps on a slow machine
  registerPackage('fish', async () => fishPackage);
  shell.player.pays = () => random() < 0.7;
  app.onEnd(() => {
    ended = true;
  });
  const { world } = game;
  const fate = fateOf(game, chance);
  const { write, chooseRegion } = writer(world, chance, !!person.minor, wait);
  const isCovered = watchCovers();
  const checkGrowth = watchGrowth();
  fate.lag(pick([0, 100, 400]));
  for (const order of person.server ?? []) fate.order(...order);

  function note(what: string): void {
    trail.push(what.slice(0, 160));
    if (process.env.TRAIL) console.log(`${seed} ${trail.length} ${scene.name}: ${what}`);
  }

  async function wait(ms: number): Promise<void> {
    for (let left = ms; left > 0; left -= 100) {
      if (ended) throw new Quit();
      advance(Math.min(left, 100));
      // loads end in real promises
      await new Promise(done => setImmediate(done));
    }
    expect(stumbles).toEqual([]);
  }

  /** Waits until no spinner or shield is in the way. */
  async function sitOut(): Promise<void> {
    while (isCovered(fate.deafUntil)) await wait(200);
  }

  async function use(target: Target | undefined): Promise<void> {
    if (!target) return;
    const { node, at, name } = target;
    note(`tap ${name}`);
    const [box, list] = [node.get(EditBox), node.get(ScrollView)];
    if (box) note(`typed ${await write(box)}`);
    else if (name.includes('city_selectItem') && random() < 0.7) await chooseRegion();
    else if (list) {
      const step = pick([-80, 80, 80, 160]);
      drag([0, 1, 2, 3].map(i => (list.horizontal ? { x: at.x - i * step, y: at.y } : { x: at.x, y: at.y + i * step })));
    } else {
      // a thing that fills the window is tapped anywhere, not only in its middle
      const anywhere = somewhere();
      tap(answers(node, anywhere) ? anywhere : at);
    }
  }

  async function hold(): Promise<void> {
    const finger = pick([0, 1]);
    touch.start(finger, somewhere());
    await wait(1500);
    if (finger) await use(pick(targets()));
    await wait(1500);
    touch.end(finger, somewhere());
  }

  /** What the stranger can do, with its weight outside rooms and in them. The answer of `act` goes into the trail. */
  const MOVES: [name: string, ashore: number, atSea: number, act: () => unknown][] = [
    [
      '',
      100,
      100,
      () =>
        use(
          curiosity.choose(
            targets().filter(({ name }) => !person.shuns?.test(name)),
            chance,
          ),
        ),
    ],
    ['any tap', 4, 4, () => use(pick(targets()))],
    ['tap somewhere', 2, 3, () => tap(somewhere())],
    ['drag', 2, 2, () => drag([somewhere(), somewhere(), somewhere()])],
    ['back', 3, 3, () => key('back')],
    ['', 0.05, 0.1, fate.secondPhone],
    ['wait', 2, 4, () => wait(1000 + random() * 8000)],
    ['hold', 0.5, 10, hold],
    ['catch', 0, 2, () => fate.order('catch', { count: 20 }) && hold()],
    ['', 6, 10, fate.command],
    ['', 2, 2, fate.gift],
    ['', 0.4, 0.4, fate.loss],
    ['', 0.2, 0.2, () => fate.order('day')],
    ['', 0.8, 0.8, fate.spoilRequests],
    ['', 0.3, 0.5, fate.spoilLink],
    ['background', 0.2, 0.2, () => hide(pick([5000, 5000, 70_000, 575_000]))],
  ];

  async function move(): Promise<void> {
    const [name, , , act] = weighted(MOVES, ([, ashore, atSea]) => (scene.name === 'game' ? atSea : ashore))!;
    if (name) note(name);
    const done = await act();
    if (typeof done === 'string') note(done);
    // a hasty finger taps before the screen has changed
    const hasty = random() < 0.12;
    await wait(hasty ? 50 : 600);
    if (!hasty) await sitOut();
    checkTexts();
  }

  /** Leaves all dialogs, by the back key, and by what can be tapped where that doesn't help. */
  async function clear(): Promise<void> {
    for (let i = 0; i < PATIENCE; i++) {
      await wait(1000);
      await sitOut();
      if (isBare()) return;
      if (i % 2) await use(pick(targets().filter(({ name }) => !LEAVES.test(name))));
      else key('back');
    }
    throw new Error(`shut in, before: ${texts().slice(-25).join(' | ')}`);
  }

  /** Leads to the bare hall or the login screen, with nothing more on its way. */
  async function goHome(): Promise<void> {
    for (let i = 0; i < PATIENCE / 5; i++) {
      await clear();
      if (scene.name === 'game') {
        key('back');
        await wait(1000);
        await use(within('btn_exit'));
      }
      await wait(7000);
      if (scene.name !== 'game' && isBare()) return;
    }
    throw new Error(`no way home, before: ${texts().slice(-25).join(' | ')}`);
  }

  async function check(): Promise<void> {
    note('going home');
    fate.mend();
    await goHome();
    if (isSignedOut()) return;
    checkGrowth();
    checkMoney(game);
  }

  async function endow(): Promise<void> {
    if (scene.name !== 'hall' || endowed.has(AccountModel.myId) || !world.links.size) return;
    endowed.add(AccountModel.myId);
    for (const order of person.account ?? []) note(fate.order(...order));
    dispatchEvent('EVT_GET_USER_INFO');
    await wait(1000);
  }

  let made = 0;
  try {
    await wait(3000);
    while (made < moves) {
      made++;
      await endow();
      await move();
      if (made % 200 === 0) await check();
    }
    // some players quit in the midst of things, so not every life ends with a check
    if (random() < 0.7) await check();
  } catch (error) {
    if (!(error instanceof Quit)) {
      const last = trail.slice(-14).join('\n  ');
      throw new Error(`seed ${seed} (${person.name}), move ${made} in ${scene.name}, after\n  ${last}`, { cause: error });
    }
  } finally {
    game.close();
  }
  stranger.time = now() + pick([0.01, 3, 24, 24, 80]) * HOUR;
  return made;
}

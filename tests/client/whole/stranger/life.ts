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

/** A random player who taps everything, while random events happen. */

const { WAITING_LAYER, PROMPT_BAR, ...loginDialogs } = LOGIN_PREFAB;
const ALL = [
  ...[commerceDialogs, featureDialogs, hallDialogs, roomDialogs].flatMap(table => Object.values(table).map(({ path }) => path)),
  ...Object.values(loginDialogs),
];
/** Dialogs that players can't reach. They are not counted. */
const CLOSED: string[] = [
  // nothing opens these
  roomDialogs.VIEW_OPEN_FISH_CHANGE_CHIP!.path,
  PREFAB.FOCA_DES_LAYER,
  PREFAB.RED_PACKER_CONFIRM,
  PREFAB.FEEDBACK_VIEW,
  // switched off in the app's profile
  PREFAB.QRCODE_VIEW,
  PREFAB.BEAN_INFO,
  // only shown on web pages; on a phone, the app ends
  LOGIN_PREFAB.LOGIN_LAYER,
  LOGIN_PREFAB.PRIVACY_AGREEMENT,
  // dialogs of other builds
  LOGIN_PREFAB.DEVELOP_PANEL,
];
export const DIALOGS = new Set(ALL.filter(path => !CLOSED.includes(path)));

/** Data that is kept between two starts of the app. */
export interface Stranger {
  person: Person;
  curiosity: Curiosity;
  /** Folder of the server's store. */
  data: string;
  phone?: Phone;
  time?: number;
  /** Accounts that have already got their initial props. */
  endowed: Set<number>;
  opened: Set<string>;
}

/** Maximum time in seconds to close all dialogs. */
const PATIENCE = 150;
const HOUR = 3_600_000;
/** These dialogs leave the scene or the app, so they are not used to close others. */
const LEAVES = /prefab_(game_exit_dialog|exit_msg_dlg)/;

/** Thrown when the app has ended, to stop the current action. */
class Quit extends Error {}

/** Runs the app until a number of moves was made or the player has quit. Returns the number of moves. */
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
  const log = (line: string) => void (/failed/.test(line) && stumbles.push(line));
  const { game, shell } = await startClient({
    width: pick([960, 1280, 1280, 1560]),
    startsAt: stranger.time,
    phone: (stranger.phone ??= usedPhone()),
    server: { random: seeded(seed + 1), log, data },
  });
  // a real import would take a different number of steps on a slow machine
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
      // loading uses real promises
      await new Promise(done => setImmediate(done));
    }
    expect(stumbles).toEqual([]);
  }

  /** Waits until the screen is not blocked. */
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
      // tap large things at a random position, not always in the centre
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

  /** All kinds of moves, with their weights outside and inside of rooms. The result of `act` is logged. */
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
    // sometimes tap again before the screen has changed
    const hasty = random() < 0.12;
    await wait(hasty ? 50 : 600);
    if (!hasty) await sitOut();
    checkTexts();
  }

  /** Closes all dialogs with the back key, or with taps if that doesn't help. */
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

  /** Returns to the hall without dialogs, or to the login screen, and waits until nothing is loading. */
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
    // some players quit at any time, so not every run ends with a check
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

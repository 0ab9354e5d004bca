import { EditBox, now, registerPackage, ScrollView, scene, view } from '#engine';
import { advance, drag, hide, key, tap, texts } from '#engine/testing';
import { touch } from '#engine/touch';
import { PREFAB } from '#fish/Core/AppRes';
import * as fishPackage from '#fish/index';
import { commerceDialogs } from '#fish/Mediators/commerce';
import { featureDialogs } from '#fish/Mediators/features';
import { hallDialogs } from '#fish/Mediators/hall';
import { roomDialogs } from '#fish/Mediators/room';
import { GameModel } from '#fish/Models/GameModel';
import { LOGIN_PREFAB } from '#main/Core/BaseRes';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DialogHost } from '#main/Mediators/DialogHost';
import { AccountModel } from '#main/Models/AccountModel';
import { line } from '#main/Net/Web/unanswered';
import { app, settings } from '#platform';
import { FEATURES } from '#server/features';
import type { Game } from '#server/game';
import { seeded } from '#server/room/fixture';
import { isStopped } from '#server/room/rules';
import { placeOf } from '#server/room/world';
import { startClient } from '../../support/harness.ts';
import { type Phone, usedPhone } from '../../support/phone.ts';
import { chanceOf } from './chance.ts';
import { checkTexts, checkTruths, watchCovers, watchGrowth } from './checks.ts';
import type { Curiosity } from './curiosity.ts';
import { fateOf } from './fate.ts';
import { handsOf } from './hands.ts';
import { networkOf } from './network.ts';
import type { Person } from './people.ts';
import { answers, isBare, isSignedOut, type Target, targets, within } from './sight.ts';
import { writer } from './typing.ts';
import { type GuestAccount, watchWire } from './wire.ts';
import { type Seen, witnessOf } from './witness.ts';

/** A random player who taps everything, while random events happen. */

const { PROMPT_BAR, ...loginDialogs } = LOGIN_PREFAB;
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

/** The server keeps running when the player reloads the game. */
export interface Server {
  game?: Game;
  /** Its clock and log. They belong to the client that runs at the moment. */
  now(): number;
  log(line: string): void;
  /** By how many ms its clock is ahead of the phone's clock. */
  ahead: number;
  seen: Seen;
}

/** Data that is kept between two starts of the app. */
export interface Stranger {
  person: Person;
  curiosity: Curiosity;
  /** Folder of the server's store. */
  data: string;
  phone?: Phone;
  time?: number;
  server: Server;
  /** Accounts that have already got their initial props. */
  endowed: Set<number>;
  opened: Set<string>;
  guest: GuestAccount;
  faults: Map<string, string>;
}

/** Maximum time in seconds to close all dialogs. */
const PATIENCE = 150;
const HOUR = 3_600_000;
/** Dialogs that show what the player has got. */
const AWARD = /award_view|nafu_award/;
/** These dialogs leave the scene or the app, so they are not used to close others. */
const LEAVES = /prefab_(game_exit_dialog|exit_msg_dlg)/;

/** Thrown when the app has ended, to stop the current action. */
class Quit extends Error {}
class Reload extends Quit {}

/** Runs the app until a number of moves was made or the player has quit. Returns the number of moves. */
export async function live(seed: number, moves: number, stranger: Stranger): Promise<number> {
  const { person, curiosity, data, endowed, opened, server, guest, faults } = stranger;
  const chance = chanceOf(seed);
  const { random, pick, weighted, somewhere } = chance;
  const trail: string[] = [];
  let ended = false;
  let made = 0;
  /** Something has gone wrong since the last proof that the game still works. */
  let troubled = false;
  /** The last tap was on the exit of a room. */
  let leaving = false;

  /** A dialog has closed since the player last looked. */
  let hasClosed = false;
  /** The player doesn't always notice at once that a dialog has closed. */
  let rash = false;
  const { createDialogByPath, closeDialogByPath } = DialogHost.prototype;
  DialogHost.prototype.createDialogByPath = function (path, ...rest) {
    opened.add(path);
    createDialogByPath.call(this, path, ...rest);
  };
  DialogHost.prototype.closeDialogByPath = function (path, ...rest) {
    hasClosed ||= !!this.getDialogByPath(path);
    closeDialogByPath.call(this, path, ...rest);
  };
  Object.assign(settings, { account: 'stranger', logins: person.logins ?? 'shell' });
  server.log = line => void (/failed/.test(line) && report(line));
  server.now = () => now() + server.ahead;
  const { game, shell } = await startClient({
    width: pick([960, 1280, 1280, 1560]),
    startsAt: stranger.time,
    phone: (stranger.phone ??= usedPhone()),
    running: server.game,
    server: {
      random: seeded(seed + 1),
      now: () => server.now(),
      log: line => server.log(line),
      features: [...FEATURES, witnessOf(server.seen)],
      data,
    },
  });
  server.game = game;
  // a real import would take a different number of steps on a slow machine
  registerPackage('fish', async () => fishPackage);
  shell.player.pays = () => random() < 0.7;
  app.onEnd(() => {
    ended = true;
  });
  const { world } = game;
  const network = networkOf(chance);
  const fate = fateOf(game, network, chance);
  watchWire(server.seen, guest, report);
  const { write, chooseRegion } = writer(world, chance, !!person.minor, wait);
  const isCovered = watchCovers(report);
  const checkGrowth = watchGrowth();
  const hands = handsOf(chance, server.seen, report);
  network.lag(pick([0, 300, 1500, 1500]));
  for (const order of person.server ?? []) fate.order(...order);

  /** Remembers a fault, once for each kind. The player goes on, so that a long run finds several. */
  function report(fault: string): void {
    const kind = fault.split(':', 2).join().replace(/\d+/g, '');
    if (faults.has(kind)) return;
    faults.set(kind, describe(fault));
    if (process.env.TRAIL) console.log(`${seed} ${trail.length} fault: ${fault}`);
  }
  const describe = (fault: string): string =>
    `${fault}\n  seed ${seed} (${person.name}), move ${made} in ${scene.name}, after\n    ${trail.slice(-14).join('\n    ')}`;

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
      hands.watch();
      if (rash && hasClosed && random() < 0.3) {
        note('swipe after a dialog has closed');
        hands.swipe(hands.last.at);
      }
      hasClosed = false;
      if (!leaving || scene.name === 'game') continue;
      if (scene.name === 'loading') report('the way out leads to another table');
      leaving = false;
    }
  }

  /** Waits until the screen is not blocked. */
  async function sitOut(): Promise<void> {
    while (isCovered(fate.deafUntil)) await wait(200);
  }

  /** Waits until the game has got everything that it has requested. */
  async function settle(): Promise<void> {
    for (let quiet = 0, left = 60; quiet < 4; quiet = network.isQuiet() && !line.held ? quiet + 1 : 0) {
      if (!left--) return report('the game never stops loading');
      await wait(500);
    }
  }

  async function use(target: Target | undefined, doubles = 0.1): Promise<void> {
    if (!target) return;
    const { node, at, name } = target;
    note(`tap ${name}`);
    leaving = node.name === 'btn_exit';
    const box = node.get(EditBox);
    if (box) note(`typed ${await write(box)}`);
    else if (name.includes('city_selectItem') && random() < 0.7) await chooseRegion();
    else if (node.get(ScrollView)) hands.scroll(target);
    else {
      // fingers rarely meet the centre
      const { x, y, width, height } = node.worldBox();
      const anywhere = { x: x + width * random(), y: y + height * random() };
      hands.tap(answers(node, anywhere) ? anywhere : at);
      if (random() < doubles) {
        note('double tap');
        await wait(random() * 200);
        hands.tapAgain();
      }
    }
  }

  /** One thumb stays on the sea while the other one does something else. */
  async function hold(): Promise<void> {
    hands.hold();
    await wait(500);
    if (random() < 0.5) tap(somewhere());
    else await use(pick(targets()));
    await wait(2000);
  }

  /** After a trade, waits until the award has gone, and taps the same place again for the same once more. */
  async function tapAgain(): Promise<void> {
    const hasAward = () => targets().some(({ name }) => AWARD.test(name));
    for (let left = 5; left && hands.last.deal && !hasAward(); left--) await wait(800);
    // without an award, he has seen what is there now
    if (!hasAward()) return hands.tap(hands.last.at);
    for (let left = 5; left && hasAward(); left--) {
      hands.tapAgain();
      await wait(800);
    }
    hands.tapAgain();
  }

  /** Fires with many taps on the same place. Meanwhile, the player wins shells, so a drawer can offer him something. */
  async function fire(): Promise<void> {
    // a drawer that he has just opened may still be sliding to the place that he taps
    await wait(500);
    if (!network.isQuiet() || !hands.fire()) return;
    // a swipe would be a pause, in which he could notice an offer
    rash = false;
    fate.loss('o');
    const wins = Math.floor(random() * 10);
    for (let left = 20; left; left--) {
      if (left === wins + 8) fate.order('money', { key: 'o', amount: 5000 });
      await wait(100 + random() * 250);
      hands.tapAgain();
    }
  }

  /** Opens the menu at the right edge of a room. */
  async function openMenu(): Promise<void> {
    if (!within('btnChange')) await use(within('selectBtn'));
    await wait(600);
  }

  const choose = () =>
    curiosity.choose(
      targets().filter(({ name }) => !person.shuns?.test(name)),
      chance,
    );

  /** What happens to people after a tap, while the game still waits for the response. */
  const SURPRISES: [name: string, weight: number, act: () => unknown][] = [
    ['taps again', 4, tapAgain],
    ['fires with many taps', 1, fire],
    ['loses the connection', 4, () => network.lose(pick([0.2, 1, 3]))],
    ['hides the app', 2, () => hide(pick([3000, 30_000, 70_000]))],
    [
      'reloads the game',
      0.5,
      () => {
        throw new Reload();
      },
    ],
  ];
  async function surprise(usual?: string): Promise<void> {
    if (random() < 0.5) await wait(random() * 3000);
    const [name, , act] = SURPRISES.find(([name]) => name === usual) ?? weighted(SURPRISES, ([, weight]) => weight)!;
    note(name);
    await act();
    troubled = true;
  }

  async function followHabit(): Promise<void> {
    hands.lift();
    await clear();
    const habits = person.habits!.filter(habit => habit.in === scene.name);
    if (!habits.length || !network.isQuiet()) return;
    const { needs = [], taps, next } = pick(habits);
    for (const order of needs) note(fate.order(...order));
    for (const name of taps) {
      const found = () => targets().filter(target => name.test(target.name));
      for (let left = 8; left && !found().length; left--) await wait(500);
      await use(pick(found()), 0.3);
      await wait(name === taps.at(-1) ? 1200 * random() : 600);
    }
    await surprise(next);
  }

  /** All kinds of moves, with their weights outside and inside of rooms. The result of `act` is logged. */
  const MOVES: [name: string, ashore: number, atSea: number, act: () => unknown][] = [
    ['', 100, 100, () => use(choose())],
    ['menu', 0, 6, openMenu],
    ['any tap', 4, 4, () => use(pick(targets()))],
    ['tap somewhere', 2, 3, () => tap(somewhere())],
    ['drag', 2, 2, () => drag([somewhere(), somewhere(), somewhere()])],
    ['back', 3, 3, () => key('back')],
    ['', 0.05, 0.1, fate.secondPhone],
    ['wait', 2, 4, () => wait(1000 + random() * 8000)],
    ['hold', 0.5, 10, hold],
    ['catch', 0, 2, () => fate.order('catch', { count: 20 }) && hold()],
    ['', 6, 10, fate.command],
    // a response on its way would still contain the old amounts
    ['', 2, 2, () => network.isQuiet() && fate.gift()],
    ['', 0.4, 0.4, () => network.isQuiet() && fate.loss()],
    ['', 0.2, 0.2, () => fate.order('day')],
    ['', 0.8, 0.8, fate.spoilRequests],
    ['', 0.3, 0.5, fate.spoilLink],
    ['habit', ...(person.habits ? ([40, 40] as const) : ([0, 0] as const)), followHabit],
    ['background', 0.2, 0.2, () => hide(pick([5000, 5000, 70_000, 575_000]))],
  ];

  async function move(): Promise<void> {
    const [name, , , act] = weighted(MOVES, ([, ashore, atSea]) => (scene.name === 'game' ? atSea : ashore))!;
    if (name) note(name);
    const { deeds } = server.seen;
    hands.stir();
    rash = true;
    const done = await act();
    if (typeof done === 'string') note(done);
    // sometimes tap again before the screen has changed
    const hasty = random() < 0.12;
    await wait(hasty ? 50 : 600);
    if (random() < (server.seen.deeds > deeds ? 0.5 : 0.04)) await surprise();
    if (!hasty) await sitOut();
    rash = false;
    checkTexts(report);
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
        for (let i = 0; i < 8 && !within('btn_exit'); i++) await wait(1000);
        await use(within('btn_exit'));
      }
      await wait(7000);
      if (scene.name !== 'game' && isBare()) return;
    }
    throw new Error(`no way home, before: ${texts().slice(-25).join(' | ')}`);
  }

  async function check(): Promise<void> {
    note('going home');
    hands.lift();
    fate.mend();
    await goHome();
    if (isSignedOut()) return;
    await settle();
    checkTruths(game, report);
    checkGrowth();
  }

  async function endow(): Promise<void> {
    if (scene.name !== 'hall' || endowed.has(AccountModel.myId) || !world.links.size) return;
    endowed.add(AccountModel.myId);
    for (const order of person.account ?? []) note(fate.order(...order));
    dispatchEvent('EVT_GET_USER_INFO');
    await wait(1000);
  }

  /** Whether the server allows the player to fire. */
  const mayFire = (): boolean => {
    const at = placeOf(world.rooms.world, AccountModel.myId);
    return scene.name === 'game' && !!at && !isStopped(world.rooms.world, at);
  };
  /** Fires until the server has counted a shot and a catch. */
  async function shoot(): Promise<void> {
    const { shots, catches } = server.seen;
    for (let i = 0; i < 12; i++) {
      if (!mayFire()) return;
      if (world.user(AccountModel.myId)!.bean < 100_000) {
        await settle();
        fate.order('money', { key: 'b', amount: 1_000_000 });
      }
      fate.order('catch', { count: 20 });
      touch.start(0, { x: view.width * (0.3 + 0.4 * random()), y: view.height * (0.4 + 0.3 * random()) });
      await wait(3000);
      touch.end(0, somewhere());
      if (server.seen.catches > catches) return;
      await clear();
    }
    report(server.seen.shots > shots ? 'he catches no fish' : 'no shot reaches the server');
  }
  async function changeTable(): Promise<void> {
    if (scene.name !== 'game' || GameModel.isTeamRoom) return;
    await openMenu();
    await use(within('btnChange'));
    await wait(8000);
    await clear();
  }

  /** After trouble, the player can still fire, catch, change the table and return to the hall. */
  async function prove(): Promise<void> {
    troubled = false;
    note('proof');
    hands.lift();
    fate.mend();
    // another change of the table would correct a wrong way out
    if (random() < 0.3) return check();
    await clear();
    if (isSignedOut()) return;
    for (const act of [() => wait(3000), shoot, changeTable, shoot]) {
      await act();
      await settle();
      checkTruths(game, report);
    }
    if (random() < 0.5) await check();
  }

  try {
    await wait(3000);
    while (made < moves) {
      made++;
      await endow();
      await move();
      if (troubled && random() < 0.4) await prove();
      else if (made % 200 === 0) await check();
    }
    // some players quit at any time, so not every run ends with a check
    if (random() < 0.7) await check();
  } catch (error) {
    if (error instanceof Reload) {
      stranger.time = now() + 3000;
      return made;
    }
    if (!(error instanceof Quit)) report((error as Error).message);
  }
  game.close();
  server.game = undefined;
  stranger.time = now() + pick([0.01, 3, 24, 24, 80]) * HOUR;
  return made;
}

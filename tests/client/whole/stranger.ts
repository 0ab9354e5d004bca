/*
 * Plays the client against a test server with seeded random moves. `live` starts both, draws
 * weighted moves and lets time pass after each one; failures that the server logs gather in
 * `stumbles` and stop the run. After every 150 moves and at the end, `check` returns to the hall
 * and compares the client's balances with the server's, and the numbers of nodes and listeners
 * with those of the first check. The caller owns `tapped` and `opened`, so they can carry over
 * from one run to the next.
 */
import { expect } from 'vitest';
import { EditBox, type Node, type Point, scene, view } from '#engine';
import { registries } from '#engine/loop';
import { advance, drag, find, hide, key, tap, texts, type } from '#engine/testing';
import { hit, touch } from '#engine/touch';
import { commerceDialogs } from '#fish/Mediators/commerce';
import { featureDialogs } from '#fish/Mediators/features';
import { hallDialogs } from '#fish/Mediators/hall';
import { roomDialogs } from '#fish/Mediators/room';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DialogHost } from '#main/Mediators/DialogHost';
import { AccountModel } from '#main/Models/AccountModel';
import { app, settings } from '#platform';
import { give, PROPS } from '#server/account/money';
import { runCommand } from '#server/net/dev';
import { FAULTS } from '#server/net/faults';
import { seeded } from '#server/room/fixture';
import { startClient } from '../support/harness';

/** Somebody who taps whatever can be tapped, in a world where anything happens. */

/** Every dialog that an event opens. */
export const DIALOGS = [commerceDialogs, featureDialogs, hallDialogs, roomDialogs].flatMap(table =>
  Object.values(table).map(({ path }) => path),
);

const WORDS = ['13800138000', '张三', '110101199003070011', '123456', 'abc123456', '<color=#ff0000>%&=?', '', '海'.repeat(40)];
/** Commands that end the account's play or the build, or are no happening of the game. */
const NOT_BY_CHANCE = ['Logins', 'Updates', 'Failures', 'Payment'];
/**
 * These are single commands, while the list above excludes whole features.
 */
const NEVER = ['tell', 'prompt', 'ratio', 'players', 'state'];
/** Tries that a player has for finding the way back into the hall. */
const TRIES = 150;

export interface Memory {
  /** How often each thing has been tapped: the new comes first. */
  tapped: Map<string, number>;
  opened: Set<string>;
}

interface Target {
  node: Node;
  at: Point;
  /**
   * Key in `tapped`: the path of the node and its caption without numbers.
   */
  name: string;
}

const listens = (node: Node): boolean => !!node.touches?.length;
/**
 * An inactive node hides its whole subtree.
 */
const below = (node: Node): Node[] => (node.active ? [node, ...node.children.flatMap(below)] : []);
const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
const pathOf = (node: Node | null): string => (node ? `${pathOf(node.parent)}${node.name && `/${node.name}`}` : '');

/**
 * Returns undefined unless a tap at the node's centre would reach it: the centre must be inside
 * the window, and the hit test there must find this very node, not another listener that covers
 * it.
 */
function reach(node: Node): Target | undefined {
  const { x, y, width, height } = node.worldBox();
  const at = { x: x + width / 2, y: y + height / 2 };
  const inWindow = at.x > 0 && at.x < view.width && at.y > 0 && at.y < view.height;
  if (!inWindow || hit(scene.root, at, listens) !== node) return undefined;
  // Numbers are removed, so that a changing amount doesn't make a button look new: `Buy 1,200` and
  // `Buy 950` both give `Buy `.
  const caption =
    texts(node)[0]
      ?.replace(/[\d:,.]+/g, '')
      .slice(0, 8) ?? '';
  return { node, at, name: `${pathOf(node)} ${caption}` };
}

const targets = (): Target[] => below(scene.root).flatMap(node => (listens(node) && reach(node)) || []);

/** In the hall, with nothing over it. */
const isHome = (): boolean => scene.name === 'hall' && ['shop', 'room_1'].every(name => find(name) && reach(find(name)!));

/**
 * Passes time in steps of at most 100 ms: 250 becomes 100, 100 and 50. With a single step, later
 * timers would run before loads had a chance to finish.
 */
async function wait(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= 100) {
    advance(Math.min(left, 100));
    // loads end in real promises
    await new Promise(done => setImmediate(done));
  }
}

/** One run of the app, from its start until the moves are made or the player has quit. Answers the moves made. */
export async function live(seed: number, moves: number, { tapped, opened }: Memory): Promise<number> {
  const random = seeded(seed);
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;
  const somewhere = (): Point => ({ x: random() * view.width, y: random() * view.height });
  const trail: string[] = [];
  const stumbles: string[] = [];
  let ended = false;

  const { createDialogByPath } = DialogHost.prototype;
  DialogHost.prototype.createDialogByPath = function (path, ...rest) {
    opened.add(path);
    createDialogByPath.call(this, path, ...rest);
  };
  settings.account = `stranger ${seed}`;
  // Only lines with `failed` or `stumbles` count as faults.
  const log = (line: string) => void (/failed|stumbles/.test(line) && stumbles.push(line));
  // The server gets a generator of its own, so its draws don't shift the player's.
  const { game } = await startClient({ width: pick([960, 1280, 1280, 1560]), server: { random: seeded(seed + 1), log } });
  const { world } = game;
  app.onEnd(() => {
    ended = true;
  });

  const commands = world.features
    .filter(({ name }) => !NOT_BY_CHANCE.includes(name))
    .flatMap(({ commands = {} }) => Object.entries(commands))
    .filter(([name]) => !NEVER.includes(name));
  const order = (name: string, args: Record<string, string> = {}): string => `${name}: ${runCommand(world, name, args).text}`;

  // The line is added before the act, so that the trail also shows an act that throws.
  function noted(what: string, act: () => void): void {
    trail.push(what);
    act();
  }

  function tapSomething(): string {
    const all = targets();
    // A new thing weighs 1, after one tap 1/4, after two taps 1/9. It becomes rare, but never
    // impossible.
    const weights = all.map(({ name }) => 1 / (1 + (tapped.get(name) ?? 0)) ** 2);
    let left = random() * weights.reduce((sum, weight) => sum + weight, 0);
    // With weights 1 and 1/4, a draw of 1.1 leaves 0.1 after the first and -0.15 after the second,
    // which is chosen. Without targets, the result is undefined.
    const target = all.find((_, i) => (left -= weights[i]!) <= 0);
    if (!target) return 'nothing to tap';
    tapped.set(target.name, (tapped.get(target.name) ?? 0) + 1);
    trail.push(`tap ${target.name}`);
    const box = target.node.get(EditBox);
    if (box) type(box, pick(WORDS));
    else tap(target.at);
    // The trail already has its line, and `move` adds no empty one.
    return '';
  }

  /** Weight, and what is done; it answers a line for the trail. */
  const MOVES: [number, () => unknown][] = [
    [70, tapSomething],
    [5, () => noted('tap somewhere', () => tap(somewhere()))],
    [4, () => noted('drag', () => drag([somewhere(), somewhere(), somewhere()]))],
    [4, () => !isHome() && noted('back', () => key('back'))],
    [3, () => wait(1000 + random() * 8000).then(() => 'wait')],
    [
      4,
      async () => {
        // The finger stays down while the game runs, and is lifted at another random place without
        // a move in between.
        touch.start(0, somewhere());
        await wait(3000);
        touch.end(0, somewhere());
        return 'hold';
      },
    ],
    [
      5,
      () => {
        const [name, { args }] = pick(commands);
        return order(name, args);
      },
    ],
    [
      2,
      () => {
        const award = {
          [pick([...PROPS.keys()])]: pick([1, 9, 500]),
          [pick(['b', 'o', 'd', 'ec'])]: pick([50, 5000, 2_000_000]),
        };
        give(world, world.user(AccountModel.myId)!, 'luck', award);
        return `given ${JSON.stringify(award)}`;
      },
    ],
    [
      1,
      () => {
        // for a moment all requests fail in one way
        const kind = pick(FAULTS);
        // The drawn kind selects the value: `status` gives 502, and a kind without an entry gives
        // 0. The cast only satisfies the type checker.
        const value = { slow: pick([1500, 6000]), status: 502, code: pick([1, 99, 500]) }[kind as 'slow'] ?? 0;
        for (const request of Object.keys(world.requests)) {
          // About 15 % of the requests are spoiled, each by the path after the space in its key.
          if (random() < 0.15) world.faults.paths.set(request.split(' ')[1]!, { kind, value, times: 1 });
        }
        return `requests fail: ${kind}`;
      },
    ],
    [0.5, () => order(pick(['cut', 'cut', 'mute', 'block']), { seconds: pick(['3', '12']) })],
    [0.2, () => noted('background', () => hide(pick([5000, 70_000])))],
  ];
  // The weights need not add up to 100. Here they make 98.7, so `tapSomething` gets about 71 % of
  // the moves.
  const total = MOVES.reduce((sum, [weight]) => sum + weight, 0);

  async function move(): Promise<void> {
    // A draw of 77 falls to 7, 2 and then -2, which selects the third row, the drag.
    let left = random() * total;
    const done = await MOVES.find(([weight]) => (left -= weight) <= 0)![1]();
    if (done) trail.push(String(done).slice(0, 100));
    // sometimes a finger is faster than the screen
    await wait(random() < 0.15 ? 50 : 500);
    // Checked after every move, so that the trail ends close to the cause.
    expect(stumbles).toEqual([]);
  }

  /** The back key first, and what can be tapped where that doesn't help. */
  async function goHome(): Promise<void> {
    order('mend');
    for (let i = 0; i < TRIES && !ended; i++) {
      await wait(1000);
      if (isHome()) {
        // what is still on its way may open a dialog
        await wait(7000);
        if (isHome()) return;
      }
      // Without a reachable exit button, two of three tries use the back key, and the third (i =
      // 2, 5, 8) taps something at random.
      const leave = ['btn_exit', 'btnExit'].flatMap(name => (find(name) && reach(find(name)!)) || [])[0];
      if (leave) tap(leave.at);
      else if (i % 3 === 2) tapSomething();
      else key('back');
    }
    // Reached only when all tries are used up. If the app has ended, the method returns quietly,
    // so callers must look at `ended` themselves.
    if (!ended) throw new Error(`shut in, before: ${texts().slice(-25).join(' | ')}`);
  }

  const sizes = () => ({ nodes: count(scene.root), listeners: registries.get('listeners')!.size });
  let first: ReturnType<typeof sizes> | undefined;

  async function check(): Promise<void> {
    trail.push('going home');
    await goHome();
    if (ended) return;
    dispatchEvent('EVT_GET_USER_INFO');
    await wait(1000);
    // Time has passed since the dispatch, so something may cover the hall again.
    await goHome();
    if (ended) return;
    const { bean, coin, conch, exchange_card, multiple } = world.user(AccountModel.myId)!;
    expect(AccountModel.myUserInfo).toMatchObject({ bean, coin, conch, exchange_card, multiple });
    // The first check sets the baseline, so growth is measured from there and not from the start
    // of the app.
    first ??= sizes();
    // the strip of offers comes and goes
    expect(sizes().nodes - first.nodes, 'more nodes').toBeLessThan(120);
    expect(sizes().listeners - first.listeners, 'more listeners').toBeLessThan(15);
  }

  let made = 0;
  try {
    // Waits up to 100 times 200 ms for the hall. `made` is only borrowed as a counter here and
    // starts again at 1 below.
    while (scene.name !== 'hall' && made++ < 100) await wait(200);
    // Most have played before.
    if (random() < 0.75) {
      order('multiple', { multiple: pick(['100', '1000', '10000']) });
      order('money', { amount: pick(['100000', '50000000']) });
      dispatchEvent('EVT_GET_USER_INFO');
    }
    for (made = 1; made < moves && !ended; made++) {
      await move();
      if (made % 150 === 0) await check();
    }
    await check();
  } catch (error) {
    // After the end of the app, an error is dropped and the count is still returned. Before it,
    // the error is wrapped with what is needed to repeat the run.
    if (!ended)
      throw new Error(`seed ${seed}, move ${made} in ${scene.name}, after\n  ${trail.slice(-14).join('\n  ')}`, { cause: error });
  }
  return made;
}

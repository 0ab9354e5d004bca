import { type Component, type ComponentType, Digits, Node, type Point, scene, touch } from '#engine';
import { advance, after, find, inVain, texts } from '#engine/testing';
import { Battery } from '#fish/Battery';
import type { KKCATCHFISHINFO } from '#fish/Core/AppDef';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { getFishPos } from '#fish/View/Game/Fish/finding';
import { GameLayer } from '#fish/View/Game/GameLayer';
import { aimAngle, fieldToScreen } from '#fish/View/Game/positions';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { hear } from '#main/testing';
import { settings } from '#platform';
import { call, type Keys } from '#server/caller';
import type { Game, GameOptions } from '#server/game';
import { GUIDES } from '#server/hall/hall';
import { runCommand } from '#server/net/dev';
import type { User } from '#server/world';
import { startClient } from './harness.ts';
import { button } from './player.ts';

/** A player with the real server: reads the screen, taps, and runs developer commands. */

/** Room ids in the order of the hall's cards. */
export const ROOMS = [1100, 1101, 1103, 1102];
/** A position in the middle of the sea. */
export const SEA: Point = { x: 640, y: 400 };
const STEP = 1000 / 45;

/** A player's account before the client logs in. */
export interface Newcomer {
  game: Game;
  record: User;
  /** Parameters that identify the player in requests. */
  who: Keys;
  /** Runs a developer command. */
  dev(name: string, args?: Record<string, string | number>): void;
}

interface Start {
  account?: string;
  beans?: number;
  multiple?: number;
  width?: number;
  latency?: number;
  server?: Partial<GameOptions>;
  /** Changes the player's data on the server before the login. */
  ready?(player: Newcomer): unknown;
  /** Another player with separate modules, at the same server. Their clocks are connected. */
  beside?: { game: Game; pass(ms: number): void };
}

const DRAWERS_END = 160;

/** Starts the client of a player with money, and waits for the hall. */
export async function startPlayer({
  account = 'anna',
  beans = 100_000,
  multiple = 1000,
  beside,
  width,
  latency,
  server,
  ready,
}: Start = {}) {
  settings.account = account;
  const { game, shell } = await startClient({
    width,
    latency,
    running: beside?.game,
    server: { rooms: { company: false }, ...server },
  });
  if (beside) {
    const { pass } = beside;
    after(0, function together() {
      pass(STEP);
      after(STEP, together);
    });
    beside.pass = advance;
  }

  const dev = (name: string, args: Record<string, string | number> = {}): void => {
    const { ok, text } = runCommand(game.world, name, Object.fromEntries(Object.entries(args).map(([k, v]) => [k, String(v)])));
    if (!ok) throw new Error(text);
  };
  const { user_info, session } = call(game, 'POST', '/app/login/xiaomi', { miuId: account, miSession: 'before' });
  const id: number = user_info.user_id;
  /** The player's data on the server. */
  const record = game.world.accounts.get(id)!.user;
  // the highest level, so that no dialog for a new level covers the field
  Object.assign(record, { exp: 1e9, power: 3 });
  // no gift and no tutorial for new players, which would cover the buttons
  record.marks['registerGift'] = 1;
  for (const [guide] of GUIDES) record.marks[`guide${guide}`] = 9;
  dev('multiple', { user: id, multiple });
  dev('money', { user: id, amount: beans - record.bean });
  ready?.({ game, record, who: { userid: id, session }, dev: (name, args) => dev(name, { user: id, ...args }) });

  const player = {
    game,
    shell,
    dev,
    id,
    record,
    /** Advances the time for all players of the test. */
    pass: advance,
    async until(holds: () => unknown, seconds = 10, what: unknown = holds): Promise<void> {
      for (let i = 0; i < seconds * 45 && !holds(); i++) {
        player.pass(STEP);
        // loading uses real promises, which don't depend on the scripted clock
        await new Promise(done => setImmediate(done));
      }
      if (!holds()) throw inVain(seconds, what, texts());
    },

    // ---- what the player sees

    hear,
    texts,
    find: (name: string): Node | null => find(name),
    /** All components of a type, in drawing order. */
    all: <T extends Component>(type: ComponentType<T>, below: Node = scene.root): T[] => [
      ...(below.get(type) ? [below.get(type)!] : []),
      ...below.children.flatMap(child => player.all(type, child)),
    ],
    labelled: button,
    /** All numbers that are drawn as pictures. `texts` doesn't include them. */
    amounts: (): string[] => player.all(Digits).flatMap(({ node, text }) => (node.live ? [text] : [])),
    get field(): GameLayer {
      return player.all(GameLayer)[0]!;
    },
    /** A player's panel at the table. */
    panel: (who = id): RoleInfo | undefined =>
      player.all(RoleInfo).find(({ node, userInfo }) => node.live && userInfo?.user_id === who),
    /** Position of a player's barrel on the screen, and its angle in degrees from straight up. */
    aim(who: number): { from: Point; angle: number } {
      const barrel = player.all(Battery, player.panel(who)!.node)[0]!.cannonNode;
      const from = barrel.toWorld();
      return { from, angle: aimAngle(from, barrel.toWorld({ x: 0, y: 1 })) };
    },
    /** A player's money on the server, in this client's model and on the screen. */
    money(who = id): [server: number, model: number, plate: number | undefined] {
      const { chip, bean } = game.world.accounts.get(who)!.user;
      return [chip + bean, GameModel.getUserBeanNum(who), player.panel(who)?.chipNum];
    },
    /** Positions of all visible fish on the screen, by id. */
    sea: () => new Map([...GameEntityModel.inScreenFishList].map(fish => [fish, GameEntityModel.getFishById(fish)!.toWorld()])),

    // ---- what the player does

    touch,
    press(at: Node | Point | string) {
      const node = typeof at === 'string' ? find(at) : at;
      if (!node) throw new Error(`there is no ${at}`);
      const box = node instanceof Node ? node.worldBox() : { ...node, width: 0, height: 0 };
      const point = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
      touch.start(0, point);
      player.pass(2 * STEP);
      touch.end(0, point);
      player.pass(2 * STEP);
    },
    hold(at: Point, ms: number) {
      touch.start(0, at);
      player.pass(ms);
      touch.end(0, at);
    },
    async enter(room: number) {
      player.press(`room_${ROOMS.indexOf(room) + 1}`);
      await player.until(() => scene.name === 'game' && GameEntityModel.inScreenFishList.size > 5, 20);
    },
    async leave() {
      // the first tap may only close the buttons around the turret
      for (let taps = 0; taps < 2 && !find('btnExit')!.live; taps++) {
        player.press('selectBtn');
        player.pass(500);
      }
      player.press('btnExit');
      await player.until(() => find('btn_exit'));
      player.pass(500);
      const gains = texts(find('prefab_game_exit_dialog')!).filter(text => /^[+-]/.test(text));
      player.press('btn_exit');
      await player.until(() => scene.name === 'hall');
      player.pass(1500);
      return gains;
    },
    /** Waits until no bullets are flying. */
    quiet: () => player.until(() => !GameEntityModel.bulletList.size, 60),

    /** Makes a fish appear. Returns its id when it is visible. */
    async meet(type: number, more: { sub?: number } = {}): Promise<number> {
      dev('fish', { type, path: 601, ...more });
      player.pass(100);
      const { fish_id } = GameModel.mapInfo.fishs.findLast(one => one.fish_type === type && one.path === 601)!;
      await player.until(() => GameEntityModel.inScreenFishList.has(fish_id), 30);
      player.pass(1500);
      return fish_id;
    },
    /** Makes a fish appear and fires until it is caught. Calls `met` with its id before the first shot. */
    async hunt(type: number, more: { sub?: number } = {}, met?: (fish: number) => unknown): Promise<KKCATCHFISHINFO> {
      const catches = hear('NTF_PLAYER_CATCH_FISH');
      for (;;) {
        const fish = await player.meet(type, more);
        await met?.(fish);
        dev('catch', { count: 1000 });
        await player.until(() => {
          const at = GameEntityModel.checkFishValid(fish) && fieldToScreen(getFishPos(fish));
          // a tap on the left column would open a drawer
          if (at && at.x > DRAWERS_END) player.press(at);
          return !GameEntityModel.checkFishValid(fish);
        }, 30);
        dev('catch', { count: 0 });
        const caught = catches.find(([, { fishId }]) => fishId === fish);
        // the fish was caught by an explosion of another one, so try again
        if (caught) return caught[1];
      }
    },
  };
  await player.until(() => scene.name === 'hall' && HallModel.roomList.length, 20);
  player.pass(2000);
  return player;
}
export type Player = Awaited<ReturnType<typeof startPlayer>>;

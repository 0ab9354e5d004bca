/*
 * Plays at a table as a client would, for tests that run the whole server. A Stay signs up and
 * joins in its constructor. Each turn then answers the messages that have arrived, shoots, spends
 * props and answers again. The server's state is only read, to find fish, bullets and balances,
 * while everything that changes it goes through requests and messages. What the messages say about
 * tasks decides which fish later shots prefer.
 */
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { purse } from '../account/money.ts';
import type { Frame } from '../caller.ts';
import { pick } from '../chance.ts';
import { RIDDLES } from '../miniGames/riddles.ts';
import { SHIPS } from '../pirates/ships.ts';
import { PIECES } from '../pirates/treasure.ts';
import { TIERS } from '../pointLottery/tiers.ts';
import { clock, type Fish, swims } from '../room/sea/sea.ts';
import { placeOf } from '../room/world.ts';
import { METALS } from '../weapons/metals.ts';
import type { Player } from './player.ts';

/** Length of a simulation step in ms, and the number of shots in it. */
const TURN = 5000;
export const SHOTS = 19;

const SKILLS = {
  ac: Id.MSGID_FISH_GAME_SKILL_LOCK,
  sc: Id.MSGID_FISH_GAME_SKILL_SPEED,
  fc: Id.MSGID_FISH_GAME_SKILL_FREEZE,
  cc: Id.MSGID_FISH_GAME_SKILL_CALL,
};
const TURNS_A_SKILL = 20;

/** A simulated player at a table, who uses all features of the room. */
export class Stay {
  private shots = 0;
  private turns = 0;
  /** The fish that the room's task and the timed task ask for. */
  private task = 0;
  private race: number[] = [];

  constructor(
    private player: Player,
    room: number,
    private multiple: number,
    private shotsATurn = SHOTS,
  ) {
    const { result_id } = player.ask(Id.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: room });
    if (result_id) throw new Error(`Room ${room} refuses with ${result_id}.`);
    // Signing up makes the server push the start message, and its data is what the join request
    // has to carry.
    player.ask(Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, player.line.last('push', Id.MSGID_SMALL_GAME_QX_START_GAME));
    player.ask(Id.MSGID_FISH_GAME_SWITCH_BARREL, { m: multiple });
    player.ask(Id.MSGID_FISH_GAME_PP_PARTIN, { v: true });
    player.ask(Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: 1 });
  }

  turn(): void {
    const { player } = this;
    // Handles what the clock has brought since the last turn, so that fire knows the current
    // tasks.
    this.listen();
    if (purse(player.user) < this.multiple) player.ask(Id.MSGID_FISH_GAME_ALMS_HELP);
    this.fire();
    this.spendFinds();
    if (++this.turns % TURNS_A_SKILL === 0) {
      const [key, id] = pick(player.game.world, Object.entries(SKILLS));
      if (player.has(key)) player.ask(id);
    }
    this.listen();
  }

  leave(): void {
    this.player.ask(Id.MSGID_SMALL_GAME_QX_QUIT);
  }

  /** Every second shot aims at a fish for a task. If the sea god is there, all shots aim at him. */
  private fire(): void {
    const { game, line, user } = this.player;
    const { sea } = placeOf(game.world.rooms.world, user.id)!.table;
    const at = clock(sea, game.world.now());
    const inView = [...sea.fish.values()].filter(fish => swims(fish, at));
    const god = inView.find(fish => fish.place);
    const isThere = (fish: Fish) => sea.fish.has(fish.id) && !fish.dying;
    for (let n = 0; n < this.shotsATurn; n++) {
      // Earlier shots of this turn may have caught some of these fish, so the list is narrowed
      // before each shot.
      const there = inView.filter(isThere);
      const wanted = n % 2 ? there.filter(({ type }) => (this.race.length ? this.race.includes(type) : type === this.task)) : [];
      const target = god ?? pick(game.world, wanted.length ? wanted : there);
      if (!target) return;
      // Bullet numbers run from 0 to 999 and then start again. The counter lasts for the whole
      // stay, so neighbouring turns don't share numbers.
      const b = this.shots++ % 1000;
      line.send(Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: user.id, bullets: [{ a: 0, b }] }] });
      const bullet = placeOf(game.world.rooms.world, user.id)!.seat.bullets.get(b);
      // One bullet can hit several times, and the number is read before the first hit. If the seat
      // has no such bullet, nothing is sent.
      for (let hits = bullet?.hits ?? 0; hits > 0; hits--) line.send(Id.MSGID_FISH_GAME_HIT_FISH, { b, i: target.id });
    }
  }

  private spendFinds(): void {
    const { player } = this;
    if (player.has('sjs') >= 3) player.ask(Id.MSGID_FISH_GAME_WORLD_BOSS, { a: 2 });
    const metal = METALS.find(({ key, limit }) => player.has(key) && limit <= player.user.multiple);
    if (metal) {
      player.ask(Id.MSGID_FISH_GAME_SWITCH_WARHEAD, { t: metal.type });
      player.ask(Id.MSGID_FISH_GAME_SWITCH_WARHEAD, { t: metal.type, l: { x: 640, y: 360 } });
    }
    // The counter is still 0 in the first turn, so the rest runs in turns 1, 6, 11 and so on,
    // every 25 seconds.
    if (this.turns % 5) return;
    const ship = SHIPS.findLast(({ rudder }) => rudder <= player.has('sr'));
    if (ship) player.ask(Id.MSGID_FISH_GAME_PIRATE_SHIP, { a: 1, id: ship.id });
    if (player.has('cbp') >= PIECES) for (const a of [1, 3]) player.ask(Id.MSGID_FISH_GAME_TREASURE_MAP, { a });
  }

  private listen(): void {
    const { frames } = this.player.line;
    // The answers in hear can add frames to this same array. Each batch is taken out before it is
    // handled, and the loop ends when no answer brings anything new.
    while (frames.length) for (const frame of frames.splice(0)) this.hear(frame);
  }

  private hear({ kind, id, data }: Frame): void {
    const { player } = this;
    const { send } = player.line;
    if (id === Id.MSGID_FISH_GAME_TL_TASK) {
      const tasks: { fish_type: number; schedule: number; target: number }[] = data.refresh?.tasks ?? [];
      // A message without tasks empties the list, and fire then goes by the room's task again.
      this.race = tasks.filter(({ schedule, target }) => schedule < target).map(({ fish_type }) => fish_type);
    }
    if (id === Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE && data.tasks[0]?.area === 1) {
      const [task] = data.tasks;
      this.task = Number(task.icon.slice('fish'.length));
      if (task.status === 3) send(Id.MSGID_SMALL_GAME_QX_TASK_AWARD, { ids: [task.id] });
      else if (task.desc.startsWith('合成')) player.post('synthesis/warhead/makeup', { fid: 101, num: 1 });
    }
    if (data.u !== player.user.id) return;
    if (id === Id.MSGID_FISH_GAME_HIT_FISH) send(Id.MSGID_FISH_GAME_REPORT_FISH, { ...data, f: this.fishIds() });
    // Some answers below reuse the id of the message they answer, so a reply must not be taken for
    // a new offer.
    if (kind !== 'push') return;
    if (id === Id.MSGID_FISH_GAME_SWITCH_WARHEAD && data.l)
      send(Id.MSGID_FISH_GAME_FRIED_WARHEAD, { ...data, f: this.fishIds() });
    // Types count from 1: if the second tier is the last with a price up to g, index 1 becomes
    // type 2.
    if (id === Id.MSGID_FISH_GAME_GOLD_SHOW_INFO && data.e)
      player.post('gold/claim', { type: 1 + TIERS.findLastIndex(({ price }) => price <= data.g) });
    if (id === Id.MSGID_FISH_GAME_LUCKY_CAT && data.ew === undefined) send(id, { o: 0 });
    if (id === Id.MSGID_FISH_GAME_MA_RIDDLE_BEGIN) {
      const [, solution] = RIDDLES.find(([question]) => question === data.q)!;
      // Answers count from 1 as well, so a solution at index 2 is sent as 3.
      send(Id.MSGID_FISH_GAME_MA_RIDDLE_END, { m: data.m, a: [data.o.indexOf(solution) + 1] });
    }
    if (id === Id.MSGID_FISH_GAME_THIEF_ELVES && data.box) {
      for (const box of data.box) for (let n = box.value > 0 ? box.num : 0; n > 0; n--) send(id, { a: 1, id: box.id });
      send(id, { a: 2 });
    }
  }

  private fishIds(): number[] {
    const { game, user } = this.player;
    return [...placeOf(game.world.rooms.world, user.id)!.table.sea.fish.keys()];
  }
}

/** Simulates some minutes for all players. */
export function play(stays: Stay[], minutes: number, pass: (ms: number) => void): void {
  // Time passes once for everyone before the turns, so all stays act at the same moment. A minute
  // has 12 turns; 65 minutes with 76 shots a turn make 780 * 76 = 59,280 shots.
  for (let time = 0; time < minutes * 60_000; time += TURN) {
    pass(TURN);
    for (const stay of stays) stay.turn();
  }
}

import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { call, enter as logIn } from '../caller.ts';
import { testGame } from '../testing.ts';
import { enter, setUp, shoot, strike, Viewer } from './fixture.ts';
import { gameFiles } from './sea/files.ts';
import { countDeed } from './tasks.ts';

/** Shells that a new player still needs for the second room, after claiming all gifts. */
function lack(): number {
  const { game } = testGame();
  const { line, who, user } = logIn(game);
  call(game, 'POST', '/smallgame/welfare/register/reward', who);
  line.send(Id.MSGID_SMALL_GAME_QX_ROOM_LIST);
  const { views, multiples } = line.last('reply', Id.MSGID_SMALL_GAME_QX_ROOM_LIST);
  const [from] = views[1].condition;
  const steps = multiples.filter(([multiple]: number[]) => multiple > user.multiple && multiple <= from);
  return steps.reduce((sum: number, [, price]: number[]) => sum + price, 0) - user.conch;
}

/** Seconds between two shots. */
const SHOT = 0.26;

/** Minutes in the first room until a player who fires all the time has earned the shells. Half of the shots are for the task. */
function earn(seed: number, shells: number): number {
  const game = setUp({ seed, company: true, data: gameFiles });
  const user = game.addUser(1, { bean: 1e6, conch: 0, multiple: 50, props: {} });
  enter(game, 1);
  const view = new Viewer(game, 1);
  const task = () => {
    game.request(1, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: 1 });
    return game.sent.findLast(({ to, id }) => to === 1 && id === Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE)!.data.tasks[0];
  };
  let shots = 0;
  for (; user.conch < shells; shots++) {
    game.pass(SHOT * 1000, SHOT * 1000);
    const { id, status, icon } = task();
    // tasks of the tutorial can be completed immediately
    if (icon === 'warhead') for (const deed of ['throw', 'make'] as const) countDeed(game.rooms.world, user, deed);
    if (status === 3) game.request(1, Id.MSGID_SMALL_GAME_QX_TASK_AWARD, { ids: [id] });
    view.read();
    const there = view.swimming();
    const wanted = there.filter(fish => icon === `fish${view.fish.get(fish)![2]}`);
    const aims = wanted.length && shots % 2 ? wanted : there;
    shoot(game, 1, shots % 1001);
    if (aims.length) strike(game, 1, shots % 1001, aims[Math.floor(game.ctx.random() * aims.length)]!);
    view.read();
    game.take();
  }
  return (shots * SHOT) / 60;
}

test('a new player reaches the second room after about twenty minutes', () => {
  const shells = lack();
  const minutes = Array.from({ length: 31 }, (_, i) => earn(i + 1, shells)).sort((a, b) => a - b);
  // in this test, every shot hits; in the real game, it takes about 20 % longer
  expect(minutes[15]).toBeGreaterThan(13);
  expect(minutes[15]).toBeLessThan(21);
});

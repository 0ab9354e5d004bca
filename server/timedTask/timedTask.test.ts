/*
 * Plays timed tasks through the game fixture and judges them by the messages sent and by the
 * ledger. The first test shoots in each room until three tasks are won, then compares the prizes
 * with the bets. The second interrupts a running task with a command.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { HOME } from '../boss/fight.ts';
import { worldBoss } from '../boss/index.ts';
import { ratioOf } from '../room/catches.ts';
import { enter, setUp, shoot, strike, Viewer } from '../room/fixture.ts';
import { ROOMS } from '../room/rooms.ts';
import { gameFiles } from '../room/sea/files.ts';
import { placeOf } from '../room/world.ts';
import { timedTask } from './index.ts';

test.each(ROOMS)(
  'in $name, a player who aims well wins each timed task, and the prize is part of the pay-out ratio',
  ({ id: room }) => {
    const game = setUp({ features: [timedTask], data: gameFiles });
    game.addUser(1, { bean: 1e12 });
    enter(game, 1, room);
    const view = new Viewer(game, 1);
    const stages: number[] = [];
    let wanted: number[] = [];
    let spentAtWin = 0;
    const spent = () => game.ledger()['spent']! + (game.ledger()['paid back'] ?? 0);
    // Without enough wins, the loop ends after 14,400 steps of 250 ms, an hour of game time, and
    // the stages don't match.
    for (let shot = 0; stages.length < 6 && shot < 3600 * 4; shot++) {
      game.pass(250, 250);
      view.read();
      for (const { id, data } of game.take()) {
        if (id !== Id.MSGID_FISH_GAME_TL_TASK) continue;
        const tasks: { fish_type: number; schedule: number; target: number }[] = data.refresh?.tasks ?? [];
        // Kinds that have reached their target are dropped, because more of them add no progress.
        // A message without `refresh` empties the list, and any target will do.
        wanted = tasks.filter(task => task.schedule < task.target).map(task => task.fish_type);
        if (data.stage !== 1) stages.push(data.stage);
        // A win pays out the savings, so only now are the prizes a hundredth of the bets. The next
        // shot already saves for another task.
        if (data.stage === 2) spentAtWin = -spent();
      }
      const target = view.swimming().find(fish => wanted.includes(view.fish.get(fish)![2]!)) ?? view.target();
      // chips of flying bullets don't count yet
      if (!target) continue;
      shoot(game, 1, shot % 1001);
      strike(game, 1, shot % 1001, target);
    }
    // Stage 0 is the first progress message and 2 a win. A task that ran out of time would show up
    // as 3.
    expect(stages).toEqual([0, 2, 0, 2, 0, 2]);
    expect(game.ledger()['timed task']! / spentAtWin).toBeCloseTo(0.01, 5);
    const { world } = game.rooms;
    expect(ratioOf(world, placeOf(world, 1)!)).toBeCloseTo(0.96, 5);
  },
);

test('a task ends when a command calls the sea god, because it can’t be won in his temple', () => {
  const game = setUp({ features: [worldBoss, timedTask], data: gameFiles });
  game.addUser(1, { bean: 1e6 });
  enter(game, 1, HOME);
  timedTask.commands!['timed-task']!.run(game.ctx, {});
  // Long enough for the first two progress messages, but short of the 60 seconds, since running
  // out of time also sends stage 3.
  game.pass(10_000);
  worldBoss.commands!['boss']!.run(game.ctx, {});
  game.pass(2000);
  const stages = game.sent.filter(({ id }) => id === Id.MSGID_FISH_GAME_TL_TASK).map(({ data }) => data.stage);
  expect(stages).toEqual([0, 1, 3]);
});

import { expect, test } from 'vitest';
import { FISH } from '#fish/Core/Def/fish';
import { PromptType } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { worldBoss } from '../../boss/index.ts';
import { pirates } from '../../pirates/index.ts';
import { timedTask } from '../../timedTask/index.ts';
import { enter, setUp, shoot } from '../fixture.ts';
import { ROOMS } from '../rooms.ts';
import { gameFiles } from './files.ts';
import { clock, type Fish, onScreen, swims } from './sea.ts';

const HOURS = 2;
const isGiant = ({ type }: Fish): boolean => type > 400 && type < FISH.SEA_GOD;

test.each(ROOMS)(
  'in $name, bosses, ships, waves and tasks don’t disturb or interrupt each other, and come at varying times',
  ({ id: room, home }) => {
    const game = setUp({ features: [worldBoss, pirates, timedTask], data: gameFiles, seed: room });
    game.addUser(1, { bean: 1e12 });
    enter(game, 1, room);
    const [table] = game.rooms.world.tables;
    const giants = new Map<number, Fish>();
    const crowded: string[] = [];
    const starts = new Map([PromptType.boss, PromptType.tide, PromptType.task].map(type => [type, [] as number[]]));
    let hasTask = false;
    for (let second = 0; second < HOURS * 3600; second++) {
      const { sea } = table!;
      const last = clock(sea, game.ctx.now());
      if (second % 60 === 0) shoot(game, 1, 0);
      game.pass(1000, 1000);
      for (const { id, data } of game.take()) {
        if (id === Id.MSGID_FISH_GAME_TL_TASK) hasTask = data.stage < 2;
        for (const { type } of id === Id.MSGID_FISH_GAME_TABLE_PROMPT ? data.prompt : [])
          starts.get(type)?.push(Math.round(last / 1000));
      }
      if (table!.sea !== sea) {
        const cut = [...sea.fish.values()].filter(fish => isGiant(fish) && fish.start * 100 + fish.life > last + 1000);
        if (cut.length || hasTask) crowded.push(`${second}: the sea changes too early`);
        continue;
      }
      const there = [...sea.fish.values()].filter(fish => swims(fish, last) && onScreen(gameFiles, fish, last));
      const large = there.filter(isGiant);
      for (const fish of large) giants.set(fish.id, fish);
      if (large.length > 1) crowded.push(`${second}: two giants`);
      if (there.some(({ tide }) => tide) && (large.length || hasTask)) crowded.push(`${second}: a wave is not alone`);
    }
    expect(crowded).toEqual([]);
    for (const times of starts.values()) {
      expect(times.length).toBeGreaterThan(4 * HOURS);
      expect(new Set(times).size).toBeGreaterThan(0.6 * times.length);
    }
    const ships = [...giants.values()].filter(({ type }) => type === FISH.GALLEON);
    if (home.pirates) {
      expect(ships.length).toBeGreaterThan(10 * HOURS);
      expect(new Set(ships.map(({ path }) => path)).size).toBeGreaterThan(5);
    }
  },
);

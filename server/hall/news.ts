import type { Horn } from '#fish/Net/Socket/game/types';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { between, pick } from '../chance.ts';
import { inSeconds } from '../dates.ts';
import type { Feature } from '../feature.ts';
import type { Happenings } from '../happenings.ts';
import { roomById } from '../room/rooms.ts';
import { inMemory } from '../room/rules.ts';
import { placeOf } from '../room/world.ts';
import type { World } from '../world.ts';

/** Shots that catch a fish with at least this score are announced to all players. */
const BIG = 150;
const NOTICES = [
  '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
  '炮台倍率越高，能去的海域越深，船长加油！',
  '别忘了每天签到，贝壳和卡片都在等您。',
];

const notice = (news: string) => ({ type: 1, loop: 1, interval: 1, content: { news } });

function tellBigCatch(world: World, { user, room, fish, won, multiple }: Happenings['catch']): void {
  const row = world.rooms.world.data.fish(fish[0]!);
  if (!row || row.score < BIG || !multiple) return;
  // the rooms of teams aren't in the list of rooms
  const name = roomById(room)?.name ?? placeOf(world.rooms.world, user.id)?.table.room.name ?? '';
  const content = {
    t: inSeconds(world.time()),
    u: { nick: user.nick, multi: multiple, battery: user.battery },
    f: { rid: room, rname: name, score: row.score, name: row.name },
    g: { chip: won.c ?? 0 },
  };
  broadcast(world, { type: 2, loop: 1, interval: 1, content });
}

/** Shows a line in the news strip of all players. */
export function broadcast(world: World, line: Horn): void {
  for (const userId of world.links.keys()) world.wire.push(userId, ID.MSGID_BROADCAST, line);
}

const next = inMemory(() => ({ time: 0 }));

export const news: Feature = {
  name: 'Broadcast',
  hears: { catch: tellBigCatch },
  /** Sends a notice about every two minutes. */
  tick(world) {
    const due = next(world);
    due.time ||= world.now() + 15_000;
    if (world.now() < due.time) return;
    due.time = world.now() + between(world, 90_000, 180_000);
    broadcast(world, notice(pick(world, NOTICES)));
  },
  commands: {
    news: {
      does: 'Shows a notice to all players',
      args: { text: '大海今天风平浪静。' },
      run(world, { text }) {
        broadcast(world, notice(text || '大海今天风平浪静。'));
        return 'Shown.';
      },
    },
  },
};

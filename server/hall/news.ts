import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import type { Feature } from '../feature.ts';
import { ROOMS } from '../room/rooms.ts';
import { held } from '../room/rules.ts';
import type { World } from '../world.ts';
import { pick } from '../world.ts';

const NAMES = ['海风轻轻吹', '大白鲨克星', '摸鱼第一名', '爱吃鱼的猫', '老船长', '浪里小白龙', '贝壳姑娘', '今天也要丰收'];
const FISH: [string, number][] = [
  ['黄金鲨鱼', 200],
  ['皇冠', 250],
  ['杰克章', 300],
];
const NOTICES = [
  '适度游戏益脑，沉迷游戏伤身，合理安排时间，享受健康生活。',
  '炮台倍率越高，能去的海域越深，船长加油！',
  '别忘了每天签到，贝壳和卡片都在等您。',
];

/** A line for the broadcast strip: somebody's big catch, now and then a notice. */
function invent(world: World): object {
  if (world.random() < 0.25) return { type: 1, loop: 1, interval: 1, content: { news: pick(world, NOTICES) } };
  const room = pick(world, ROOMS);
  const multi = pick(world, room.multiples);
  const [name, score] = pick(world, FISH);
  return {
    type: 2,
    loop: 1,
    interval: 1,
    content: {
      t: Math.floor(world.now() / 1000),
      u: { nick: pick(world, NAMES), multi, battery: 1 + Math.floor(world.random() * 12) },
      f: { rid: room.id, rname: room.name, score, name },
      g: { chip: multi * score },
    },
  };
}

/** A line in everybody's broadcast strip. */
export function broadcast(world: World, line: object): void {
  for (const userId of world.links.keys()) world.wire.push(userId, ID.MSGID_BROADCAST, line);
}

const next = held(() => ({ time: 0 }));

export const news: Feature = {
  name: 'Broadcast',
  /** Gives everybody some news every minute or so. */
  tick(world) {
    const due = next(world);
    due.time ||= world.now() + 15_000;
    if (world.now() < due.time) return;
    due.time = world.now() + 40_000 + Math.floor(world.random() * 40_000);
    broadcast(world, invent(world));
  },
  commands: {
    news: {
      does: 'Shows everybody a notice',
      args: { text: '大海今天风平浪静。' },
      run(world, { text }) {
        const notice = { type: 1, loop: 1, interval: 1, content: { news: text || '大海今天风平浪静。' } };
        broadcast(world, notice);
        return 'Shown.';
      },
    },
  },
};

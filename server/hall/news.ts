import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { ROOMS } from '../room/rooms.ts';
import type { World } from '../world.ts';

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
  const pick = <T>(list: readonly T[]): T => list[Math.floor(world.random() * list.length)];
  if (world.random() < 0.25) return { type: 1, loop: 1, interval: 1, content: { news: pick(NOTICES) } };
  const room = pick(ROOMS);
  const multi = pick(room.multiples);
  const [name, score] = pick(FISH);
  return {
    type: 2,
    loop: 1,
    interval: 1,
    content: {
      t: Math.floor(world.now() / 1000),
      u: { nick: pick(NAMES), multi, battery: 1 + Math.floor(world.random() * 12) },
      f: { rid: room.id, rname: room.name, score, name },
      g: { chip: multi * score },
    },
  };
}

/** Gives everybody some news every minute or so. */
export function spreadNews(world: World): void {
  if (world.now() < world.nextNews) return;
  world.nextNews = world.now() + 40_000 + Math.floor(world.random() * 40_000);
  const news = invent(world);
  for (const userId of world.links.keys()) world.wire.push(userId, ID.MSGID_BROADCAST, news);
}

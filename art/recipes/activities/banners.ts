// Pictures that the server names in its responses: banners and posters of activities, and the prizes of rankings.

import { btn, bubble, medal } from '../../draw/controls.ts';
import { bean, coin, shell } from '../../draw/currency.ts';
import { headline, type Mood, stage } from '../../draw/festive.ts';
import { lantern } from '../../draw/games/lanterns.ts';
import { icon } from '../../draw/icons.ts';
import { dumpling, heap, wheel } from '../../draw/props.ts';
import { RC } from '../../draw/recolour.ts';
import { animal } from '../../draw/stars/index.ts';
import { disc, place } from '../../draw/svg.ts';
import { text } from '../../draw/text.ts';
import { bun, cake } from '../../draw/treats.ts';
import { each, type Picture, pic, recipes } from '../../recipe.ts';
import props from '../props.ts';

/** `cast` draws the figures around 0,0, about 340 units wide. */
const banner = (mood: Mood, title: string, line: string, cast: () => string, x = 626) =>
  pic(858, 164, () => stage(858, 164, mood, [x, 84], place(cast(), x, 84) + headline(title, line, 30, 46, 54, mood)));
/** A banner for a ranking. Buttons cover its right end, so the figures stand further left. */
const board = (mood: Mood, title: string, line: string, cast: () => string) =>
  banner(mood, title, line, () => place(cast(), 0, -16, 0.8), 500);

/** A whole page with figures on the right and a button that says what a tap does. */
const poster = (
  mood: Mood,
  title: string,
  lines: string[],
  call: string,
  cast: () => string,
  face: 'yellow' | 'grey' = 'yellow',
) =>
  pic(858, 526, () =>
    stage(
      858,
      526,
      mood,
      [620, 280],
      place(cast(), 620, 290) +
        headline(title, lines[0], 44, 112, 86, mood) +
        lines
          .slice(1)
          .map((line, i) => icon('glowing-star', 62, 254 + i * 46, 28) + text(line, 86, 254 + i * 46, 'cap', { size: 24 }))
          .join('') +
        btn(48, 408, 230, 66, face) +
        text(call, 163, 438, 'btn', { a: 'c', size: 30, stroke: face === 'grey' ? '#5A6A80' : undefined }),
    ),
  );

/**
 * A heap of beans with its middle at x, y. It is built at its own size and `k` scales it as a
 * whole, so the beans grow with the heap.
 */
const hoard = (x: number, y: number, k: number) => place(heap(bean, 6), x, y, k);
/**
 * Shared by the trident and the rocket of the posters, so that both get the same gold. Other icons
 * in the table take only one of the two options: the trophy just `f`, one gem stone just `rc`.
 */
const gold = { rc: RC.gold, f: 'goldL' };
/**
 * Returns the function that a poster expects as `cast`, so nothing is drawn until the poster is.
 * Only the middle differs: animal 314 when open, a closed shell otherwise. Coordinates are
 * relative to the point 620, 290 of the poster, so the middle shell at 0, -10 lands on 620, 280,
 * the point that `poster` also passes to `stage`. The beans follow the shells and therefore lie in
 * front of them.
 */
const shells = (open: boolean) => () =>
  shell(-130, 70, 74) +
  shell(134, 70, 74) +
  (open ? animal(314, 0, -24, 236) : shell(0, -10, 110)) +
  hoard(0, 120, 1.5) +
  bubble(-150, -110, 24) +
  bubble(160, -140, 32);
/**
 * Both states of the shell poster use these lines, so their text stays the same. The first is the
 * line under the title, the others form the list with stars at y 254, 300 and 346. There is room
 * for one more at 392. Another would fall on 438, where the button, drawn later, covers it.
 */
const SHELL_LINES = ['每周一次，三个贝壳任你挑', '个个有奖，绝不落空', '最高可得2万游戏豆', '每周一重新开启'];

/**
 * Each key is used twice: to look up the prop's picture and as the last part of the served path,
 * so `b` becomes `served/activity/prize/b`. Renaming a key changes both.
 */
const PRIZES = ['b', 'o', 'st', 'whb', 'whs', 'whg', 'dc', 'lc'];
/** The picture of a prop, also when its recipe is only another name for one. */
const prize = (key: string): Picture => {
  // The cast allows a lookup with a key made at run time. A prop that does not exist gives
  // undefined and takes the same way as one that is only another name: on to the drawing below.
  const own = (props as Record<string, Picture | { kind: string }>)[`common/propVORN/prop_${key}_vorn`];
  // Hands out the prop's own recipe with its own width and height. The size of 136 × 104 applies
  // only to the drawings made below.
  if (own?.kind === 'picture') return own as Picture;
  // Keys other than these three give undefined, which selects the second branch of the next line.
  const metal = { whb: RC.bronze, whs: RC.grey, whg: RC.gold }[key];
  // `whs` gives a grey rocket, `b` a bean, and whatever is left a shell, so a new key without a
  // picture of its own shows a shell and raises no error. The centre 68, 52 is the middle of the
  // box.
  return pic(136, 104, () => (metal ? icon('rocket', 68, 52, 92, { rc: metal }) : (key === 'b' ? bean : shell)(68, 52, 43)));
};

/**
 * Figures in a `cast` are placed around 0,0, mostly one large in the middle and smaller ones
 * beside it, and later ones overlap earlier ones. In a banner, figures 340 wide reach from x 456
 * to 796. In a board they are scaled by 0.8 around x 500 and end at 636, which leaves 222 units
 * for the buttons. A medal at 104, 26 thus lands on 583.2, 88.8. Banners and posters draw only on
 * demand, but the prizes at the end are looked up while this module loads.
 */
export default recipes({
  'served/activity/hunt': banner(
    'lagoon',
    '每周挑战',
    '出海捕鱼做任务，每周都有新奖励',
    () =>
      animal(121, -128, 30, 78) +
      animal(211, 20, -6, 230, { rot: -14 }) +
      icon('treasure-chest', 128, 34, 88) +
      bubble(-96, -40, 14),
  ),
  'served/activity/rookie': banner(
    'jade',
    '新手试炼',
    '学会捕鱼本领，起航物资拿到手软',
    () => icon('bullseye', -116, 22, 88) + icon('graduation-cap', 0, -4, 140) + icon('snowflake', 116, 22, 84),
  ),
  'served/activity/feast': banner(
    'sunset',
    '美食盛宴',
    '捕鱼收集美食卡，凑齐一桌换好礼',
    () => animal(130, -122, 26, 92) + icon('pot-of-food', 0, 0, 148) + bun(120, 30, 42),
  ),
  'served/activity/dragonBoat': banner(
    'jade',
    '粽情端午',
    '鱼儿衔来香粽，收集粽子换好礼',
    () => animal(407, -36, -10, 250, { rot: -6 }) + dumpling(-150, 38, 34) + dumpling(122, 36, 38),
  ),
  'served/activity/winter': banner(
    'frost',
    '冬日暖礼',
    '收集苹果和圣诞袜，兑换冬日惊喜',
    () => icon('red-apple', -124, 32, 76) + icon('snowman', -6, -2, 150) + icon('wrapped-gift', 116, 28, 92),
  ),
  'served/activity/spring': banner(
    'festive',
    '新春集福',
    '集齐春联爆竹，欢欢喜喜过大年',
    () =>
      icon('red-envelope', -120, 16, 96, { rot: -12 }) + place(lantern('福'), 0, 10, 0.78) + icon('firecracker', 118, 20, 100),
  ),
  'served/activity/masters': board(
    'violet',
    '捕鱼达人榜',
    '捕鱼得积分，每周争夺达人宝座',
    () => medal(-104, 26, 34, 2) + icon('trophy', 0, 0, 140, { f: 'goldL' }) + medal(104, 26, 34, 3),
  ),
  'served/activity/knowledge': board(
    'teal',
    '知识海洋',
    '渔场猜灯谜，答对越多排名越高',
    () => icon('books', -100, 24, 84) + animal(142, 4, 0, 130, { rot: -25 }) + icon('light-bulb', 104, -10, 78, { rot: 16 }),
  ),
  'served/activity/blessed': board(
    'festive',
    '纳福榜',
    '纳福数字之和越大，瓜分奖池越多',
    () => icon('red-envelope', -100, 18, 86, { rot: -14 }) + hoard(0, 0, 1.45) + icon('red-envelope', 102, 18, 86, { rot: 14 }),
  ),
  'served/activity/coins': board(
    'sunset',
    '周年币榜',
    '积攒周年币，登上庆典荣耀榜',
    () => coin(-102, 26, 34) + icon('crown', 0, -4, 136) + coin(102, 26, 34),
  ),
  'served/activity/moon': board(
    'night',
    '中秋学堂',
    '捕鱼收获月饼，争当本期状元',
    () =>
      disc(0, -2, 70, '#FFF3B8') + icon('rabbit', -4, 10, 106) + icon('moon-cake', 110, 24, 82) + icon('moon-cake', -108, 28, 66),
  ),
  'served/activity/moonGifts': banner(
    'night',
    '中秋好礼',
    '捕鱼收获月饼，团圆好礼任你换',
    () =>
      icon('red-paper-lantern', -122, -12, 100) +
      disc(0, -2, 72, '#FFF3B8') +
      icon('moon-cake', 0, 2, 112) +
      icon('wrapped-gift', 116, 30, 86),
  ),
  'served/activity/mayDay': banner(
    'teal',
    '五一出海',
    '假期扬帆捕鱼，赢取五一勋章',
    () => icon('sports-medal', -120, 16, 96, { rot: -12 }) + icon('sailboat', 0, -2, 148) + animal(121, 122, 36, 84),
  ),
  'served/activity/blessing': banner(
    'festive',
    '周年纳福',
    '纳得吉祥数字，赢取额外游戏豆',
    () => icon('red-paper-lantern', -122, -12, 104) + cake(0, 0, 70) + icon('party-popper', 118, 18, 92),
  ),
  'served/activity/party': banner(
    'rose',
    '周年好礼',
    '积分赛赢周年币，庆典好礼任你换',
    () => icon('balloon', -118, -4, 100, { rot: -12 }) + icon('wrapped-gift', 0, 2, 140) + coin(104, 36, 32) + coin(134, 16, 28),
  ),
  'served/activity/wish': banner(
    'night',
    '周年许愿',
    '许下一个心愿，坚持捕鱼就能实现',
    () =>
      icon('glowing-star', -124, 20, 70) + icon('crystal-ball', 0, 2, 142, { f: 'iceL' }) + icon('crescent-moon', 114, 28, 78),
  ),
  'served/activity/duel': banner(
    'teal',
    '周年积分赛',
    '每日一对一比拼，瓜分周年币',
    () =>
      animal(216, -98, 6, 150, { rot: -10 }) +
      animal(215, 98, 6, 146, { left: true, rot: 10 }) +
      icon('high-voltage', 0, 0, 104, { f: 'goldL' }),
  ),
  'served/activity/mystery': banner(
    'violet',
    '神秘商店',
    '新年专属折扣，每次刷新都有惊喜',
    () => icon('wrapped-gift', -120, 28, 86) + icon('shopping-bags', 0, 0, 144) + icon('red-envelope', 116, 22, 88, { rot: 12 }),
  ),

  'served/activity/shellOpen': poster('rose', '周周乐', SHELL_LINES, '开启贝壳', shells(false)),
  'served/activity/shellDone': poster('rose', '周周乐', SHELL_LINES, '下周再来', shells(true), 'grey'),
  'served/activity/seaGod': poster(
    'night',
    '海神降临',
    ['海域神殿，全服共战海神', '击碎宝石，夺取三晶石', '伤害越高，奖励越丰厚', '每日伤害榜另有奖励'],
    '查看奖励',
    () =>
      icon('trident-emblem', 0, -20, 330, gold) +
      icon('gem-stone', -140, 90, 96, { rc: RC.hue(150), rot: -16 }) +
      icon('gem-stone', 142, 90, 96, { rot: 16 }) +
      icon('gem-stone', 0, 150, 104, { rc: RC.gold }),
  ),
  'served/activity/wheel': poster(
    'violet',
    '幸运大转盘',
    ['每天都有一次免费机会', '两种转盘，奖品丰厚', '幸运值越高，大奖越近'],
    '立即抽奖',
    () => wheel(0, -20, 160) + icon('wrapped-gift', -140, 130, 110) + icon('rocket', 146, 110, 130, gold) + hoard(0, 156, 1.2),
  ),
  'served/activity/realName': poster(
    'lagoon',
    '实名认证',
    ['一分钟认证，安心出海', '保障账号与财产安全', '信息仅用于身份核验', '未满18周岁无法进行游戏'],
    '立即认证',
    () => icon('identification-card', 10, -20, 300, { rot: -8 }) + icon('shield', 120, 100, 160),
  ),
  'served/activity/sail': poster(
    'lagoon',
    '扬帆起航',
    ['新船长，大海在等你', '攒贝壳，解锁更高炮台倍率', '累计登录七天，直升贵族2', '完成七日任务，赢永久炮台'],
    '立即出海',
    () => icon('sailboat', 20, -40, 300) + animal(213, -120, 120, 180, { rot: -24 }) + animal(121, 140, 150, 96, { left: true }),
  ),

  ...each(PRIZES, key => [`served/activity/prize/${key}`, prize(key)]),
});

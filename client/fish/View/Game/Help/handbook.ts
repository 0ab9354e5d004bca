import { GameConfig } from '../../../Config/GameConfig.ts';
import { FISH, FISH_FAMILIES, isPlainFish, KKDISPLAYFISH } from '../../../Core/AppDef.ts';

/** A title that opens the tip of its section, or up to five fish. */
export interface BookRow {
  tip?: string;
  callBack?: () => void;
  data?: KKDISPLAYFISH[];
}

const IN_A_ROW = 5;

interface Section {
  title: string;
  types: number[];
  /** Whether the fish are shown with their multiples, starting with the lowest. */
  scored?: boolean;
  /** Changes to the data from the fish table. */
  own?: (type: number) => KKDISPLAYFISH;
  /** Lines of text. If a line consists of several parts, every second part is highlighted. */
  tip: (string | string[])[];
}

export const SECTIONS: Section[] = [
  {
    title: '普通鱼',
    get types() {
      return Object.keys(GameConfig.fishConfig).map(Number).filter(isPlainFish);
    },
    scored: true,
    tip: [
      '捕获普通鱼获得奖励，炮台倍数越高奖励越高',
      ['例:', '10', '倍炮打小丑鱼，得', '10x3=30', '鱼币'],
      '盗·系列的鱼儿捕获时有几率掉落船舵道具',
    ],
  },
  {
    title: 'boss',
    types: [FISH.OCTOPUS_CAPTAIN, FISH.MERMAID, FISH.DRAGON, FISH.GALLEON],
    scored: true,
    tip: [
      '美人鱼：捕获可获得大量贝壳、锻造石，锻造升级可别错过',
      '杰克章：捕获期间时几率触发爆奖效果，掉落一定数量鱼币',
      '小青龙：捕获时几率触发飞龙在天，周围所有普通鱼被捕获',
      '海盗船：捕获时几率掉落船舵和藏宝图碎片',
    ],
  },
  { title: '世界boss', types: [FISH.SEA_GOD], tip: ['西方海神：攻击有几率获得三晶石、爆奖、转盘等奖励'] },
  {
    title: '特殊鱼',
    types: [
      FISH.TRIO,
      FISH.QUARTET,
      FISH.CROWN,
      FISH.BUBBLE,
      FISH.ICE,
      FISH.BOMB,
      FISH.KING,
      FISH.ELF,
      FISH.SHELL,
      FISH.LIGHTNING,
      FISH.WARHEAD_SHARK,
    ],
    tip: [
      '大三元：3条鱼的小集合，捕获任意一条即可获得3倍奖励',
      '大四喜：4条鱼的小集合，捕获任意一条即可获得4倍奖励',
      '皇    冠：捕获戴有皇冠的鱼会获得随机倍数奖励，最高20倍',
      '倍率气泡：带有倍率气泡的鱼会产生随机倍率奖励',
      '冰冻鱼：死亡时冰冻周围的鱼，冻结并造成伤害',
      '炸弹鱼：威力强大，捕获后有几率炸死一定范围内的鱼',
      '鱼王：捕获带有光圈的鱼王，自动捕获屏幕中的所有同种鱼',
      '闪电鱼：死亡时会导致全屏幕的部分鱼被电死',
      '弹头鲨：死亡时有几率掉落弹头道具',
      '贝壳鱼：捕获可以获得大量贝壳奖励 ',
      '盗宝精灵：捕获进入小游戏，丰厚奖励打中就是你的 ',
    ],
  },
  { title: '武器', types: [FISH.HARPOON], tip: ['捕获时可获得海神叉装备，使用可造成大量伤害'] },
  {
    title: '大黄金鱼',
    types: FISH_FAMILIES.golden,
    scored: true,
    tip: ['大黄金鱼:“深海探险”中捕获黄金鱼可参加奖池瓜分活动'],
  },
  {
    title: '小黄金鱼',
    types: FISH_FAMILIES.smallGolden,
    scored: true,
    tip: ['小黄金鱼:“深海探险”中捕获黄金鱼可参加奖池瓜分活动'],
  },
  {
    title: '黄金鱼王',
    types: FISH_FAMILIES.golden.slice(0, 6),
    own: type => ({
      name: `${GameConfig.getFishConfigByType(type).name}王`,
      icon: `/game/binggoVORN/fish_bingo_crown_${type}_vorn`,
      scale: 0.4,
    }),
    tip: ['黄金鱼王:“深海探险”中捕获黄金鱼王可参加奖池瓜分活动'],
  },
];

function fishOf({ types, scored, own }: Section): KKDISPLAYFISH[] {
  const fish = types.map(type => {
    const { name, score } = GameConfig.getFishConfigByType(type);
    const icon = GameConfig.getTaskFishIcon(type);
    return Object.assign(new KKDISPLAYFISH(), { icon, name }, scored && { score }, own?.(type));
  });
  return scored ? fish.sort((a, b) => (a.score ?? 0) - (b.score ?? 0)) : fish;
}

/** All sections, one after another. */
export const bookRows = (openTip: (section: number) => void): BookRow[] =>
  SECTIONS.flatMap((section, i) => {
    const fish = fishOf(section);
    const rows = Array.from({ length: Math.ceil(fish.length / IN_A_ROW) }, (_, row) => ({
      data: fish.slice(row * IN_A_ROW, (row + 1) * IN_A_ROW),
    }));
    return [{ tip: section.title, callBack: () => openTip(i + 1) }, ...rows];
  });

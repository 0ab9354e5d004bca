import type { KKFORGEINFO } from '../../Core/AppDef.ts';

export enum ENUM_FORGE_STYLE {
  mul = 1,
  power = 2,
}

const TOPS = { [ENUM_FORGE_STYLE.mul]: 10_000, [ENUM_FORGE_STYLE.power]: 3 } as Record<number, number>;

export const isAtTop = ({ cur_multiple, forgeType }: KKFORGEINFO): boolean => cur_multiple >= TOPS[forgeType];

/** The texts of the panel for a state. `lines` are shown below each other. */
interface ForgeTexts {
  next: string;
  need: string;
  lines: string[];
  /** The turret's experience, shown in the progress bar of the power. */
  experience?: string;
}

function ofMultiple(info: KKFORGEINFO): ForgeTexts {
  if (isAtTop(info)) return { next: '最大倍率', need: '最大等级', lines: ['成功率：100%', '已失败次数：0次'] };
  const { next_multiple, need_stone, success_rate, fail_times, max_times } = info;
  return {
    next: `最大倍率提升至${next_multiple}倍`,
    need: `/${need_stone}`,
    lines: [`成功率：${Math.floor(10_000 * success_rate) / 100}%`, `已失败次数：${fail_times}次`, `第${max_times}次必定成功`],
  };
}

function ofPower(info: KKFORGEINFO): ForgeTexts {
  const { next_multiple, need_stone, max_value, curr_value, rand_value } = info;
  const once = `单次增加经验:${rand_value[0]} ~ ${rand_value[1]}`;
  if (isAtTop(info)) return { next: '最大威力', need: '最大威力', experience: '最大威力', lines: [once] };
  return {
    next: `最大威力提升至${next_multiple}倍`,
    need: `/${need_stone}`,
    experience: `${curr_value}/${max_value}`,
    lines: [once, `升级还需经验值：${max_value - curr_value}`],
  };
}

export const textsOf = (info: KKFORGEINFO): ForgeTexts => (info.forgeType === ENUM_FORGE_STYLE.mul ? ofMultiple : ofPower)(info);

/** Response codes of refused attempts. */
export enum ForgeRefusal {
  noPlayer = 1,
  tooLow,
  atTheTop,
  tooFewStones,
  failed,
}

/** State of forging the multiple or the power. */
export interface ForgeState {
  cur_multiple: number;
  next_multiple: number;
  my_stone: number;
  need_stone: number;
  /** Only for the multiple: the chance of success, the number of failures, and the attempt that always succeeds. */
  success_rate?: number;
  fail_times?: number;
  max_times?: number;
  /** Only for the power: needed and current experience, and the minimum and maximum that an attempt adds. */
  max_value?: number;
  curr_value?: number;
  rand_value?: number[];
}

export interface ForgeInfo {
  cfg: ForgeState;
}

export interface Forged extends ForgeInfo {
  success: boolean;
}

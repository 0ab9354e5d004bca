/** Codes with which an attempt is refused. */
export enum ForgeRefusal {
  noPlayer = 1,
  tooLow,
  atTheTop,
  tooFewStones,
  failed,
}

/** Where the player stands with the multiple or the power. */
export interface ForgeState {
  cur_multiple: number;
  next_multiple: number;
  my_stone: number;
  need_stone: number;
  /** Of the multiple: the chance of an attempt, the failures so far, and the attempt that is sure. */
  success_rate?: number;
  fail_times?: number;
  max_times?: number;
  /** Of the power: experience needed, gathered, and the least and most that an attempt adds. */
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

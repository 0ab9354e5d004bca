/** Rows of the data files, as they stand in the files. */

export interface FishRow {
  name: string;
  type: number;
  /** Toughness: lock-on takes the toughest fish first. */
  health: number;
  speed: number;
  score: number;
  particle: number;
  /** Key of the coin-drop layout. */
  moneytype: number;
  bingo?: number;
  audio: string;
  /** Chance of the sound in percent. */
  audior: number;
  shake: number;
  dtype?: number;
  /** Art id. */
  res: number;
  spconfig?: [interval: number, chance: number, shown: number];
  sptexts?: [text: string, weight: number][];
}

/** A place on a fish, counted from the lower left corner of its box. */
export type Anchor = [x: number, y: number, scale: number];

export interface FishTypeRow {
  bubble?: Anchor;
  ring?: Anchor;
  sign?: Anchor;
  /** Collision circles. */
  box?: [x: number, y: number, radius: number][];
}

export interface TurretSkin {
  battery_id: number;
  battery_nick: string;
  battery_icon: string;
  battery_desc: string;
  bullet_speed: number;
  attached_bullet_speed: number;
  /** Places in the list of attributes. */
  battery_attr: number[];
}

export interface TurretAttribute {
  attr_type: number;
  attr_name: string;
  attr_param: number | [value: number, percent: number][];
  attr_once_consume: number;
  attr_icon: string;
  attr_desc: string;
}

/** A prop of the prop table, or as the server names it (`type`, `icon`). */
export interface PropInfo {
  key: string;
  name: string;
  des?: string;
  /** The server's word for `des`. */
  desc?: string;
  url?: string;
  product_type?: number;
  res?: string;
  propType?: string;
  day?: number;
  turretType?: number;
  icon_num?: number;
  level?: number | string;
  date?: number | string;
  type?: number;
  icon?: string;
  bMysterious?: boolean;
}

export interface HelpSection {
  title: string;
  content: { question: string; answer: string }[];
}

export interface Region {
  name: string;
  children?: Region[];
}

/** Pairs are the ends of a range; times are seconds. */
export interface WarheadPlan {
  weights: number;
  opts: [key: string, weight: number][];
  /** Seconds of aiming, and of the pause between two warheads. */
  waiting: number[];
  interval: number[];
  times: number[];
}

/** How robot players behave in some rooms. */
export interface RobotPlan {
  rooms: number[];
  actions: [name: string, weight: number][];
  SKILL1: Omit<WarheadPlan, 'waiting'>[];
  WARHEAD: WarheadPlan[];
  WATCH: { weights: number; waiting: number[] }[];
  MULTI: { weights: number; waiting: number[]; opts: [multiple: number, weight: number][] }[];
}

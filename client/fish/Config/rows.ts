/** Rows of the data files, in the format of the files. */

export interface FishRow {
  name: string;
  type: number;
  /** How hard the fish is to catch. The lock-on skill aims at the fish with the most health first. */
  health: number;
  speed: number;
  score: number;
  particle: number;
  /** Key of the layout for falling coins. */
  moneytype: number;
  bingo?: number;
  audio: string;
  /** Probability of the sound, in percent. */
  audior: number;
  shake: number;
  dtype?: number;
  /** Number of the picture. */
  res: number;
  spconfig?: [interval: number, chance: number, shown: number];
  sptexts?: [text: string, weight: number][];
}

/** A position on a fish, measured from the lower left corner of its box. */
export type Anchor = [x: number, y: number, scale: number];

export interface FishTypeRow {
  bubble?: Anchor;
  ring?: Anchor;
  sign?: Anchor;
  /** Circles for the collision detection. */
  box?: [x: number, y: number, radius: number][];
}

export interface TurretSkin {
  battery_id: number;
  battery_nick: string;
  battery_icon: string;
  battery_desc: string;
  bullet_speed: number;
  attached_bullet_speed: number;
  /** Indexes in the list of attributes. */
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

/** A prop from the table or from the server, which uses other names for some fields (`type`, `icon`). */
export interface PropInfo {
  key: string;
  name: string;
  des?: string;
  /** The server's name for `des`. */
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

/** Pairs are the limits of a range. Times are in seconds. */
export interface WarheadPlan {
  weights: number;
  opts: [key: string, weight: number][];
  /** Seconds of aiming, and seconds between two warheads. */
  waiting: number[];
  interval: number[];
  times: number[];
}

/** Behaviour of the robot players in some rooms. */
export interface RobotPlan {
  rooms: number[];
  actions: [name: string, weight: number][];
  SKILL1: Omit<WarheadPlan, 'waiting'>[];
  WARHEAD: WarheadPlan[];
  WATCH: { weights: number; waiting: number[] }[];
  MULTI: { weights: number; waiting: number[]; opts: [multiple: number, weight: number][] }[];
}

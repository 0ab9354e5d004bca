/** Where a player sits. */
export interface Seating {
  group_id: number;
  room_id: number;
  /** 2 is a team's room. */
  room_type?: number;
  table_id?: number;
  seat_no?: number;
  team_id?: number;
}

export interface RoomView {
  room_id: number;
  room_name: string;
  max_bring: number;
  multiply: number[];
  power: number[];
  /** Lowest and highest unlocked multiple, and beans, that may enter; -1 for no upper end. */
  condition: number[];
  asset: number[];
  /** 1 while the room is closed. */
  off: number;
}

export interface RoomList {
  /** The seat that the server still holds. */
  location?: Seating;
  views: RoomView[];
  /** Each step: multiple, its price in shells, the beans that come with it. */
  multiples: number[][];
}

export interface ChipsBrought {
  chip_final: number;
  bean_final: number;
}

/** What a stay has changed. */
export interface Settlement {
  change: Record<`${'chip' | 'conch' | 'score' | 'gold' | 'excard' | 'stone' | 'wstone'}_inc`, number>;
}

export interface Unlocked {
  multiple: number;
  conch_final: number;
}

export interface TableUser {
  user_id: number;
  /** The number that others see. */
  tamsuid: number;
  nick: string;
  gender: number;
  avatar: string;
  avatarurl: string;
  exp: number;
  /** Turret skin, and the forged power. */
  battery: number;
  power: number;
  coin: number;
  bean: number;
  chip: number;
  conch: number;
  score: number;
  gold: number;
}

export interface TableRow {
  user_id: number;
  /** 3 is a robot; `owner` is the player whose client drives it. */
  identity: number;
  owner: number;
  state: number;
  seat_no: number;
}

/** Its `type`, an ENUM_TABLE_EVENT, tells which of the other members count. */
export interface TableEvent {
  type: number;
  user_id?: number;
  seat_no?: number;
  user_info?: TableUser;
  table_info?: { info: TableRow[] };
  /** ENUM_KICK_RESON. */
  reason?: number;
}
export interface TableEvents {
  event: TableEvent[];
}

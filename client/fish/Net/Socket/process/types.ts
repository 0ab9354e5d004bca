/** A player's seat. */
export interface Seating {
  group_id: number;
  room_id: number;
  /** 2 for a team room. */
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
  /** Players need an unlocked multiple and an amount of beans in these ranges. −1 means that there is no upper limit. */
  condition: number[];
  asset: number[];
  /** 1 if the room is closed. */
  off: number;
}

export interface RoomList {
  /** A seat that the server still reserves for the player. */
  location?: Seating;
  views: RoomView[];
  /** Each entry contains a multiple, its price in shells, and the beans that the player gets for it. */
  multiples: number[][];
}

export interface ChipsBrought {
  chip_final: number;
  bean_final: number;
}

/** What the player has won and lost in a room. */
export interface Settlement {
  change: Record<`${'chip' | 'conch' | 'score' | 'gold' | 'excard' | 'stone' | 'wstone'}_inc`, number>;
}

export interface Unlocked {
  multiple: number;
  conch_final: number;
}

export interface TableUser {
  user_id: number;
  /** The user number that other players see. */
  tamsuid: number;
  nick: string;
  gender: number;
  avatar: string;
  avatarurl: string;
  exp: number;
  /** Turret skin and power. */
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
  /** 3 for a robot. `owner` is the player whose client controls it. */
  identity: number;
  owner: number;
  state: number;
  seat_no: number;
}

/** An event at the table. Its `type`, an ENUM_TABLE_EVENT, determines which other fields are used. */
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

export interface TeamRoom {
  room_id: number;
  room_name: string;
  max_bring: number;
  multiply: number[];
  /** The unlocked multiples that may enter; -1 for no upper end. */
  condition: [number, number];
  /** Seconds that a team lasts. */
  duration: number;
  power: number[];
  off: number;
  recommend: { money_min: number; money_max: number };
}
export interface TeamRooms {
  views: TeamRoom[];
}

export interface TeamDetail {
  game_begin: boolean;
  min_player: number;
  team_id: number;
  /** Seconds left. */
  time: number;
  /** `c`: chips won or lost. */
  members: { u: number; c: number }[];
}

export enum TeamRefusal {
  noProps = 10,
  noNumber,
  badNumber,
  unknown,
  full,
  over,
  multipleLow,
  multipleHigh,
  version,
  closing,
  error,
  poor = 25,
  rich,
  closed,
}

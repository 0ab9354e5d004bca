export interface TeamRoom {
  room_id: number;
  room_name: string;
  max_bring: number;
  multiply: number[];
  /** Lowest and highest unlocked multiple for entering. −1 means that there is no upper limit. */
  condition: [number, number];
  /** Duration of a team game in seconds. */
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
  /** Remaining seconds. */
  time: number;
  /** `c` is the number of chips that the player has won or lost. */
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

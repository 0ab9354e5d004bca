/** Something the player has won at a luck draw, by angling or as a treasure. */
export interface WinRecord {
  /** The board of a luck draw, or the grade of a treasure. */
  category?: number;
  /** The kind of draw, in words. */
  type?: string;
  /** The rod, in words. */
  desc?: string;
  award?: Record<string, number>;
  /** Milliseconds since 1970. */
  time: number;
}

export interface RecordsAnswer {
  lists: WinRecord[];
}

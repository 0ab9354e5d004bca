/** An award from a luck draw, from angling or from a treasure. */
export interface WinRecord {
  /** The board of a luck draw, or the tier of a treasure. */
  category?: number;
  /** Type of the draw, as text. */
  type?: string;
  /** Name of the rod. */
  desc?: string;
  award?: Record<string, number>;
  /** Milliseconds since 1970. */
  time: number;
}

export interface RecordsAnswer {
  lists: WinRecord[];
}

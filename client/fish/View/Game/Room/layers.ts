import type { Component, Node, Point } from '#engine';
import type { ActionLayer } from '../ActionLayer.ts';
import type { RoleLayer } from '../RoleLayer.ts';

/** The layers that are used by other layers of the room. Seats are always the real ones at the table. */
export interface RoomDelegate {
  readonly seats: RoleLayer;
  readonly effects: ActionLayer;
}

/** The data of a large win. */
export interface Bingo {
  fType: number;
  /** Position of the fish in the field. */
  fPos: Point;
  /** The winner's seat. */
  player: number;
  userId: number;
  bingo: number;
  health: number;
  score: number;
  fishName: string;
  mul: number;
  /** The amount to show. */
  co: number;
  isCrown: boolean;
  isKing: boolean;
}

export interface WarheadBingo {
  player: number;
  userId: number;
  co: number;
  award: number;
}

/** Adds a pop-up at a seat, above the drawers and wins in the same area. */
export const overRoom = (seats: Node | null, popUp: Node): void => void seats?.parent?.add(popUp);

/** The main component of a prefab. It is used where importing the class would load its code too early. */
export const viewOf = <T extends Component>(node: Node): T => node.components[0] as T;

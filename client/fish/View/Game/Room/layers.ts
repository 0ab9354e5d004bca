import type { Component, Node, Point } from '#engine';
import type { ActionLayer } from '../ActionLayer.ts';
import type { RoleLayer } from '../RoleLayer.ts';

/** The layers whose operations the other layers of the room call. A seat is always the real one at the table. */
export interface RoomDelegate {
  readonly seats: RoleLayer;
  readonly effects: ActionLayer;
}

/** A big win as its panel shows it. */
export interface Bingo {
  fType: number;
  /** Place of the fish in the field. */
  fPos: Point;
  /** The winner's seat. */
  player: number;
  userId: number;
  bingo: number;
  health: number;
  score: number;
  fishName: string;
  mul: number;
  /** Amount shown. */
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

/** Lays a seat's pop-up over the drawers and the wins that share its place. */
export const overRoom = (seats: Node | null, popUp: Node): void => void seats?.parent?.add(popUp);

/** The component that a prefab was made for, where its class shall come only with that prefab. */
export const viewOf = <T extends Component>(node: Node): T => node.components[0] as T;

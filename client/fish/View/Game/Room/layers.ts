import type { Component, Node, Point } from '#engine';
import type { SKILL_ID } from '../../../Core/AppDef.ts';
import type { ActionLayer } from '../ActionLayer.ts';
import type { RoleLayer } from '../RoleLayer.ts';

/** What the layers of the room offer each other through its root. A seat is always the real one at the table. */

export type Seats = RoleLayer;
export type Effects = ActionLayer;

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

/** What the play field asks of the rest of the room. */
export type FieldDelegate = Pick<
  Seats,
  | 'getTurretPos'
  | 'getTurretRotation'
  | 'turretFire'
  | 'rotateMyTurret'
  | 'getTurretShadowCount'
  | 'getTurretOtherCount'
  | 'setTurretShadowVisible'
  | 'setTurretOtherVisible'
  | 'rotateMyArms'
  | 'fireArms'
  | 'getArmsState'
  | 'playSkillAction'
> &
  Pick<
    Effects,
    | 'createMoney'
    | 'createProps'
    | 'noviceGiftAction'
    | 'fishBinggo'
    | 'fishWarheadBinggo'
    | 'showFoCardComeing'
    | 'showFishSeckillEffect'
    | 'showFishParticle'
    | 'playSkillState'
    | 'playSummonAction'
  > & {
    removeSkillAction(seat: number, skill: SKILL_ID): void;
    /** Sends a trail of light from the hand of the world boss to the fish that he calls. */
    playBossSummonAction(to: Point): void;
  };

/** What the effects ask of the seats. */
export type EffectsDelegate = Pick<Seats, 'getTurretPos' | 'getHeadWordPos'>;

/** Lays a seat's pop-up over the drawers and the wins that share its place. */
export const overRoom = (seats: Node | null, popUp: Node): void => void seats?.parent?.add(popUp);

/** The component that a prefab was made for, where its class shall come only with that prefab. */
export const viewOf = <T extends Component>(node: Node): T => node.components[0] as T;

import { instantiate, type Node, type Point, type Prefab } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { PREFAB } from '../../Core/AppRes.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { viewOf } from '../Game/Room/layers.ts';
import type { UnForceGuide } from './UnForceGuide.ts';

/** A step of an optional guide. `name` is the name of the hand's node. */
export interface GuideStep {
  id: ENUM_NEW_PLAYER_GUIDE_ID;
  /** The stage that is completed when the player uses the control. The hand is shown when all previous stages are completed. */
  stage: number;
  name: string;
  /** Rotation of the hand. By default it points down. */
  angle?: number;
}

export const isDue = ({ id, stage }: GuideStep): boolean => NewPlayerGuideModel.getGuideById(id)?.dostage === stage - 1;

/** Shows the hand of a guide on `parent`, unless another hand is visible. */
export function layHand(prefab: Prefab, { id, name }: Omit<GuideStep, 'stage'>, parent: Node, at?: Point): Node | null {
  if (!parent.valid || NewPlayerGuideModel.curRunUnForceGuideId !== ENUM_NEW_PLAYER_GUIDE_ID.unKnow) return null;
  const hand = instantiate(prefab);
  hand.name = name;
  if (at) hand.setPosition(at.x, at.y);
  parent.add(hand);
  viewOf<UnForceGuide>(hand).refreshView(NewPlayerGuideModel.getGuideById(id));
  return hand;
}

/** Angle for a hand that points at a tab in the left column from the side, so that it doesn't cover the other tabs. */
export const FROM_THE_SEA = -90;
/** Angle for a hand that points at a control from below, so that it doesn't cover the controls above it. */
export const FROM_BELOW = 180;

/** Loads a hand that points at `parent`, or at a control in it. It is only shown if the step is still the current one. */
export function showHand(step: GuideStep, parent: Node, control?: Node): void {
  CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
    const hand = isDue(step) && layHand(prefab, step, parent, control);
    if (hand) hand.angle = step.angle ?? 0;
  });
}

/**
 * Completes a step when the player has used the control, if its hand was visible. The hand is removed immediately, so that this
 * happens only once.
 */
export function endStep({ id, stage, name }: GuideStep, parent: Node): void {
  const hand = parent.child(name);
  if (!hand) return;
  hand.destroy();
  dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage });
}

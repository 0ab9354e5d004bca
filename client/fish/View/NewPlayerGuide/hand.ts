import { instantiate, type Node, type Point, type Prefab } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { PREFAB } from '../../Core/AppRes.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { viewOf } from '../Game/Room/layers.ts';
import type { UnForceGuide } from './UnForceGuide.ts';

/** One step of an unforced guide: the hand of that name on a control. */
export interface GuideStep {
  id: ENUM_NEW_PLAYER_GUIDE_ID;
  /** Reported when the control is used; the hand shows while the stages before it are done. */
  stage: number;
  name: string;
  /** Turns the hand, which else comes from above. */
  angle?: number;
}

export const isDue = ({ id, stage }: GuideStep): boolean => NewPlayerGuideModel.getGuideById(id)?.dostage === stage - 1;

/** Lays a guide's hand on `parent`, unless another one is on the screen. */
export function layHand(prefab: Prefab, { id, name }: Omit<GuideStep, 'stage'>, parent: Node, at?: Point): Node | null {
  if (!parent.valid || NewPlayerGuideModel.curRunUnForceGuideId !== ENUM_NEW_PLAYER_GUIDE_ID.unKnow) return null;
  const hand = instantiate(prefab);
  hand.name = name;
  if (at) hand.setPosition(at.x, at.y);
  parent.add(hand);
  viewOf<UnForceGuide>(hand).refreshView(NewPlayerGuideModel.getGuideById(id));
  return hand;
}

/** Points at a tab of the left column from the sea: what stands above and below it stays free. */
export const FROM_THE_SEA = -90;
/** Points at a control with others above it. */
export const FROM_BELOW = 180;

/** Points at `parent`, or at a control in it, if the step is still due when the hand has come. */
export function showHand(step: GuideStep, parent: Node, control?: Node): void {
  CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
    const hand = isDue(step) && layHand(prefab, step, parent, control);
    if (hand) hand.angle = step.angle ?? 0;
  });
}

/** The control was used: with its hand there, the step is done. The hand goes at once, so that it counts only once. */
export function endStep({ id, stage, name }: GuideStep, parent: Node): void {
  const hand = parent.child(name);
  if (!hand) return;
  hand.destroy();
  dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage });
}

import type { Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { NewPlayerGuideModel as Guides } from '../../../Models/NewPlayerGuideModel.ts';
import { FROM_BELOW, type GuideStep, isDue, showHand } from '../../NewPlayerGuide/hand.ts';

/** The guide that leads a newcomer through the first catch: take the free rod, cast it, collect. */

const { fishing: id, unKnow } = ENUM_NEW_PLAYER_GUIDE_ID;
export const WELFARE: GuideStep = { id, stage: 1, name: 'unForceGuide', angle: FROM_BELOW };
export const CAST: GuideStep = { id, stage: 2, name: 'unForceGuide1' };
export const COLLECT: GuideStep = { id, stage: 3, name: 'unForceGuide2' };
const STEPS = [WELFARE, CAST, COLLECT];

/** Reports a step when it is its turn: the use of any site counts, with or without the hand on it. */
export function endStage(step: GuideStep): void {
  if (isDue(step)) dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage: step.stage });
}

export const anglingGuide = {
  begin: (): void => Guides.addNeedUnForceGuide(id, true),
  /** Called when the sites have changed: the hand may have a place now. */
  check: (): void => Guides.showUnForceGuide(id),
  /** `targetOf` names the control of a step, if there is one just now. */
  point(asked: ENUM_NEW_PLAYER_GUIDE_ID, targetOf: (step: GuideStep) => Node | undefined): void {
    const step = asked === id ? STEPS.find(isDue) : undefined;
    const target = step && targetOf(step);
    if (target) showHand(step, target);
  },
  end(): void {
    if (Guides.curRunUnForceGuideId === id) Guides.curRunUnForceGuideId = unKnow;
    Guides.removeNeedUnForceGuideById(id);
    Guides.updateUnForceGuideView();
  },
};

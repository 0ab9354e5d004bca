import type { Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { NewPlayerGuideModel as Guides } from '../../../Models/NewPlayerGuideModel.ts';
import { FROM_BELOW, type GuideStep, isDue, showHand } from '../../NewPlayerGuide/hand.ts';

/** The guide to a new player's first catch: take the free rod, cast it, collect the fish. */

const { fishing: id, unKnow } = ENUM_NEW_PLAYER_GUIDE_ID;
export const WELFARE: GuideStep = { id, stage: 1, name: 'unForceGuide', angle: FROM_BELOW };
export const CAST: GuideStep = { id, stage: 2, name: 'unForceGuide1' };
export const COLLECT: GuideStep = { id, stage: 3, name: 'unForceGuide2' };
const STEPS = [WELFARE, CAST, COLLECT];

/** Completes a step if it is the current one. The player can use any site, even if the hand points at another one. */
export function endStage(step: GuideStep): void {
  if (isDue(step)) dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage: step.stage });
}

export const anglingGuide = {
  begin: (): void => Guides.addNeedUnForceGuide(id, true),
  /** Called when the sites have changed, because the guide may be able to show its hand now. */
  check: (): void => Guides.showUnForceGuide(id),
  /** `targetOf` returns the control of a step, if it is visible. */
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

import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../Core/AppDef.ts';
import { FROM_THE_SEA } from '../NewPlayerGuide/hand.ts';

const { warhead, warheadSyn } = ENUM_NEW_PLAYER_GUIDE_ID;

/** Steps of two guides: one leads to the drawer, and the other one explains how to make a warhead from energy and use it. */
export const STEPS = {
  use: { id: warhead, stage: 1, name: 'unForceGuideWarhead', angle: FROM_THE_SEA },
  drawer: { id: warheadSyn, stage: 1, name: 'unForceGuideWarheadSyn', angle: FROM_THE_SEA },
  energy: { id: warheadSyn, stage: 2, name: 'unForceGuideWarheadSyn1' },
  choose: { id: warheadSyn, stage: 3, name: 'unForceGuideWarheadSyn' },
  make: { id: warheadSyn, stage: 4, name: 'unForceGuideWarheadSyn' },
  takeUp: { id: warheadSyn, stage: 5, name: 'unForceGuideWarheadSyn4' },
};

/** Open dialogs that can contain a step of a guide. */
export const guidedDialogs = new Set<object>();

import { instantiate, isValid, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { PREFAB } from '../../../Core/AppRes.ts';
import { NewPlayerGuideModel as Guides } from '../../../Models/NewPlayerGuideModel.ts';
import { UnForceGuide } from '../../NewPlayerGuide/UnForceGuide.ts';

const { fishing, unKnow } = ENUM_NEW_PLAYER_GUIDE_ID;
/** The guide's stages: take the free rod, cast it, collect the catch. */
export const [WELFARE, CAST, COLLECT] = [1, 2, 3];
const HANDS = ['unForceGuide', 'unForceGuide1', 'unForceGuide2'];

/** Counts only when it is that stage's turn. */
export function endStage(stage: number): void {
  if (Guides.getGuideById(fishing)?.dostage === stage - 1)
    dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: fishing, stage });
}

/** The hand that leads a newcomer through the first catch. */
export class AnglingGuide {
  private hand: Node | null = null;

  /** `targetOf` names the control of a stage, if there is one just now. */
  constructor(private targetOf: (stage: number) => Node | undefined) {}

  begin(): void {
    Guides.addNeedUnForceGuide(fishing, true);
  }
  /** The sites have changed. */
  check(): void {
    Guides.showUnForceGuide(fishing);
  }
  end(): void {
    if (Guides.curRunUnForceGuideId === fishing) Guides.curRunUnForceGuideId = unKnow;
    Guides.removeNeedUnForceGuideById(fishing);
    Guides.updateUnForceGuideView();
  }

  onUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    if (id !== fishing) return;
    CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
      const guide = Guides.getGuideById(fishing);
      const target = guide && this.targetOf(guide.dostage + 1);
      if (!target || !isValid(target) || isValid(this.hand) || Guides.curRunUnForceGuideId !== unKnow) return;
      const hand = instantiate(prefab);
      this.hand = hand;
      hand.name = HANDS[guide.dostage];
      target.add(hand, 10);
      hand.get(UnForceGuide)?.refreshView(guide);
    });
  }
}

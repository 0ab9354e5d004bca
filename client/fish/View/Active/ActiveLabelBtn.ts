import { Component } from '#engine';
import type { LabelButton } from '../../Common/Controls/LabelButton.ts';
import { type ACTIVEPAGE, STYPE_TAG, STYPE_TAG_RES } from '../../Core/AppDef.ts';
import { waits } from '../../Models/Hall/activities.ts';

const TAGS: Partial<Record<STYPE_TAG, STYPE_TAG_RES>> = {
  [STYPE_TAG.kPOPULAR]: STYPE_TAG_RES.POPULAR,
  [STYPE_TAG.kDISCOUNT]: STYPE_TAG_RES.DISCOUNT,
  [STYPE_TAG.kONENEW]: STYPE_TAG_RES.ONENEW,
  [STYPE_TAG.kLIMIT_TIME]: STYPE_TAG_RES.LIMIT_TIME,
  [STYPE_TAG.kPURCHASE]: STYPE_TAG_RES.PURCHASE,
  [STYPE_TAG.kHOT]: STYPE_TAG_RES.HOT,
  [STYPE_TAG.kOVER]: STYPE_TAG_RES.OVER,
  [STYPE_TAG.kNEW_PEOPLE]: STYPE_TAG_RES.NEW_PEOPLE,
};

/** The title of an activity in the list on the left. */
export class ActiveLabelBtn extends Component {
  button!: LabelButton;

  show(entry: ACTIVEPAGE, chosen: boolean, tapped: () => void): void {
    const { button } = this;
    button.setString(entry.title);
    button.setRedRotVisible(waits(entry));
    button.setEnable(!chosen);
    button.setCallback(tapped);
    const tag = TAGS[entry.tag];
    button.tagIcon.node.active = !!tag;
    if (tag) button.tagIcon.frame = String(tag);
  }
}

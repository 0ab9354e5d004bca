/*
 * Lists what each rod can catch and how likely that is. `refresh` stores the odds of all rods and
 * opens the first tab; from then on, `onClick` redraws everything from the stored odds. Each
 * redraw fills three summary labels through `sharesOf` and builds one list item per possible
 * catch.
 */
import { Component, type Label, type Node, type ScrollView, type Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { type LabelButton, pressTab } from '../../../Common/Controls/LabelButton.ts';
import { propName, showProp, termOf } from '../../../Common/propLooks.ts';
import { make, type Template } from '../../../Common/template.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { AnglingOdds, RodOdds } from '../../../Net/Web/fortune/types.ts';
import { Quality } from '../../../Net/Web/types.ts';
import { RODS } from './rods.ts';

/** Probability of catches with only normal, with rare and with the best things. The whole percentages add up to 100. */
export function sharesOf([p0, p1]: RodOdds['pro']): number[] {
  // Rounds to the nearest whole percentage, with halves going up: [0.7, 0.25] gives 70 and 25,
  // which leaves 5 for the best things.
  const percent = (p: number): number => Math.floor(100 * (p + 0.005));
  const normal = percent(p0);
  // Two halves can both round up: 0.875 and 0.125 become 88 and 13. The cap lowers 13 to 12, so
  // the remainder below cannot be negative.
  const rare = Math.min(percent(p1), 100 - normal);
  return [normal, rare, 100 - normal - rare];
}

/** A thing that can be caught with a rod. */
export class FortuneFishingAwardListItem extends Component {
  icon!: Sprite;
  desp!: Label;
  rareImg!: Node;
  bestImg!: Node;
  rateTxt!: Label;

  refresh({ k, n0, n1, q, r }: RodOdds['al'][number]): void {
    showProp(this.icon, { key: k });
    // A term from the configuration wins. Without one, equal bounds show a single number such as
    // 5, and different ones a range such as 5~10.
    this.desp.text = termOf(GameConfig.getPropInfoByKey(k)) || (n0 === n1 ? `${n0}` : `${n0}~${n1}`);
    this.rareImg.active = q === Quality.rare;
    this.bestImg.active = q === Quality.best;
    this.rateTxt.text = `${propName(k)}:${(100 * r).toFixed(2)}%`;
  }
}

/** The published probabilities for each rod. */
export class FortuneFishingAwardListView extends BaseDialog {
  tabs: LabelButton[] = [];
  awardScrollView!: ScrollView;
  awardItem!: Template;
  norPro!: Label;
  rarePro!: Label;
  bestPro!: Label;
  private awardList: Partial<AnglingOdds> = {};

  refresh(odds: Partial<AnglingOdds>): void {
    this.awardList = odds;
    this.onClick(0);
  }

  onClick(rod: number): void {
    pressTab(this.tabs, rod);
    // A rod without odds shows 100%, 0% and 0% above an empty list.
    const { pro, al }: RodOdds = this.awardList[RODS[rod]] ?? { pro: [1, 0], al: [] };
    const [normal, rare, best] = sharesOf(pro);
    this.norPro.text = `仅有普通类:${normal}%`;
    this.rarePro.text = `包含稀有类:${rare}%`;
    this.bestPro.text = `包含极品类:${best}%`;
    const view = this.awardScrollView;
    // Items of the previous rod must go first, or the lists would pile up.
    view.content.destroyChildren();
    for (const thing of al) {
      const item = make(this.awardItem);
      view.content.add(item);
      item.get(FortuneFishingAwardListItem)?.refresh(thing);
    }
    view.stop();
    view.scrollTo('start');
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_FISHING_AWARDLIST);
  }
}

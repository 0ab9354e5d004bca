/*
 * Draws one line of the prize list: a crown or a text for the ranks, and an icon with a count for
 * each prop in the award.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { showProp } from '../../Common/propLooks.ts';
import { make, type Template } from '../../Common/template.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { RankPrize } from '../../Net/Web/rank/types.ts';

/** A range of ranks with its prize. */
export class RankAwardDlgItem extends Component {
  crowns: Node[] = [];
  range!: Label;
  awards!: Node;
  awardItem!: Template;

  updateView({ rank: [first, last], award }: RankPrize): void {
    // A crown stands for a single rank: [2, 2] lights the second one, while [1, 3] lights none.
    for (const [i, crown] of this.crowns.entries()) crown.active = first === last && first === i + 1;
    // With three crowns, [4, 10] gives "4~10名", [5, 5] gives "5名", and [2, 2] gives no text
    // because its crown says it.
    if (first !== last) this.range.text = `${first}~${last}名`;
    else this.range.text = first > this.crowns.length ? `${first}名` : '';
    // Removes the props of the previous entry, which would otherwise pile up when the row is
    // filled again. Keys that aren't props are skipped.
    this.awards.destroyChildren();
    for (const [key, amount] of Object.entries(award ?? {}))
      if (GameConfig.isPropByKey(key)) this.awards.add(make(this.awardItem)).get(RankAwardItem)!.updateView(key, amount);
  }
}

export class RankAwardItem extends Component {
  icon!: Sprite;
  count!: Label;

  updateView(key: string, amount: number): void {
    showProp(this.icon, { key });
    this.count.text = `x${amount}`;
  }
}

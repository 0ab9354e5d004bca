import { Component } from '#engine';
import { KKAWARD } from '../../Core/AppDef.ts';
import { CommonAwardItem } from './CommonAwardItem.ts';

const EVERY = 0.2;

/** The cell of a prize. The draw decides whether its frame is golden or blue, not the prop. */
export abstract class RevealedItem<Prize> extends CommonAwardItem {
  abstract createIcon(prize: Prize): void;

  protected reveal(key: string, value: number, precious: boolean): void {
    this.refresh(Object.assign(new KKAWARD(), { key, value, bShowArm: true, bShowName: true }), undefined, precious ? 2 : 1);
  }
}

/** Shows the prizes of a draw, one after another. */
export class AwardReveal<Prize> extends Component {
  awardItem!: () => RevealedItem<Prize>;
  private waiting: Prize[] = [];

  get complete(): boolean {
    return !this.waiting.length;
  }

  /** Starts to show the prizes. Use a smaller `scale` for many prizes. */
  begin(prizes: Prize[], scale: number): void {
    this.node.scale = scale;
    this.waiting = [...prizes];
    this.addNext();
    this.schedule(this.addNext, EVERY);
  }

  finish(): void {
    while (!this.complete) this.addNext();
  }

  private addNext(): void {
    const prize = this.waiting.shift();
    if (!prize) return this.unschedule(this.addNext);
    const cell = this.awardItem();
    this.node.add(cell.node);
    cell.createIcon(prize);
  }
}

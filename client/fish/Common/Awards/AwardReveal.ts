import { Component } from '#engine';
import { KKAWARD } from '../../Core/AppDef.ts';
import { CommonAwardItem } from './CommonAwardItem.ts';

const EVERY = 0.2;

/** The cell of a prize. Its frame is golden or blue by what the draw says, not by the prop. */
export abstract class RevealedItem<Prize> extends CommonAwardItem {
  abstract createIcon(prize: Prize): void;

  protected reveal(key: string, value: number, precious: boolean): void {
    this.refresh(Object.assign(new KKAWARD(), { key, value, bShowArm: true, bShowName: true }), undefined, precious ? 2 : 1);
  }
}

/** Lays the prizes of a draw into its node, one after another. */
export class AwardReveal<Prize> extends Component {
  awardItem!: () => RevealedItem<Prize>;
  private waiting: Prize[] = [];

  get complete(): boolean {
    return !this.waiting.length;
  }

  /** Many prizes are shown smaller. */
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

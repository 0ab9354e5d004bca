import { Component } from '#engine';
import { KKAWARD } from '../../Core/AppDef.ts';
import { make, type Template } from '../template.ts';
import { CommonAwardItem } from './CommonAwardItem.ts';

export interface Revealed {
  key: string;
  value: number;
  /** It gets the golden frame. */
  precious: boolean;
}

const EVERY = 0.2;

/** Lays the prizes of a draw into its node, one after another. */
export class AwardReveal extends Component {
  cell: Template | null = null;
  private waiting: Revealed[] = [];

  get complete(): boolean {
    return !this.waiting.length;
  }

  /** Many prizes are shown smaller. */
  begin(prizes: Revealed[], scale: number): void {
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
    if (!prize || !this.cell) return this.unschedule(this.addNext);
    const cell = make(this.cell);
    this.node.add(cell);
    const award = Object.assign(new KKAWARD(), { key: prize.key, value: prize.value, bShowArm: true, bShowName: true });
    cell.get(CommonAwardItem)?.refresh(award, undefined, prize.precious ? 2 : 1);
  }
}

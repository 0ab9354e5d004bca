/*
 * Draws an amount against a target as a bar and two numbers. Each setter stores its number and
 * redraws everything, so they can be called in either order, and parts that are null are skipped.
 */
import { type ProgressBar as Bar, Component, type Label, type Node } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';

/**
 * The sign is split off first, so the formatter gets the absolute amount: -20000 becomes '-' plus
 * the text for 20000.
 */
const folded = (amount: number): string => (amount < 0 ? '-' : '') + MoneyUtil.getCalculateMoney(Math.abs(amount));

/** Progress towards a target, with both numbers. Both can be negative, for tasks that count a loss. */
export class ProgressBar extends Component {
  progressBar: Bar | null = null;
  /** The filled part. */
  barPre: Node | null = null;
  /** The slash between the numbers. */
  xieGang: Label | null = null;
  lbMin: Label | null = null;
  lbMax: Label | null = null;
  private value = 0;
  private target = 1;

  setMinNum(value: number): void {
    this.value = value;
    this.redraw();
  }
  setMaxNum(target: number): void {
    this.target = target;
    this.redraw();
  }
  showLabel(): void {
    this.setLabels(true);
  }
  hideLabel(): void {
    this.setLabels(false);
  }
  showProcess(): void {
    if (this.barPre) this.barPre.active = true;
  }
  hideProcess(): void {
    if (this.barPre) this.barPre.active = false;
  }

  private setLabels(shown: boolean): void {
    for (const label of [this.xieGang, this.lbMin, this.lbMax]) if (label) label.node.active = shown;
  }
  private redraw(): void {
    const { value, target } = this;
    if (this.lbMin) this.lbMin.text = folded(value);
    if (this.lbMax) this.lbMax.text = folded(target);
    // The product is positive only if both numbers have the same sign: -30 of -120 gives 0.25.
    // Opposite signs or a zero target give 0, which also avoids dividing by zero.
    if (this.progressBar) this.progressBar.progress = value * target > 0 ? value / target : 0;
  }
}

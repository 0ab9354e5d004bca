import {
  type Armature,
  Component,
  call,
  curve,
  type Digits,
  ease,
  fadeOut,
  moveTo,
  type Node,
  type Point,
  parallel,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';

const DIGITS = 'game/numVORN/fish_score';
/** An amount in the large digits of the celebrations. */
export function wonDigits(text: string | number): Digits {
  const row = CommonUtil.getImageLabel(DIGITS, text, 'fish_score{0}', 3);
  row.grouped = true;
  return row;
}

/** What a plate is wider than its amount, in parts of the digits' height. */
const MARGIN = 0.9;
/** An amount that has rolled to its end swells by this. */
const SWOLLEN = 1.2;
/** Widens a plate to its amount. It never shrinks: a "1" in a rolling amount would make it tremble. */
export function fitPlate(plate: Node | null, { node }: Digits, rolls = false): void {
  const { width, height } = node;
  if (plate) plate.width = Math.max(plate.width, ((rolls ? SWOLLEN : 1) * width + MARGIN * height) * node.scale);
}
const LEAVING = 0.25;

/** Celebrates something won, then goes. */
export class FishBinggo extends Component {
  dragAction: Armature | null = null;
  numNode: Node | null = null;
  /** Lies under the amount, and grows with it. */
  plate: Node | null = null;
  /** Holds the picture of the fish that was caught. */
  animal: Node | null = null;
  draw: ((type: number) => Node) | null = null;
  /** Whether the celebration goes when its figure has played. */
  removeFinish = false;
  /** Where the winner's money is: the celebration flies there when it goes. */
  purse: Point | null = null;
  private rolling: Digits | null = null;

  override onLoad(): void {
    super.onLoad();
    if (this.removeFinish) this.dragAction?.listen('complete', this.finished);
  }
  private finished = (): void => {
    this.dragAction?.unlisten(this.finished);
    this.leave();
  };
  leave(): void {
    this.numNode?.stopAll();
    const { node, purse } = this;
    if (!purse) return node.destroy();
    const shrinks = parallel(scaleTo(LEAVING, 0.2 * node.scale), sequence(wait(LEAVING / 2), fadeOut(LEAVING / 2)));
    node.run(sequence(parallel(ease(curve.in(2), moveTo(LEAVING, purse.x, purse.y)), shrinks), removeSelf()));
  }
  /** Lets a celebration without a figure that ends be gone after so many seconds. */
  leaveAfter(seconds: number): void {
    const leaves = call(() => this.leave());
    this.node.run(sequence(wait(seconds - LEAVING), leaves));
  }

  showAnimal(type: number): void {
    if (this.draw) this.animal?.add(this.draw(type));
  }

  /** Shows the amount. With a delay and a time to shrink it goes before the rest of the celebration. */
  initAwardNum(value: number | string, scale = 0.7, delay?: number, shrink?: number): Digits | null {
    const { numNode } = this;
    if (!numNode) return null;
    numNode.active = true;
    const row = wonDigits(value);
    row.node.scale = scale;
    numNode.add(row.node);
    fitPlate(this.plate, row);
    if (delay && shrink) numNode.run(sequence(wait(delay), scaleTo(shrink, 0)));
    return row;
  }
  /** Shows a rolling amount: its one row is rewritten, not added to. */
  protected rewrite(value: number | string, scale: number): Digits | null {
    if (this.rolling) this.rolling.text = String(value);
    else this.rolling = FishBinggo.prototype.initAwardNum.call(this, value, scale);
    if (this.rolling) fitPlate(this.plate, this.rolling, true);
    return this.rolling;
  }

  setNumNodeVisible(visible: boolean): void {
    if (this.numNode) this.numNode.active = visible;
  }
}

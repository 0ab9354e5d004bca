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
import { log } from '#platform';

const DIGITS = 'game/numVORN/fish_score';
/** An amount in the large digits for celebrations. */
export function wonDigits(text: string | number): Digits {
  const row = CommonUtil.getImageLabel(DIGITS, text, 'fish_score{0}', 3);
  row.grouped = true;
  return row;
}

/** How much wider a plate is than its amount, relative to the height of the digits. */
const MARGIN = 0.9;
/** Scale of an amount after it has finished counting. */
const SWOLLEN = 1.2;
/** Adjusts the width of a plate to its amount. It never gets narrower, because it would shake while the amount is counting. */
export function fitPlate(plate: Node | null, { node }: Digits, rolls = false): void {
  const { width, height } = node;
  if (plate) plate.width = Math.max(plate.width, ((rolls ? SWOLLEN : 1) * width + MARGIN * height) * node.scale);
}
const LEAVING = 0.25;

/** Celebrates a win, and then disappears. */
export class FishBinggo extends Component {
  dragAction!: Armature;
  numNode: Node | null = null;
  /** The plate behind the amount. It grows with the amount. */
  plate: Node | null = null;
  /** Contains the picture of the fish that was caught. */
  animal: Node | null = null;
  draw: ((type: number) => Node) | null = null;
  /** Whether the celebration disappears when its animation has ended. */
  removeFinish = false;
  /** Position of the winner's money. The celebration flies there in the end. */
  purse: Point | null = null;
  private rolling: Digits | null = null;

  override onLoad(): void {
    super.onLoad();
    if (this.removeFinish) this.dragAction.listen('complete', this.finished);
  }
  private finished = (): void => {
    this.dragAction.unlisten(this.finished);
    log('FishBinggo >>>>>>>>>>>>>');
    this.leave();
  };
  leave(): void {
    this.numNode?.stopAll();
    const { node, purse } = this;
    if (!purse) return node.destroy();
    const shrinks = parallel(scaleTo(LEAVING, 0.2 * node.scale), sequence(wait(LEAVING / 2), fadeOut(LEAVING / 2)));
    node.run(sequence(parallel(ease(curve.in(2), moveTo(LEAVING, purse.x, purse.y)), shrinks), removeSelf()));
  }
  /** Removes a celebration after some seconds, if it has no animation that ends. */
  leaveAfter(seconds: number): void {
    const leaves = call(() => this.leave());
    this.node.run(sequence(wait(seconds - LEAVING), leaves));
  }

  showAnimal(type: number): void {
    if (this.draw) this.animal?.add(this.draw(type));
  }

  /** Shows the amount. With `delay` and `shrink`, the amount disappears before the rest of the celebration. */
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
  /** Updates an amount while it is counting. */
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

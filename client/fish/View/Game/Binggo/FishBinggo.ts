import { type Armature, Component, type Digits, type Node, scaleTo, sequence, wait } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { log } from '#platform';

const DIGITS = 'game/numVORN/fish_score';
/** An amount in the large digits of the celebrations. */
export const wonDigits = (text: string | number): Digits => CommonUtil.getImageLabel(DIGITS, text, 'fish_score{0}', 3);

/** Celebrates something won, then goes. */
export class FishBinggo extends Component {
  dragAction: Armature | null = null;
  numNode: Node | null = null;
  /** Goes when its figure has played. */
  removeFinish = false;
  private rolling: Digits | null = null;

  override onLoad(): void {
    super.onLoad();
    if (this.removeFinish) this.dragAction?.listen('complete', this.finished);
  }
  private finished = (): void => {
    this.dragAction?.unlisten(this.finished);
    log('FishBinggo >>>>>>>>>>>>>');
    this.numNode?.stopAll();
    this.node.destroy();
  };

  /** With a delay and a time to shrink, the amount goes before the rest. */
  initAwardNum(value: number | string, scale = 0.7, delay?: number, shrink?: number): Digits | null {
    const { numNode } = this;
    if (!numNode) return null;
    numNode.active = true;
    const row = wonDigits(value);
    row.node.scale = scale;
    numNode.add(row.node);
    if (delay && shrink) numNode.run(sequence(wait(delay), scaleTo(shrink, 0)));
    return row;
  }
  /** For an amount that rolls: one row is rewritten, not added to. */
  protected rewrite(value: number | string, scale: number): Digits | null {
    if (this.rolling) this.rolling.text = String(value);
    else if (this.numNode) {
      this.rolling = wonDigits(value);
      this.rolling.node.scale = scale;
      this.numNode.add(this.rolling.node);
    }
    return this.rolling;
  }

  setNumNodeVisible(visible: boolean): void {
    if (this.numNode) this.numNode.active = visible;
  }
}

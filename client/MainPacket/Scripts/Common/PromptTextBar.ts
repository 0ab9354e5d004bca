import {
  Component,
  fadeIn,
  fadeOut,
  type Label,
  moveBy,
  type Node,
  onNode,
  parallel,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { ENUM_PROPMT_ACTION } from '../Core/BaseDef.ts';

const MIN_WIDTH = 429;

/** A short message that floats up, stays for a moment and fades out. */
export class PromptTextBar extends Component {
  text!: Label;
  bgNode!: Node;
  private _isLoadRefresh = false;
  private _text = '';
  private _second = 0;
  private _actionType = ENUM_PROPMT_ACTION.scaleMove;

  override start(): void {
    if (!this._isLoadRefresh) this.refresh(this._text, this._second, this._actionType);
  }

  refresh(text: string | null | undefined, second = 1.5, actionType = ENUM_PROPMT_ACTION.scaleMove): void {
    this._text = text ?? '';
    this._second = second;
    this._actionType = actionType;
    if (!this.loaded) return;
    if (!text) {
      this.node.destroy();
      return;
    }
    this._isLoadRefresh = true;
    this.text.text = text;
    const label = this.text.node;
    const width = Math.max(MIN_WIDTH, label.width + 40);
    const height = label.height + 20;
    this.node.setSize(width, height);
    this.bgNode.setSize(width, height);
    for (const node of [label, this.bgNode]) {
      node.y = -30;
      node.opacity = 0;
      if (actionType !== ENUM_PROPMT_ACTION.fadeIn) node.scale = 0.8;
    }
    const action = this.getAction(second, actionType);
    this.node.run(sequence(parallel(onNode(label, action), onNode(this.bgNode, action)), removeSelf()));
  }

  getAction(second: number, actionType: ENUM_PROPMT_ACTION) {
    const arrive =
      actionType === ENUM_PROPMT_ACTION.fadeIn
        ? fadeIn(0.2)
        : sequence(parallel(moveBy(0.2, 0, 30), scaleTo(0.2, 1.2), fadeIn(0.2)), scaleTo(0.1, 1));
    return sequence(arrive, wait(second), fadeOut(0.5));
  }
}

import { type Button, Component, curve, ease, type Node, repeat, rotateTo, scaleTo, sequence } from '#engine';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import type { Amounts } from '../../../Net/Web/types.ts';

export class ActiveShell extends Component {
  button!: Button;
  awardNode!: AwardStrip;
  shellOpen!: Node;
  lid!: Node;
  shellOpenLight!: Node;
  shellClose!: Node;
  shellSelect!: Node;

  showAward(award: Amounts | undefined, picked = false): void {
    this.awardNode.show(award);
    this.look(true);
    this.shellOpenLight.active = picked;
    this.lid.scaleY = this.awardNode.node.scale = 0.3;
    this.lid.run(ease(curve.backOut, scaleTo(0.35, 1)));
    this.awardNode.node.run(ease(curve.backOut, scaleTo(0.35, 0.9)));
  }

  closeShell(): void {
    this.look(false);
    this.shellClose.scaleY = 1.2;
    this.shellClose.run(ease(curve.backOut, scaleTo(0.2, 1)));
  }

  setTouchEnable(enabled: boolean): void {
    this.button.enabled = this.shellSelect.active = enabled;
  }

  /** It has been picked. */
  tremble(): void {
    this.shellClose.run(sequence(repeat(4, sequence(rotateTo(0.1, 7), rotateTo(0.1, -7))), rotateTo(0.05, 0)));
  }

  private look(open: boolean): void {
    this.shellOpen.active = open;
    this.shellClose.active = !open;
    this.shellOpenLight.active = false;
    this.setTouchEnable(false);
  }
}

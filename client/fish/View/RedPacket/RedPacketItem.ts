/*
 * Turns a packet to either side with two clips. The methods set the target side first, and the
 * clip events then lock the button while it turns. At the end, they may ask for a light at the
 * packet's position.
 */
import { Button, Clips, Component, call, type Label, type Node, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

/** A red packet that turns over and shows its content. @unused */
export class RedPacketItem extends Component {
  front!: Node;
  rear!: Node;
  label!: Label;
  bFront = true;
  bAction = false;
  bLight = false;

  override onLoad(): void {
    super.onLoad();
    this.clips.listen('play', () => this.setTurning(true));
    this.clips.listen('finished', () => {
      this.setTurning(false);
      // `bFront` already holds the target side, so the light appears only after an opening that
      // asked for it, not after a closing.
      if (this.bLight && !this.bFront) dispatchEvent(AppEvent.NTF_SHOW_RED_PACKER_LIGHT, { x: this.node.x, y: this.node.y });
    });
  }

  showMoney(amount?: number | string, delay = 0, lit = false): void {
    // Cancels an earlier opening that is still waiting for its delay.
    this.node.stopAll();
    this.bFront = false;
    this.bLight = lit;
    // Without an amount the label keeps its text, while 0 is written as "0".
    if (amount !== undefined) this.label.text = String(amount);
    const open = (): void => this.clips.play('red_packet');
    if (delay > 0) this.node.run(sequence(wait(delay), call(open)));
    else open();
  }

  /** @unused */
  showFront(): void {
    // Otherwise a delayed opening could turn the packet over again after it has closed.
    this.node.stopAll();
    this.bFront = true;
    this.clips.play('red_packet_close');
  }

  private get clips(): Clips {
    return this.node.get(Clips)!;
  }

  private setTurning(turning: boolean): void {
    this.bAction = turning;
    // The button is optional; a packet without one still turns.
    const button = this.node.get(Button);
    if (button) button.interactable = !turning;
  }
}

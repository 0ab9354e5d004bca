import { Button, type ButtonProps } from './button.ts';
import { callHandlers } from './handler.ts';
import type { Node } from './node.ts';

/** A tab with two looks, each with a picture and a caption. A tap selects it, then calls the handlers with its tag. */
export class Tab extends Button {
  declare readonly props: ButtonProps<Tab, 'normal' | 'pressed'>;

  private usual: Node | null = null;
  private chosen: Node | null = null;
  private isChosen = false;

  get normal(): Node | null {
    return this.usual;
  }
  set normal(look: Node | null) {
    this.usual = this.exchange(this.usual, look);
    this.look();
  }
  get pressed(): Node | null {
    return this.chosen;
  }
  set pressed(look: Node | null) {
    this.chosen = this.exchange(this.chosen, look);
    this.look();
  }
  /** Use false for the selected tab: it looks pressed and ignores taps. */
  setEnable(value: boolean): void {
    this.isChosen = !value;
    this.interactable = value;
  }

  private exchange(old: Node | null, look: Node | null): Node | null {
    old?.destroy();
    if (look) {
      this.node.add(look);
      if (!this.node.width && !this.node.height) this.node.setSize(look.width, look.height);
    }
    return look;
  }
  protected override look(): void {
    if (this.usual) this.usual.active = !this.isChosen || !this.chosen;
    if (this.chosen) this.chosen.active = this.isChosen;
  }
  protected override get reacts(): boolean {
    return !this.isChosen;
  }
  /** A selected tab already shows that its page is under way, and the player can still change his mind. */
  protected override get showsWaiting(): boolean {
    return false;
  }
  protected override clicked(): void {
    this.isChosen = true;
    this.look();
    callHandlers(this.onClick, this.node, this.node.tag);
  }
}

/*
 * Adds an on/off state to a button and lets an ancestor group make that state exclusive. A tap
 * flips the state through the `checked` setter, which clears the other toggles of the group and
 * redraws, and only then are the toggle's handlers called, followed by those of the group. Toggle
 * and group keep no references to each other: both search the node tree whenever they are asked.
 */
import { Button, type ButtonProps } from './button.ts';
import { Component, type HandlersProp, type WidgetProps } from './component.ts';
import type { Frame } from './frame.ts';
import { callHandlers, type Handler, toHandlers } from './handler.ts';
import type { Node } from './node.ts';
import { toFrame } from './sprite.ts';

/** A switch. A tap changes it and calls `onChange`. Setting `checked` in code doesn't. */
export class Toggle extends Button {
  declare readonly props: ButtonProps<Toggle, 'checked' | 'mark'> & {
    onChange?: HandlersProp;
    checkedFrame?: Frame | string | null;
  };

  private isOn = false;
  private onFrame: Frame | null = null;
  private tick: Node | null = null;
  private changes: Handler[] = [];

  get checked(): boolean {
    return this.isOn;
  }
  set checked(value: boolean) {
    if (value === this.isOn) return;
    this.isOn = value;
    // The others are cleared silently, without their `onChange`. Clearing passes false, which
    // never gets to this loop, so the setters can't call each other endlessly.
    if (value) for (const other of this.group?.toggles ?? []) if (other !== this) other.checked = false;
    this.look();
  }
  /** Replaces the picture while the toggle is checked. */
  get checkedFrame(): Frame | null {
    return this.onFrame;
  }
  set checkedFrame(value: Frame | string | null) {
    this.onFrame = toFrame(value, this.onFrame);
    this.look();
  }
  /** A node that is visible only while the toggle is checked. */
  get mark(): Node | null {
    return this.tick;
  }
  set mark(value: Node | null) {
    // The toggle owns its mark, so a replaced one is destroyed.
    this.tick?.destroy();
    this.tick = value;
    if (value) this.node.add(value);
    this.look();
  }
  get onChange(): Handler[] {
    return this.changes;
  }
  set onChange(value: HandlersProp) {
    this.changes = toHandlers(value);
  }

  get group(): ToggleGroup | null {
    // The search begins at the parent, and the nearest group wins.
    for (let at = this.node?.parent; at; at = at.parent) {
      const group = at.get(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  protected override lookFrame(): Frame | null {
    // A frame chosen by the button itself takes precedence over the checked one.
    return super.lookFrame() ?? (this.isOn ? this.onFrame : null);
  }
  protected override look(): void {
    super.look();
    if (this.tick) this.tick.active = this.isOn;
  }
  protected override clicked(event: Parameters<Button['clicked']>[0]): void {
    super.clicked(event);
    const { group } = this;
    // A tap can't uncheck a toggle in a group, so it leaves the selection as it is and calls no
    // change handlers.
    if (group && this.isOn) return;
    this.checked = !this.isOn;
    // If A is checked and B is tapped, A is already off here. The handlers of B run, then those of
    // the group with B; A's handlers don't.
    callHandlers(this.changes, this.node, this, this.data);
    if (group) callHandlers(group.onChange, group.node, this, group.data);
  }
}

/** Allows at most one of the toggles below this node to be checked. */
export class ToggleGroup extends Component {
  declare readonly props: WidgetProps<ToggleGroup, 'data'> & { onChange?: HandlersProp };

  data: string | undefined = undefined;
  private changes: Handler[] = [];

  /** Called after a tap, with the toggle that is now checked. */
  get onChange(): Handler[] {
    return this.changes;
  }
  set onChange(value: HandlersProp) {
    this.changes = toHandlers(value);
  }
  get toggles(): Toggle[] {
    const found: Toggle[] = [];
    const search = (node: Node): void => {
      for (const c of node.components) if (c instanceof Toggle) found.push(c);
      // Toggles below a nested group belong to that group, so its whole subtree is skipped.
      for (const child of node.children) if (!child.get(ToggleGroup)) search(child);
    };
    search(this.node);
    return found;
  }
  get checked(): Toggle | null {
    return this.toggles.find(t => t.checked) ?? null;
  }
}

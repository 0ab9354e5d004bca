/*
 * Keeps an on/off state and shows the matching node. `init` sets the state silently, while a click
 * flips it through `init` first, so the callback receives the new state and can already rely on
 * the display.
 */
import { Component, type Node } from '#engine';

/** An on/off switch. Each state has its own node. */
export class CustomToggle extends Component {
  onNode!: Node;
  offNode!: Node;
  private isOn = true;
  private callback: ((on: boolean) => void) | null = null;

  init(on: boolean): void {
    this.isOn = on;
    this.updateDisplay();
  }
  getIsOn(): boolean {
    return this.isOn;
  }
  registerClickCallBack(callback: (on: boolean) => void): void {
    this.callback = callback;
  }
  onToggleClick(): void {
    this.init(!this.isOn);
    this.callback?.(this.isOn);
  }
  updateDisplay(): void {
    this.onNode.active = this.isOn;
    this.offNode.active = !this.isOn;
  }
}

import { Component, type TouchEvent } from '#engine';

/** Covers the whole screen, so that the player can only do what the guide shows. */
export class ForceGuideBase extends Component {
  override onLoad(): void {
    super.onLoad();
    const hooks = { start: this.touchStart, end: this.touchEnd };
    for (const type of ['start', 'end'] as const)
      this.node.on(type, event => {
        event.stopPropagation();
        hooks[type].call(this, event);
      });
  }
  touchStart(_event: TouchEvent): void {}
  touchEnd(_event: TouchEvent): void {}
}

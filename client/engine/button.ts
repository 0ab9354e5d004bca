import { guard } from '#platform/turn';
import { now } from './clock.ts';
import type { HandlersProp } from './component.ts';
import type { Frame } from './frame.ts';
import { callHandlers, type Handler, toHandlers } from './handler.ts';
import { registry } from './loop.ts';
import { Sprite, type SpriteProps, toFrame } from './sprite.ts';
import { swing } from './swing.ts';
import { isCovered } from './touch.ts';
import type { TouchCallback, TouchEvent } from './touchable.ts';

const PRESSED = 0.9;
const GREY = 0xa6a6a6;
/** Opacity of a button without a picture while the player waits for its result. */
const FAINT = 110;
/** Most results arrive within this time, in seconds. Until then the button doesn't change, so that it doesn't flicker. */
const SOON = 0.2;
/** Two taps within this time, in ms, are treated as one. */
const DOUBLE_TAP = 500;

export type ButtonProps<T extends Button, K extends keyof T = never> = SpriteProps<
  T,
  K | 'press' | 'data' | 'interactable' | 'takesTurns'
> & {
  onClick?: HandlersProp;
  pressedFrame?: Frame | string | null;
  disabledFrame?: Frame | string | null;
};

/** Results that players wait for, with the subjects of the buttons that they have tapped. */
const awaited = registry('awaited', new Set<{ subject: unknown }>());

/** A button, with or without a picture. Nodes below it get no touches, and it follows one finger at a time. */
export class Button extends Sprite {
  declare readonly props: ButtonProps<Button>;

  /** Called at the end of every touch on any button, except selected tabs. The game plays its click sound here. */
  static afterEnd: ((button: Button, event: TouchEvent) => void) | null = null;

  press: 'none' | 'scale' = 'none';
  /** Set this for a button that appears in the place of another one. It ignores the second tap of a double tap. */
  takesTurns = false;
  private clicks: Handler[] = [];
  private text: string | undefined = undefined;
  private able = true;
  private about: unknown = this;
  private isFaint = false;
  private down: Frame | null = null;
  private off: Frame | null = null;
  /** The node's original colour while the button is greyed out. */
  private lit: number | null = null;
  private finger: number | null = null;
  private rest: { x: number; y: number } | null = null;
  private shownAt = 0;
  private once: { callback: TouchCallback; target: unknown }[] = [];

  override onEnable(): void {
    super.onEnable();
    this.shownAt = now();
    this.node.on('start', this.touchStart, this);
    this.node.on('move', this.touchMove, this);
    this.node.on('end', this.touchEnd, this);
    this.node.on('cancel', this.touchCancel, this);
  }
  override onDisable(): void {
    super.onDisable();
    this.node.off('start', this.touchStart, this);
    this.node.off('move', this.touchMove, this);
    this.node.off('end', this.touchEnd, this);
    this.node.off('cancel', this.touchCancel, this);
    this.letGo();
  }

  /** A tap calls these handlers in order. The list can be changed at any time. */
  get onClick(): Handler[] {
    return this.clicks;
  }
  set onClick(value: HandlersProp) {
    this.clicks = toHandlers(value, this.text);
  }
  /** Passed to handlers that have no `data`. */
  get data(): string | undefined {
    return this.text;
  }
  set data(value: string | undefined) {
    this.text = value;
    for (const h of this.clicks) h.data ??= value;
  }
  /** Calls `callback` once, after the handlers of the next tap. */
  onceClicked(callback: TouchCallback, target?: unknown): void {
    this.once.push({ callback, target });
  }

  /**
   * What the button stands for. Set this if it can change, for example in the rows of a list, which are reused. While the player
   * waits for a result, all buttons with its subject are disabled.
   */
  get subject(): unknown {
    return this.about;
  }
  set subject(value: unknown) {
    if (value === this.about) return;
    this.about = value;
    this.lookAwaited();
  }
  private get isAwaited(): boolean {
    return [...awaited].some(({ subject }) => subject === this.about);
  }
  /** Updates the look for a result that is under way. */
  lookAwaited(): void {
    const { isAwaited } = this;
    // another button may have requested it
    if (isAwaited) this.scheduleOnce(this.lookAwaited, SOON);
    // without a picture, there is nothing to grey out
    const isFaint = isAwaited && !this.frame;
    if (isFaint !== this.isFaint) this.node.opacity = isFaint ? FAINT : 255;
    this.isFaint = isFaint;
    this.look();
  }

  /** If false, the button looks disabled and ignores taps. Nodes below it still get no touches. */
  get interactable(): boolean {
    return this.able && !this.isAwaited;
  }
  set interactable(value: boolean) {
    this.able = value;
    this.look();
  }
  get pressedFrame(): Frame | null {
    return this.down;
  }
  set pressedFrame(value: Frame | string | null) {
    this.down = toFrame(value, this.down);
    this.look();
  }
  /** Picture of the disabled button. Without one, the button is greyed out. */
  get disabledFrame(): Frame | null {
    return this.off;
  }
  set disabledFrame(value: Frame | string | null) {
    this.off = toFrame(value, this.off);
    this.look();
  }

  /** The picture for the current state, or null for the normal one. */
  protected lookFrame(): Frame | null {
    if (!this.interactable) return this.off;
    return this.finger === null ? null : this.down;
  }
  /** Updates the look. Called when the state changes. */
  protected look(): void {
    this.showInstead(this.lookFrame());
    const grey = !this.interactable && !this.off;
    if (grey && this.lit === null) {
      this.lit = this.node.color;
      this.node.color = GREY;
    } else if (!grey && this.lit !== null) {
      this.node.color = this.lit;
      this.lit = null;
    }
  }
  /** Whether a tap is confirmed, for example with a sound. Disabled buttons do this, too. */
  protected get reacts(): boolean {
    return true;
  }
  /** Whether the button looks disabled while the player waits for the result of a tap. */
  protected get showsWaiting(): boolean {
    return true;
  }
  /** Called when an enabled button is tapped. */
  protected clicked(event: TouchEvent): void {
    callHandlers(this.clicks, this.node, event);
  }

  private touchStart(e: TouchEvent): void {
    e.stopPropagation();
    if (this.finger !== null || (this.takesTurns && now() - this.shownAt < DOUBLE_TAP)) return;
    this.finger = e.id;
    if (!this.interactable) return;
    this.look();
    if (this.press !== 'scale') return;
    const { scaleX, scaleY } = this.node;
    this.rest = { x: scaleX, y: scaleY };
    this.node.scaleX = scaleX * PRESSED;
    this.node.scaleY = scaleY * PRESSED;
  }
  private touchMove(e: TouchEvent): void {
    e.stopPropagation();
  }
  private touchCancel(e: TouchEvent): void {
    e.stopPropagation();
    if (e.id === this.finger) this.letGo();
  }
  private touchEnd(e: TouchEvent): void {
    e.stopPropagation();
    if (e.id !== this.finger) return;
    this.letGo();
    // something may have opened above the button since the finger came down
    if (isCovered(this.node, e.point)) return;
    const { reacts } = this;
    if (this.interactable) {
      const event = { ...e, target: this.node };
      const outer = tapped;
      tapped = this.showsWaiting ? this : null;
      this.clicked(event);
      tapped = outer;
      for (const { callback, target } of this.once.splice(0)) guard('Button.onceClicked', () => callback.call(target, event));
    }
    if (reacts) Button.afterEnd?.(this, e);
  }
  private letGo(): void {
    if (this.finger === null) return;
    this.finger = null;
    this.look();
    if (!this.rest) return;
    this.node.scaleX = this.rest.x;
    this.node.scaleY = this.rest.y;
    this.rest = null;
    swing(this.node);
  }
}

/** The button whose handlers are being called. */
let tapped: Button | null = null;

/**
 * Disables the button that is being tapped until the returned function is called. Use this if the result of the tap takes a while and
 * nothing else shows that it is under way.
 */
export function awaitResult(): () => void {
  const button = tapped;
  if (!button) return () => {};
  const result = { subject: button.subject };
  awaited.add(result);
  button.scheduleOnce(button.lookAwaited, SOON);
  return () => {
    awaited.delete(result);
    if (button.node.valid) button.lookAwaited();
  };
}

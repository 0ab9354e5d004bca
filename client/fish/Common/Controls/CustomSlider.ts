import { Component, contains, type Node, type TouchEvent } from '#engine';

/** A slider for a percentage. Only its knob can be dragged. */
export class CustomSlider extends Component {
  /** Receives the touches. Its origin is the left end. */
  bg!: Node;
  maskView!: Node;
  /** The filled part. Initially it has its full length. */
  bar!: Node;
  normalBtn!: Node;
  selectedBtn!: Node;
  /** Minimum distance of the knob from both ends. */
  minBtnPosX = 18;
  /** Minimum length of the filled part. */
  minLen = 0;
  touchEnable = true;
  private value = 0;
  private least = 0;
  private length = 0;
  private dragging = false;
  private changed: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this.maskView.height = this.bar.height;
    this.length = this.bar.width;
    this.percent = this.value;
    this.press(false);
    this.bg.on('start', this.touchStart, this);
    this.bg.on('move', this.touchMove, this);
    this.bg.on('end', this.touchEnd, this);
    this.bg.on('cancel', this.touchEnd, this);
  }

  /** 0 to 100. */
  get percent(): number {
    return this.value;
  }
  set percent(value: number) {
    this.value = Math.min(Math.max(value, 0), 100);
    const { length, minBtnPosX } = this;
    if (!length) return;
    const filled = (this.value / 100) * length;
    const x = Math.max(minBtnPosX, Math.min(filled, length - minBtnPosX));
    this.bar.width = Math.max(filled, this.minLen);
    this.normalBtn.x = x;
    this.selectedBtn.x = x;
  }
  /** The lowest value that can be set by dragging. */
  get minPercent(): number {
    return this.least;
  }
  set minPercent(value: number) {
    this.least = value;
    if (this.value < value) this.percent = value;
  }
  /** Sets a function that is called while the player drags the knob. */
  setSliderFunc(changed: () => void): void {
    this.changed = changed;
  }

  private press(pressed: boolean): void {
    this.dragging = pressed;
    this.normalBtn.active = !pressed;
    this.selectedBtn.active = pressed;
  }
  private touchStart(e: TouchEvent): void {
    e.stopPropagation();
    if (!this.touchEnable || !contains(this.normalBtn.worldBox(), e.point)) return;
    this.press(true);
    this.follow(e);
  }
  private touchMove(e: TouchEvent): void {
    e.stopPropagation();
    if (this.dragging) this.follow(e);
  }
  private touchEnd(e: TouchEvent): void {
    e.stopPropagation();
    this.press(false);
  }
  private follow(e: TouchEvent): void {
    this.percent = Math.max((this.bg.toLocal(e.point).x / this.length) * 100, this.least);
    this.changed?.();
  }
}

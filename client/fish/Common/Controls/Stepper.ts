import { type Button, Component, type Label, type Slider } from '#engine';

interface Range {
  min?: number;
  max: number;
  value?: number;
  /** How much a tap changes the number. */
  step?: number;
  /** Converts the position of the slider, as a part of `max`, to a whole number. By default it is rounded. */
  round?(share: number): number;
  /** Called for each new value, including the first. */
  changed?(value: number): void;
  /** Called when the player taps a button that would leave the range. Without this function, that button is disabled. */
  refused?(end: 'min' | 'max'): void;
}

/** Selects a whole number in a range, with plus and minus buttons and an optional slider. */
export class Stepper extends Component {
  minus!: Button;
  plus!: Button;
  slider: Slider | null = null;
  label!: Label;
  private range: Range & { min: number } = { min: 1, max: 1 };
  private count = 1;

  init(range: Range): void {
    const { min = 1, value = min } = range;
    this.range = { ...range, min, max: Math.max(min, range.max) };
    this.value = value;
  }

  get value(): number {
    return this.count;
  }
  set value(value: number) {
    this.take(value);
    if (this.slider) this.slider.progress = this.count / this.range.max;
  }

  onMinus(): void {
    if (this.count > this.range.min) this.value -= this.range.step ?? 1;
    else this.range.refused?.('min');
  }
  onPlus(): void {
    if (this.count < this.range.max) this.value += this.range.step ?? 1;
    else this.range.refused?.('max');
  }
  /** Leaves the knob where the finger is, instead of moving it to the rounded value. */
  onSlide(): void {
    const { max, round = Math.round } = this.range;
    if (this.slider) this.take(round(this.slider.progress * max));
  }

  private take(value: number): void {
    const { min, max, changed, refused } = this.range;
    this.count = Math.min(max, Math.max(min, Math.floor(value) || 0));
    this.label.text = String(this.count);
    this.minus.interactable = !!refused || this.count > min;
    this.plus.interactable = !!refused || this.count < max;
    changed?.(this.count);
  }
}

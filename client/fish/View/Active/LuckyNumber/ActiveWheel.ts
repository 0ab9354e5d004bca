import { type Atlas, Component, call, curve, ease, moveBy, repeat, type Sprite, sequence } from '#engine';

const ROW = 145;
const BASE_STEPS = 40;
const SECONDS = 6;

/** A column of digits that rolls upwards behind a window. */
export class ActiveWheel extends Component {
  atlas!: Atlas;
  spriteTop!: Sprite;
  spriteBottom!: Sprite;

  /** Rests on a digit, with the next one a row below. */
  updateNum(digit: number): void {
    this.node.active = true;
    this.node.y = 0;
    this.spriteTop.frame = this.atlas.frames.get(`upgrade_vorn_${digit % 10}`) ?? null;
    this.spriteBottom.frame = this.atlas.frames.get(`upgrade_vorn_${(digit + 1) % 10}`) ?? null;
  }

  /** Rolls from 0; it takes the same time to any digit. */
  startAction(target: number, stopped: () => void): void {
    const steps = BASE_STEPS + target;
    let done = 0;
    const step = sequence(
      moveBy(SECONDS / steps, 0, ROW),
      call(() => this.updateNum(++done)),
    );
    this.updateNum(0);
    this.node.run(sequence(ease(curve.quintOut, repeat(steps, step)), call(stopped)));
  }
}

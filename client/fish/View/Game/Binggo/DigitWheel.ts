import { Component, call, curve, ease, type Frame, moveBy, repeat, type Sprite, sequence } from '#engine';

/** A wheel of digits. It turns to the target, and slows down before it stops. */
export abstract class DigitWheel extends Component {
  /** Number of steps before those that lead to the target. */
  protected abstract baseTimes: number;
  /** Distance between two digits. */
  protected abstract pitch: number;
  protected abstract frameOf(digit: number): Frame | null;

  /** The visible digit, and the next one below it. */
  spriteTop!: Sprite;
  spriteBottom!: Sprite;
  originalValue = 0;
  target = 0;
  callBack: (() => void) | null = null;

  _curNum = 0;
  _tiems = 0;
  _curTimes = 0;
  _unitTime = 0;

  setTargetValue(digit: number, stepTime = 0.15): void {
    this.target = digit;
    this._curNum = this.originalValue;
    this._tiems = this.baseTimes + digit;
    this._curTimes = 0;
    this._unitTime = (stepTime * this.baseTimes) / this._tiems;
    this.node.y = 0;
    this.showDigits();
  }
  startAction(): void {
    const turn = repeat(this._tiems, sequence(moveBy(this._unitTime, 0, this.pitch), call(this.step)));
    this.node.run(
      sequence(
        ease(curve.quintOut, turn),
        call(() => this.callBack?.()),
      ),
    );
  }
  private step = (): void => {
    this._curTimes++;
    this._curNum = (this._curNum + 1) % 10;
    this.node.y = 0;
    this.showDigits();
  };
  private showDigits(): void {
    this.spriteTop.frame = this.frameOf(this._curNum);
    this.spriteBottom.frame = this.frameOf((this._curNum + 1) % 10);
  }
}

import { type Atlas, Component, call, curve, ease, moveBy, repeat, type Sprite, sequence } from '#engine';

const BASE_TIMES = 20;
/** Steps with blurred digits. */
const BLURRED = 15;
/** From one digit to the next. */
const PITCH = 95;

/** A wheel of digits that turns to its target and slows down on the way. */
export class FoCardWheel extends Component {
  disAtlas: Atlas | null = null;
  /** The digit in the window, and the next one below it. */
  spriteTop: Sprite | null = null;
  spriteBottom: Sprite | null = null;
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
    this._tiems = BASE_TIMES + digit;
    this._curTimes = 0;
    this._unitTime = (stepTime * BASE_TIMES) / this._tiems;
    this.node.y = 0;
    this.showDigits();
  }
  startAction(): void {
    const turn = repeat(this._tiems, sequence(moveBy(this._unitTime, 0, PITCH), call(this.step)));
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
    const look = this._curTimes <= BLURRED ? 'upgrade_dim' : 'upgrade_fuca';
    const frame = (digit: number) => this.disAtlas?.get(`${look}_${digit}`) ?? null;
    if (this.spriteTop) this.spriteTop.frame = frame(this._curNum);
    if (this.spriteBottom) this.spriteBottom.frame = frame((this._curNum + 1) % 10);
  }
}

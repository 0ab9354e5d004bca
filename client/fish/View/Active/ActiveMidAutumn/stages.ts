import { Component, type Label, type Node, scaleTo } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { rollPool } from '../../../Common/rollUp.ts';
import type { KKMIDAUTUMNENDINFO, KKMIDAUTUMNINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { MidAutumnAnswer } from './MidAutumnAnswer.ts';

/** One of the panels of the riddle. They are shown one after another. */
export interface Stage extends Component {
  init?(riddle: KKMIDAUTUMNINFO): void;
  /** Called in every frame with the seconds until the panel ends. */
  showTime?(left: number): void;
}

export class MidAutumnPool extends Component implements Stage {
  poolTxt!: Label;
  awardTxt!: Label;

  init({ award, pool }: KKMIDAUTUMNINFO): void {
    this.awardTxt.text = `(猜对可得 ${award} 鱼币,并有几率获得灯谜大奖)`;
    const write = (chips: number) => (this.poolTxt.text = MoneyUtil.thousandFormat(chips));
    rollPool(this.node, 0, Math.max(pool, 0), 0, write);
  }
}

export class MidAutumnCountdown extends Component implements Stage {
  countDownTxt!: Label;

  showTime(left: number): void {
    const { countDownTxt: count } = this;
    // the panel fades in during the first half second
    const text = left > 3 || left === 0 ? '' : String(Math.ceil(left));
    if (text === count.text) return;
    count.text = text;
    count.node.stopAll();
    count.node.scale = 1.6;
    count.node.run(scaleTo(1, 1));
  }
}

const LETTERS = 'ABCD';

export class MidAutumnGuessing extends Component implements Stage {
  countDownTxt!: Label;
  question!: Label;
  answerBtn!: () => Node;
  layout!: Node;
  private mark = -1;
  private _answerList: MidAutumnAnswer[] = [];
  private _selectIndex = -1;

  init({ question, answerList, mark }: KKMIDAUTUMNINFO): void {
    this.mark = mark;
    this.question.text = question;
    this._answerList = answerList.slice(0, LETTERS.length).map((text, i) => {
      const answer = this.answerBtn().get(MidAutumnAnswer)!;
      answer.init(`${LETTERS[i]}.${text}`, () => this.onClickCallBack(i));
      this.layout.add(answer.node);
      return answer;
    });
  }
  showTime(left: number): void {
    this.countDownTxt.text = `倒计时 ${Math.floor(left)}`;
  }

  private onClickCallBack(index: number): void {
    this._selectIndex = index;
    this.send([index + 1]);
  }
  giveUp(): void {
    if (this._selectIndex === -1) this.send([]);
  }
  private send(a: number[]): void {
    dispatchEvent(AppEvent.NTF_MIDAUTUMN_CHOOSE_ANSWER_SETENABLED);
    dispatchEvent(AppEvent.REQ_MID_AUTUMN_ANSWER_RESULT, { a, m: this.mark });
  }

  showResult({ right, answerList: [solution = 0] }: KKMIDAUTUMNENDINFO): void {
    if (!right) this._answerList[solution - 1]?.changeStauts(true);
    this._answerList[this._selectIndex]?.changeStauts(right);
  }
}

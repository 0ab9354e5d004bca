import { type Button, Component, type Label, type Node } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { FISH_MUSIC_MIDAUTUMN_FALSE, FISH_MUSIC_MIDAUTUMN_TRUE } from '../../../Core/AppRes.ts';

const RIGHT = 0xfdff5d;

export class MidAutumnAnswer extends Component {
  answerBtn!: Button;
  /** The background and the mark for the right answer, and those for a wrong one. */
  selNode!: Node;
  disNode!: Node;
  answer!: Label;
  private _callBack = (): void => {};

  override onLoad(): void {
    hearWhileAlive(this, { NTF_MIDAUTUMN_CHOOSE_ANSWER_SETENABLED: () => (this.answerBtn.enabled = false) });
  }

  init(text: string, chosen: () => void): void {
    this.answer.text = text;
    this._callBack = chosen;
  }
  onCallBack(): void {
    this._callBack();
  }
  changeStauts(isRight: boolean): void {
    (isRight ? this.selNode : this.disNode).active = true;
    if (isRight) this.answer.node.color = RIGHT;
    MusicUtil.playEffectMusic(isRight ? FISH_MUSIC_MIDAUTUMN_TRUE : FISH_MUSIC_MIDAUTUMN_FALSE);
  }
}

import { type Armature, type Button, call, fadeIn, type Label, type Node, scaleTo, sequence, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MusicUtil } from '#main/Util/MusicUtil';
import { prompt } from '../../../Common/prompt.ts';
import { rollUp } from '../../../Common/rollUp.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_FORTUNE_CAT_STATE as State } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_FORTUNE_CAT_FALSE, FISH_FORTUNE_CAT_TRUE } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';

const ownGame = () => GameModel.getFortuneCatInfo(GameModel.myRealSeat);
const close = (): void => dispatchEvent(AppEvent.NTF_CLOSE_FORTUNE_CAT_LAYER);

/** A mini-game with two boxes. One of them doubles the prize. */
export class FortuneCatDlg extends BaseDialog {
  override touchBlankClose = false;
  override needEnterAnim = false;
  startAction!: Armature;
  cat!: Armature;
  boxes: Armature[] = [];
  boxBtns: Button[] = [];
  exitAward!: Label;
  curAward!: Label;
  money!: Label;
  tip!: () => Node;
  /** The selected box, until the result arrives. */
  private guess: Armature | null = null;
  private isBusy = false;
  /** True while the result is shown. */
  private isOpening = false;
  private shown = 0;

  override onLoad(): void {
    super.onLoad();
    // after a reconnection, the server sends a running game again
    hearWhileAlive(this, { NTF_CAT_SELECT_RESULT: result => this.onResult(result), NTF_CLEAR_GAME_LAYER: close });
    this.startAction.listen('complete', () => (this.startAction.node.active = false));
    this.allowGuess(false);
  }
  override start(): void {
    this.upadteView();
  }

  upadteView(): void {
    const game = ownGame();
    if (this.isOpening) return;
    if (!game || game.status === State.kEnd || game.status === State.kClose) return close();
    const container = this.container!;
    container.stopAll();
    container.opacity = game.status === State.kStart ? 0 : 255;
    if (game.status === State.kStart) {
      this.startAction.node.active = true;
      this.startAction.play('FortuneCat_gamestart', 1);
      container.run(sequence(wait(1.2), fadeIn(1.5)));
    }
    this.shown = game.nextMoney;
    this.exitAward.text = `现在撤退可得奖励: ${game.nowMoney}`;
    this.curAward.text = `[第${game.curCount}/${game.totalCount}轮]本轮猜对可积攒奖励`;
    this.money.text = String(game.nextMoney);
    this.cat.play('FortuneCat_ingame');
    for (const box of this.boxes) {
      const ready = call(() => box.play('FortuneCat_game_box_ready', 0));
      box.node.run(
        sequence(
          scaleTo(0.2, 0.2),
          ready,
          scaleTo(0.2, 1.2),
          scaleTo(0.2, 1),
          call(() => this.allowGuess(true)),
        ),
      );
    }
  }
  private allowGuess(allowed: boolean): void {
    for (const button of this.boxBtns) button.interactable = allowed;
  }

  onClickBox(_event: unknown, box: string): void {
    // the box may still be fading in, while the player's finger is down from firing
    if (this.container!.opacity < 128) return;
    const chosen = box === 'box1' ? 1 : 2;
    this.guess = this.boxes[chosen - 1]!;
    this.isBusy = true;
    this.allowGuess(false);
    dispatchEvent(AppEvent.REQ_LUCKY_CAT, chosen);
  }
  private onResult(isRight: boolean | null): void {
    const box = this.guess;
    this.guess = null;
    if (this.isOpening) return;
    if (!box || isRight === null) {
      this.isBusy = false;
      return this.allowGuess(true);
    }
    this.isOpening = true;
    box.play('FortuneCat_game_box_start', 1);
    box.queue(`FortuneCat_game_box_${isRight ? 'boxopen' : 'boxerror'}`, 1);
    this.scheduleOnce(() => this.cat.play(isRight ? 'glad' : 'sad'), 1.2);
    this.scheduleOnce(() => this.tellResult(isRight), 2);
  }
  private tellResult(isRight: boolean): void {
    MusicUtil.playEffectMusic(isRight ? FISH_FORTUNE_CAT_TRUE : FISH_FORTUNE_CAT_FALSE);
    this.isBusy = false;
    prompt(isRight ? '恭喜你猜对了！' : '招财失败，再接再厉');
    const holder = this.money.node.parent!;
    const goOn = call(() => {
      this.isOpening = false;
      this.upadteView();
    });
    rollUp(holder, {
      from: this.shown,
      total: ownGame()?.nextMoney ?? this.shown,
      every: 0,
      steps: 13.5,
      write: chips => (this.money.text = String(chips)),
      ended: () => holder.run(sequence(scaleTo(0.2, 1.2), scaleTo(0.2, 1), goOn)),
    });
  }

  /** The close buttons and the back key only open a confirmation. */
  override onClose(): void {
    if (!this.isBusy) this.node.add(this.tip());
  }
}

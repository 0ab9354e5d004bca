/*
 * Shows the pool in a room and opens its dialog. Notifications refresh the amount or restart the
 * display for the player's membership. On start it also carries out a wish to join that was made
 * in the hall. The caption and the amount share one place in time: the caption fades before the
 * amount appears.
 */
import { type Armature, Component, call, fadeIn, fadeOut, forever, type Label, type Node, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { askForRecords } from './records.ts';

/**
 * The prize pool at the upper edge of the room. Members see its amount. Other players see the amount and an invitation by turns.
 */
export class PrizePoolNode extends Component {
  joinTex!: Node;
  unJoinTex!: Node;
  /** The amount for members, and the one for other players. */
  moneyNum1!: Label;
  moneyNum2!: Label;
  joinPrizeAction!: Armature;

  override start(): void {
    hearWhileAlive(this, {
      NTF_UPDATE_SYSTEM_PRIZE_CHIP: () => this.showChips(),
      NTF_UPDATE_JOIN_PRIZE_POOL_STATE: () => this.showState(),
      NTF_PLAY_PRIZE_POOL_LOTTERY_ACTION: () => this.joinPrizeAction.play('vorn_jackpot_framelight', 1),
    });
    this.showState();
    this.checkAutoJoinPool();
  }
  checkAutoJoinPool(): void {
    if (GameModel.getIsJoinPrizePool() || !HallModel.autoJoinPool) return;
    // The wish is cleared before the request is sent, so it leads to one request and not to
    // another in the next room.
    HallModel.autoJoinPool = false;
    dispatchEvent(AppEvent.REQ_JOIN_PRIZE_POOL, true);
  }

  private showChips(): void {
    this.moneyNum1.text = this.moneyNum2.text = MoneyUtil.thousandFormat(GameModel.prizePoolInfo.pp_chip);
  }
  private showState(): void {
    const joined = GameModel.getIsJoinPrizePool();
    for (const caption of [this.joinTex, this.unJoinTex]) {
      // An earlier animation may still be running or have left the caption transparent, so both
      // captions start afresh.
      caption.stopAll();
      caption.opacity = 255;
    }
    this.joinTex.active = joined;
    this.unJoinTex.active = !joined;
    this.moneyNum1.node.active = this.moneyNum2.node.active = false;
    // Refreshes the amount before its visibility changes. `joined` is fixed for this run; a change
    // of membership calls `showState` again, which stops the old animation.
    const chips = (shown: boolean) =>
      call(() => {
        this.showChips();
        (joined ? this.moneyNum1 : this.moneyNum2).node.active = shown;
      });
    // Members see the caption for 3 seconds, and after the fade the amount stays. For others a
    // round takes 4.5 + 0.5 + 14.5 + 0.5 = 20 seconds, with the amount visible from second 5 to
    // 19.5.
    if (joined) this.joinTex.run(sequence(wait(3), fadeOut(0.5), chips(true)));
    else this.unJoinTex.run(forever(sequence(wait(4.5), fadeOut(0.5), chips(true), wait(14.5), chips(false), fadeIn(0.5))));
  }

  clickBtn(): void {
    const tab = FishStorageModel.prizePoolType;
    // For a tab with records only the request is sent here. The other tabs open the dialog at
    // once.
    if (!askForRecords(tab)) dispatchEvent(AppEvent.VIEW_OPEN_PRIZE_POOL_DIALOG, tab);
  }
}

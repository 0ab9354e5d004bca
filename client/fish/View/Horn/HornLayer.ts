import { Component, call, isValid, moveBy, type Node, removeSelf, scaleTo, sequence, timers, wait } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { make, type Template } from '../../Common/template.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_HORN_TYPE } from '../../Core/AppDef.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { HornItem } from './HornItem.ts';

const WIDTH = 530;
/** Seconds in which a message moves by one unit. */
const PACE = 0.01;
/** How far a message moves beyond the left end, so that nothing of it is visible any more. */
const BEYOND = 15;
/** Delay of wins in the prize pool, in ms, because the room shows them first. */
const HELD_BACK = 2000;

/** The news strip, with news and other players' wins. It is hidden while there are no messages. */
export class HornLayer extends Component {
  /** Creates a message. */
  item!: Template;
  /** Clips the messages. They start at its right end. */
  pBg!: Node;
  /** True while a message is so long or so new that the next one has to wait. */
  private _bHas = false;
  /** Number of visible messages. */
  private _nShow = 0;
  private _dalayHandle: number | null = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_HORN: news => this.updateHorn(news) });
  }
  override start(): void {
    this.updateHorn(true);
  }
  override onDestroy(): void {
    super.onDestroy();
    timers.stop(this._dalayHandle);
  }

  /** Shows the next message. If there is none, the bar is hidden, and with `true` this happens without an animation. */
  updateHorn(news: ENUM_HORN_TYPE | true | null = null): void {
    if (news === ENUM_HORN_TYPE.PP_AWARD) this._startAwardRemainTime();
    else if (!this.node.active) this._enterEffect();
    else {
      this.node.stopAll();
      this.node.scale = WindowUtil.SCALE_FIT;
      if (!this._bHas) this._bHas = this.showNext();
      if (!this._bHas && this._nShow === 0) this._exitEffect(news === true);
    }
  }

  /** Starts the next message. Messages without a text are skipped. */
  private showNext(): boolean {
    for (let entry = HallModel.getHorn(); entry; entry = HallModel.getHorn()) {
      const line = make(this.item);
      if (line.get(HornItem)?.createLabelNode(entry)) {
        this.pBg.add(line);
        this.labelAction(line, entry.interval);
        return true;
      }
      line.destroy();
    }
    return false;
  }

  private labelAction(line: Node, interval: number): void {
    const way = WIDTH + line.width + BEYOND;
    const travel = way * PACE;
    const next = Math.min((WIDTH / 3 + line.width) * PACE + (interval || 0.1) + 0.1, travel);
    const then = (work: () => void) => call(() => isValid(this) && work());
    const yieldTurn = then(() => {
      this._bHas = false;
      this.updateHorn();
    });
    const leave = then(() => {
      this._nShow--;
      this.updateHorn();
    });
    this._nShow++;
    line.run(sequence(wait(next), yieldTurn));
    line.run(sequence(moveBy(travel, -way, 0), leave, removeSelf()));
  }

  private clear(): void {
    for (const line of [...this.pBg.children]) line.destroy();
    this._nShow = 0;
    this._bHas = false;
  }

  private _enterEffect(): void {
    this.clear();
    const fit = WindowUtil.SCALE_FIT;
    this.node.active = true;
    this.node.scale = 0.01;
    this.node.run(
      sequence(
        scaleTo(0.2, fit, 0.01 * fit),
        scaleTo(0.2, fit),
        call(() => this.updateHorn()),
      ),
    );
  }
  private _exitEffect(atOnce: boolean): void {
    this.clear();
    const fit = WindowUtil.SCALE_FIT;
    const hide = (): void => {
      this.node.active = false;
    };
    if (atOnce) hide();
    else this.node.run(sequence(scaleTo(0.2, fit, 0.02 * fit), scaleTo(0.2, 0.05 * fit, 0.01 * fit), call(hide)));
  }

  /** Shows delayed wins after a while. Further wins don't extend the delay. */
  private _startAwardRemainTime(): void {
    this._dalayHandle ??= timers.after(HELD_BACK, () => {
      this._dalayHandle = null;
      this.updateHorn();
    });
  }
}

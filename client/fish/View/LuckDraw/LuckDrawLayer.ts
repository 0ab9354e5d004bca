import { call, fadeIn, fadeOut, type Label, type Node, repeat, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { countDown } from '../../Common/Countdown.ts';
import { make, type Template } from '../../Common/template.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { LUCK_ENUM_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE, FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE_END } from '../../Core/AppRes.ts';
import { Draw, type DrawResult, type LuckPrize } from '../../Net/Web/luckDraw/types.ts';
import { LuckBoard } from './LuckBoard.ts';
import { LuckDrawAwardItem } from './LuckDrawAwardItem.ts';
import { getScale, orderOn, RING, stepsTo } from './ring.ts';

/** Seconds for the first prize, for each further prize, and for the blinking after each of them. */
const firstActionTime = 2;
const otherActionTime = 1;
const moveEndWaitTime = 0.8;
const flashingTimes = 2;

/** The daily board. A frame moves around a ring of prizes. One draw per day is free. */
export class LuckDrawLayer extends LuckBoard {
  bg!: Node;
  awardItem!: Template;
  selectBox!: Node;
  time!: Label;
  redRot!: Node;
  luckNum!: Label;
  blueRect!: Node;
  blueEllipse!: Node;
  protected readonly _category = LUCK_ENUM_TYPE.everyDay;
  /** The `index` of the prize in each cell. */
  private ring: number[] = [];
  /** Index of the cell where the frame stops after the last prize. */
  private posIndex = 0;
  private isFree = false;

  override start(): void {
    if (this.board) this.awaitFreeDraw(this.board.countdown ?? 0);
    hearWhileAlive(this, { VIEW_OPEN_LUCK_DRAW_LIMIT_DIALOG: () => this.pauseFreeDraw() });
  }

  protected showCells(awards: LuckPrize[]): void {
    const order = orderOn(DateUtil.getCurrentDay(), awards.slice(0, RING.length));
    this.ring = order.map(({ index }) => index);
    for (const [i, prize] of order.entries()) {
      const cell = make(this.awardItem);
      cell.setPosition(RING[i].x, RING[i].y);
      this.bg.add(cell);
      cell.get(LuckDrawAwardItem)?.refresh(prize);
    }
  }

  protected showLuck(luck = 0): void {
    this.luckNum.text = `幸运值:${luck}`;
    this.blueRect.y = 9 + (Math.min(luck, 100) / 100) * 108;
    this.blueEllipse.scale = getScale(luck);
  }

  protected override typeOf(tapped: Draw): Draw {
    return tapped === Draw.one && this.isFree ? Draw.free : tapped;
  }

  protected override luckDrawSucced(result: DrawResult): void {
    if (result.type === Draw.free) this.awaitFreeDraw(result.countdown ?? 0);
    super.luckDrawSucced(result);
  }

  protected beginLuckDraw(targets: number[]): number {
    this.placeFrame(this.posIndex);
    this.selectBox.active = true;
    const seconds = targets.map((_, k) => (k ? otherActionTime : firstActionTime));
    this.selectBox.run(sequence(...targets.map((target, k) => this.runMoveAction(target, seconds[k]))));
    return seconds.reduce((sum, walk) => sum + walk + moveEndWaitTime, 0);
  }

  private runMoveAction(target: number, seconds: number) {
    const from = this.posIndex;
    const steps = stepsTo(this.ring.indexOf(target), from);
    this.posIndex = (from + steps) % RING.length;
    const step = (i: number) =>
      call(() => {
        this.placeFrame((from + i) % RING.length);
        MusicUtil.playEffectMusic(i < steps ? FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE : FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE_END);
      });
    const half = moveEndWaitTime / flashingTimes / 2;
    const walk = Array.from({ length: steps }, (_, i) => sequence(step(i + 1), wait(seconds / steps)));
    return sequence(...walk, repeat(flashingTimes, sequence(fadeOut(half), fadeIn(half))));
  }
  private placeFrame(cell: number): void {
    this.selectBox.setPosition(RING[cell].x - 6, RING[cell].y + 5);
  }

  private awaitFreeDraw(seconds: number): void {
    const show = (left: number) => (this.time.text = `免费${DateUtil.getHHMMSSBySec(left)}`);
    const offer = (): void => {
      this.setFree(true);
      dispatchEvent(AppEvent.WEB_UPDATA_LUCK_DRAW_RED);
      dispatchEvent(AppEvent.NTF_UPDATA_LUCK_DRAW_DLG_RED, true);
    };
    this.setFree(false);
    if (seconds > 0) countDown(this.node, seconds, show, offer);
    else offer();
  }
  /** If the server refuses the free draw, the player can still pay for one with the same button. */
  private pauseFreeDraw(): void {
    this.setFree(false);
    this.time.node.active = false;
  }
  private setFree(isFree: boolean): void {
    this.isFree = this.redRot.active = isFree;
    this.time.node.active = !isFree;
    this.onePrice.text = isFree ? '免费' : `x${this.board?.once_price}`;
  }
}

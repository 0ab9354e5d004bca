/*
 * Shows how long it takes until the next fish event, with its title and icon. The data comes from
 * `GameModel.showBossTime`, which is read at the start and again with every update event. The
 * remaining time goes through the `nTime` setter, and the end of the count is announced by an
 * event.
 */
import type { Label, Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DateUtil } from '#main/Util/DateUtil';
import { Countdown } from '../../../Common/Countdown.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { FISH } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** Titles of the countdown, by the type of the next fish. */
const TITLES: Record<number, string> = {
  [FISH.BUBBLE]: '倍率鱼来袭',
  [FISH.KING]: 'BOSS来袭',
  [FISH.LIGHTNING]: '雷电降临',
  [FISH.ICE]: '极寒侵袭',
  [FISH.BOMB]: '炸弹狂欢',
  [FISH.WARHEAD_SHARK]: '弹头轰炸',
  [FISH.GOLDEN_SWORDFISH]: '黄金鱼潮',
  [FISH.GOLDEN_CLOWN]: '迷你黄金鱼潮',
  [FISH.CROWN]: '黄金倍率鱼潮',
};

/** A countdown to the next event in the room. */
export class FishBossShowTime extends Countdown {
  timeLabel!: Label;
  bossTxt!: Label;
  icon!: Sprite;

  override start(): void {
    super.start();
    hearWhileAlive(this, { EVT_UPDATE_BOSS_COME_TIME: () => this.updateView() });
    this.updateView();
  }

  /**
   * Repeats the inherited getter, because a class that overrides only the setter would make
   * reading `nTime` return undefined.
   */
  override get nTime(): number {
    return super.nTime;
  }
  override set nTime(seconds: number) {
    super.nTime = seconds;
    // A time that has already passed, or NaN, ends the countdown at once, so the closing event is
    // dispatched here too.
    if (!(seconds > 0)) this.timeOver();
  }

  updateView(): void {
    this.updateTimeView();
    const type = GameModel.showBossTime?.type;
    if (!type) return;
    // A type without a title keeps the previous text, but its icon is still updated.
    if (TITLES[type]) this.bossTxt.text = TITLES[type];
    CommonUtil.updateSpriteFrame(this.icon, GameConfig.getTaskFishIcon(type));
  }
  updateTimeView(): void {
    const time = GameModel.showBossTime?.time;
    // Converts tenths of a second and milliseconds to seconds: a time of 300 with 12000 passed
    // gives 30 - 12 = 18.
    if (time) this.nTime = time / 10 - GameModel.passTime / 1000;
  }

  protected override showTime(left: number): void {
    this.timeLabel.text = DateUtil.getMMSSBySec(Math.floor(left));
  }
  protected override timeOver(): void {
    super.timeOver();
    dispatchEvent(AppEvent.NFT_CLOSE_BOSS_COME_TIME);
  }
}

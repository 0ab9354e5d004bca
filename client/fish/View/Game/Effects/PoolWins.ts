/*
 * Shows prizes from the prize pool after a short delay. `fishPrizePoolAward` waits, checks that
 * the winner is still in the room and passes the award on. Level 1 is then celebrated in the
 * centre, and levels 2 and 3 at the winner's turret, both through `Podium`.
 */
import { AccountModel } from '#main/Models/AccountModel';
import { Moment } from '../../../Common/Moment.ts';
import { FISH_MUSIC_PRIZE_FIRST_AWARD, FISH_MUSIC_PRIZE_SECOND_AWARD } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { PrizePoolBinggo } from '../../PrizePool/PrizePoolBinggo.ts';
import type { PrizePoolFirst } from '../../PrizePool/PrizePoolFirst.ts';
import { viewOf } from '../Room/layers.ts';
import type { EffectStage } from './EffectStage.ts';
import { IN_MIDDLE, type Podium } from './Podium.ts';

/** The area of the highest prize. It is almost as wide as the window. */
const JACKPOT = { ...IN_MIDDLE, x: -490, width: 980 };
/** The area of the symbol and the amount of smaller prizes. */
const PRIZE = { x: -190, y: -34, width: 380, height: 236 };
/** Seconds until a prize is shown. */
const DELAY = 2;

/** Wins in the prize pool. */
export class PoolWins {
  constructor(
    private stage: EffectStage,
    private podium: Podium,
  ) {}

  fishPrizePoolAward = (award: { uid: number; plevel: number; pchip: number }): void => {
    // For this player's own prize the moment lasts 2.5 seconds, half a second longer than the
    // delay.
    if (award.uid === AccountModel.myId) Moment.last(this.stage.node, DELAY + 0.5);
    // The winner may leave during the delay, so the list is checked when it ends.
    // `_showPrizePoolAward` relies on this and reads the user without a check.
    this.stage.layer.scheduleOnce(() => {
      if (GameModel.userList.has(award.uid)) this._showPrizePoolAward(award);
    }, DELAY);
  };
  private _showPrizePoolAward({ uid, plevel, pchip }: { uid: number; plevel: number; pchip: number }): void {
    const { seatId, userInfo } = GameModel.userList.get(uid)!;
    // Other levels than 1, 2 and 3 show nothing.
    if (plevel === 1)
      this.podium.celebrateInMiddle(seatId, 'prefab_jackpot_top', {
        show: node => viewOf<PrizePoolFirst>(node).updateView(uid, pchip, userInfo.avatarurl, userInfo.nick, userInfo.avatar),
        sound: FISH_MUSIC_PRIZE_FIRST_AWARD,
        run: this.podium.toWinner(seatId, 150, 3),
        takes: JACKPOT,
      });
    else if (plevel === 2 || plevel === 3)
      this.podium.celebrateAt(seatId, plevel === 2 ? 'prefab_jackpot_med' : 'prefab_jeckpot_Equal', {
        show: node => viewOf<PrizePoolBinggo>(node).updateView(pchip),
        sound: FISH_MUSIC_PRIZE_SECOND_AWARD,
        takes: PRIZE,
      });
  }
}

import { call, moveTo, type Point, sequence, wait } from '#engine';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import {
  FISH_MUSIC_EFFCT_BINGO_1,
  FISH_MUSIC_EFFCT_BINGO_2,
  FISH_MUSIC_EFFCT_BINGO_3,
  FISH_MUSIC_EFFCT_BINGO_5,
} from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { FishBinggo } from '../Binggo/FishBinggo.ts';
import { FishBinggoBoss } from '../Binggo/FishBinggoBoss.ts';
import { FishBinggoOne } from '../Binggo/FishBinggoOne.ts';
import { FishBinggoSpecial } from '../Binggo/FishBinggoSpecial.ts';
import { FishBinggoTwoStepOne } from '../Binggo/FishBinggoTwoStepOne.ts';
import { FishBinggoTwoStepTwo } from '../Binggo/FishBinggoTwoStepTwo.ts';
import { fieldToScreen } from '../positions.ts';
import type { Bingo } from '../Room/layers.ts';
import type { EffectStage } from './EffectStage.ts';
import { fill, glideTime, type Podium, prefab } from './Podium.ts';

const { BINGGO, MONEY_FLY, NONE } = ENUM_ZORDER;

/** Celebrates large catches. */
export class BigWins {
  constructor(
    private stage: EffectStage,
    private podium: Podium,
  ) {}

  fishBinggo = (bingo: Bingo): void => {
    if (bingo.bingo === 1) this.showBingoNormal(bingo);
    else if (bingo.bingo === 2) this.showBingoMul(bingo);
    else if (bingo.bingo === 3) this.showBingoBoss(bingo);
    else if (bingo.bingo === 4) this.showBingoSpe(bingo);
  };
  showBingoNormal(bingo: Bingo): void {
    const show = fill(FishBinggoOne, panel => panel.refreshView(bingo));
    this.podium.celebrateAt(bingo.player, 'prefab_bingo1_B', { show, sound: FISH_MUSIC_EFFCT_BINGO_1 });
  }
  /** Moves the multiplier from the fish to the turret, where it is replaced by the amount. */
  showBingoMul(bingo: Bingo): void {
    const from = fieldToScreen(bingo.fPos);
    const to = this.stage.before(bingo.player, 150);
    if (!to) return;
    const show = fill(FishBinggoTwoStepTwo, panel => panel.refreshView(bingo));
    const arrives = call(node => {
      node.destroy();
      this.podium.celebrateAt(bingo.player, 'prefab_bingo2_B', { show, sound: FISH_MUSIC_EFFCT_BINGO_2 });
    });
    this.stage.spawnEffect(prefab('prefab_bingo2_A'), {
      at: from,
      z: BINGGO,
      show: fill(FishBinggoTwoStepOne, panel => panel.refreshView(bingo.mul)),
      run: sequence(wait(0.5), moveTo(glideTime(from, to), to.x, to.y), arrives),
    });
  }
  showBingoBoss(bingo: Bingo): void {
    const winner = GameModel.userList.get(bingo.userId);
    if (!winner) return;
    this.podium.celebrateInMiddle(bingo.player, 'prefab_bingo3_A', {
      show: fill(FishBinggoBoss, panel => panel.refreshView(winner.userInfo.nick, bingo)),
      sound: FISH_MUSIC_EFFCT_BINGO_3,
      run: this.podium.toWinner(bingo.player, 100, 2.57),
    });
  }
  showBingoSpe(bingo: Bingo): void {
    const show = fill(FishBinggoSpecial, panel => panel.refreshView(bingo));
    // below other celebrations, because these catches are followed by more wins
    this.podium.celebrateAt(bingo.player, 'prefab_bingo4_A', { show, sound: FISH_MUSIC_EFFCT_BINGO_3, z: NONE });
  }
  onSunderArmor = (at: Point, userId: number, money: number): void => {
    const seat = GameModel.seatOf(userId);
    if (seat === null) return;
    const show = fill(FishBinggo, panel => panel.initAwardNum(money));
    this.podium.celebrateAt(seat, 'prefab_Bingo5', { show, sound: FISH_MUSIC_EFFCT_BINGO_5 });
    this.stage.spawnEffect(prefab(`prefab_boss_coin_boom_${this.stage._getGoldOrSliver(seat)}`), {
      at: fieldToScreen(at),
      z: MONEY_FLY,
      flies: true,
    });
  };
}

import {
  type Action,
  type Component,
  type ComponentType,
  call,
  fadeOut,
  moveBy,
  moveTo,
  type Node,
  type Point,
  parallel,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import type { Events } from '#main/Event/EventTable';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import {
  FISH_MUSIC_EFFCT_AWARD,
  FISH_MUSIC_EFFCT_BINGO_1,
  FISH_MUSIC_EFFCT_BINGO_2,
  FISH_MUSIC_EFFCT_BINGO_3,
  FISH_MUSIC_EFFCT_BINGO_5,
  FISH_MUSIC_EFFCT_COINS,
  FISH_MUSIC_PRIZE_FIRST_AWARD,
  FISH_MUSIC_PRIZE_SECOND_AWARD,
} from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { FishBinggo } from '../Binggo/FishBinggo.ts';
import { FishBinggoBoss } from '../Binggo/FishBinggoBoss.ts';
import { FishBinggoOne } from '../Binggo/FishBinggoOne.ts';
import { FishBinggoSpecial } from '../Binggo/FishBinggoSpecial.ts';
import { FishBinggoTwoStepOne } from '../Binggo/FishBinggoTwoStepOne.ts';
import { FishBinggoTwoStepTwo } from '../Binggo/FishBinggoTwoStepTwo.ts';
import { FishBinggoWarhead } from '../Binggo/FishBinggoWarhead.ts';
import { FishBinggoWarheadAward } from '../Binggo/FishBinggoWarheadAward.ts';
import { type Bingo, layerOf, type WarheadBingo } from '../layers.ts';
import { fieldToScreen, inward, isAtTop } from '../positions.ts';
import { seatOf } from '../table.ts';
import type { Effect } from './EffectPlayer.ts';
import { PropFlight } from './PropFlight.ts';

const { BINGGO, MONEY_FLY } = ENUM_ZORDER;
/** What others win doesn't cover the own table. */
const OTHERS = 0.7;
/** Seconds that panels without an end of their own stay. */
const STAYS = 4;

const prefab = (name: string): string => `game/prefabVORN/${name}`;
const fill =
  <T extends Component>(type: ComponentType<T>, act: (panel: T) => void) =>
  (node: Node): void => {
    const panel = node.get(type);
    if (panel) act(panel);
  };
const goesAfter = (seconds: number): Action => sequence(wait(seconds), removeSelf());

/** Seconds of a flight that takes half a second for the first bit of way. */
export function glideTime(from: Point, to: Point): number {
  const unit = 70 * WindowUtil.SCALE_FIT;
  return 0.5 + 0.03 * Math.max(0, Math.hypot(to.x - from.x, to.y - from.y) / unit - 1);
}

/** Celebrates large wins: before the winner's turret, the largest in the middle of the screen. */
export class BigWins extends PropFlight {
  private inMiddle: Node | null = null;
  /** By seat. */
  private atTurrets: (Node | undefined)[] = [];

  /** There is one at a time: an older one makes room. */
  private takeMiddle(node: Node): void {
    const old = this.inMiddle;
    this.inMiddle = node;
    if (!old?.valid) return;
    old.stopAll();
    old.run(sequence(parallel(moveBy(0.25, 0, 160 * WindowUtil.SCALE_FIT), fadeOut(0.25)), removeSelf()));
  }
  private celebrateInMiddle(path: string, { show, ...effect }: Effect): void {
    const arrived = (node: Node): void => {
      this.takeMiddle(node);
      show?.(node);
    };
    this.spawnEffect(prefab(path), { at: this.middle, z: BINGGO, show: arrived, ...effect });
  }
  /** From the middle to the winner. */
  private toWinner(seat: number, distance: number, after: number): Action | undefined {
    const to = this.before(seat, distance);
    if (!to) return undefined;
    const leaves = call(() => {
      this.inMiddle = null;
    });
    return sequence(wait(after), leaves, parallel(moveTo(0.7, to.x, to.y), scaleTo(0.7, 0.25 * WindowUtil.SCALE_FIT)));
  }
  /** An older one stands small behind the new one until its amount has been read. */
  private takeTurret(seat: number, node: Node): void {
    const old = this.atTurrets[seat];
    this.atTurrets[seat] = node;
    if (!old?.valid) return;
    old.stopAll();
    const aside = parallel(moveBy(0.25, 0, inward(seat, 210)), scaleTo(0.25, 0.5 * old.scale));
    old.run(sequence(aside, wait(0.8), fadeOut(0.25), removeSelf()));
  }
  private celebrateAt(seat: number, path: string, { show, ...effect }: Effect): void {
    const at = this.before(seat, 150);
    const arrived = (node: Node): void => {
      this.takeTurret(seat, node);
      show?.(node);
    };
    if (at) this.spawnEffect(prefab(path), { at, z: BINGGO, size: this.isMine(seat) ? 1 : OTHERS, show: arrived, ...effect });
  }

  // ---- fish

  fishBinggo(bingo: Bingo): void {
    if (bingo.bingo === 1) this.showBingoNormal(bingo);
    else if (bingo.bingo === 2) this.showBingoMul(bingo);
    else if (bingo.bingo === 3) this.showBingoBoss(bingo);
    else if (bingo.bingo === 4) this.showBingoSpe(bingo);
  }
  showBingoNormal({ player, co }: Bingo): void {
    const show = fill(FishBinggoOne, panel => panel.refreshView(co));
    this.celebrateAt(player, 'prefab_bingo1_B', { show, sound: FISH_MUSIC_EFFCT_BINGO_1 });
  }
  /** The multiplier rises from the fish to the turret and becomes an amount. */
  showBingoMul(bingo: Bingo): void {
    const from = fieldToScreen(bingo.fPos);
    const to = this.before(bingo.player, 150);
    if (!to) return;
    const show = fill(FishBinggoTwoStepTwo, panel => panel.refreshView(bingo));
    const arrives = call(node => {
      node.destroy();
      this.celebrateAt(bingo.player, 'prefab_bingo2_B', { show, sound: FISH_MUSIC_EFFCT_BINGO_2 });
    });
    this.spawnEffect(prefab('prefab_bingo2_A'), {
      at: from,
      z: BINGGO,
      show: fill(FishBinggoTwoStepOne, panel => panel.refreshView(bingo.mul)),
      run: sequence(wait(0.5), moveTo(glideTime(from, to), to.x, to.y), arrives),
    });
  }
  showBingoBoss(bingo: Bingo): void {
    const winner = GameModel.userList.get(bingo.userId);
    if (!winner) return;
    this.celebrateInMiddle('prefab_bingo3_A', {
      show: fill(FishBinggoBoss, panel => panel.refreshView(winner.userInfo.nick, bingo)),
      sound: FISH_MUSIC_EFFCT_BINGO_3,
      run: this.toWinner(bingo.player, 100, 2.57),
    });
  }
  showBingoSpe(bingo: Bingo): void {
    const show = fill(FishBinggoSpecial, panel => panel.refreshView(bingo));
    this.celebrateAt(bingo.player, 'prefab_bingo4_A', { show, z: undefined, sound: FISH_MUSIC_EFFCT_BINGO_3 });
  }
  onSunderArmor(at: Point, userId: number, money: number): void {
    const seat = seatOf(userId);
    if (seat === null) return;
    const show = fill(FishBinggo, panel => panel.initAwardNum(money));
    this.celebrateAt(seat, 'prefab_Bingo5', { show, sound: FISH_MUSIC_EFFCT_BINGO_5 });
    this.spawnEffect(prefab(`prefab_boss_coin_boom_${this._getGoldOrSliver(seat)}`), { at: fieldToScreen(at), z: MONEY_FLY });
  }

  // ---- weapons

  playerUseWarhead({ u, g, a }: { u: number; g?: number; a?: number }): void {
    const seat = seatOf(u);
    if (seat !== null) this.fishWarheadBinggo({ player: seat, userId: u, co: g ?? 0, award: a ?? 0 });
  }
  fishWarheadBinggo(bingo: WarheadBingo): void {
    if (bingo.award > 0) this.fishWarheadBinggoAward(bingo);
    else this.fishWarheadBinggoNormal(bingo);
  }
  fishWarheadBinggoNormal({ player, co }: WarheadBingo): void {
    const show = fill(FishBinggoWarhead, panel => panel.refreshView(co));
    this.showBlastWin(player, 'prefab_NbombBingo', show);
  }
  fishWarheadBinggoAward(bingo: WarheadBingo): void {
    const show = fill(FishBinggoWarheadAward, panel => panel.refreshView(bingo));
    this.showBlastWin(bingo.player, 'prefab_NbombBingo_combo', show);
  }
  private showBlastWin(seat: number, path: string, show: (node: Node) => void): void {
    const effect = { show, sound: FISH_MUSIC_EFFCT_COINS };
    if (this.isMine(seat)) this.celebrateInMiddle(path, effect);
    else this.celebrateAt(seat, path, { ...effect, at: this.before(seat, 200) ?? undefined, size: 0.6 });
  }
  showHarpoonBingo(seat: number, amount: number): void {
    if (!(amount > 0)) return;
    const show = fill(FishBinggo, panel => panel.initAwardNum(amount, 0.7));
    const path = 'harpoon/prefab_fish312_harpoon_bingo';
    this.celebrateAt(seat, path, { show, sound: FISH_MUSIC_EFFCT_AWARD, run: goesAfter(STAYS) });
  }

  // ---- what the features of the room pay

  showBingoShip(seat: number, amount: number, score: number): void {
    const show = (node: Node): void =>
      layerOf<{ updateView(amount: number, score: number): void }>(node).updateView?.(amount, score);
    const effect = { show, sound: FISH_MUSIC_EFFCT_AWARD };
    if (this.isMine(seat)) this.celebrateInMiddle('pirateShip/prefab_hdbz', effect);
    else this.celebrateAt(seat, 'pirateShip/prefab_hdbz', { ...effect, size: 0.45 });
  }
  showThiefElvesAward({ player, awardList }: Events['NTF_SHOW_THIEF_ELVES_AWARD']): void {
    const show = (node: Node): void =>
      layerOf<{ refresh(...award: unknown[]): void }>(node).refresh?.(awardList, player, isAtTop(player));
    this.celebrateAt(player, 'thiefElves/prefab_thief_evles_award_item', { show, size: 1, run: goesAfter(STAYS) });
  }
  fishPrizePoolAward(award: { uid: number; plevel: number; pchip: number }): void {
    this.scheduleOnce(() => {
      if (GameModel.userList.has(award.uid)) this._showPrizePoolAward(award);
    }, 2);
  }
  private _showPrizePoolAward({ uid, plevel, pchip }: { uid: number; plevel: number; pchip: number }): void {
    const { seatId, userInfo } = GameModel.userList.get(uid)!;
    const show =
      (...data: unknown[]) =>
      (node: Node): void =>
        layerOf<{ updateView(...data: unknown[]): void }>(node).updateView?.(...data);
    if (plevel === 1)
      this.celebrateInMiddle('prefab_jackpot_top', {
        show: show(uid, pchip, userInfo.avatarurl, userInfo.nick, userInfo.avatar),
        sound: FISH_MUSIC_PRIZE_FIRST_AWARD,
        run: this.toWinner(seatId, 150, 3),
      });
    else if (plevel === 2 || plevel === 3)
      this.celebrateAt(seatId, plevel === 2 ? 'prefab_jackpot_med' : 'prefab_jeckpot_Equal', {
        show: show(pchip),
        sound: FISH_MUSIC_PRIZE_SECOND_AWARD,
      });
  }
}

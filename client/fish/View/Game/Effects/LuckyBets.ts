import {
  fadeIn,
  fadeOut,
  moveBy,
  moveTo,
  Node,
  type Point,
  parallel,
  type Rect,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { goesAfter } from '../../../Common/motions.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { FISH_MUSIC_COIN_CANNON, FISH_MUSIC_EFFCT_AWARD } from '../../../Core/AppRes.ts';
import { wonDigits } from '../Binggo/FishBinggo.ts';
import { FishFatal } from '../Binggo/FishFatal.ts';
import { inward, isAtTop } from '../positions.ts';
import type { Member } from '../RoomLayer.ts';
import { centred, Rank, Spot, times } from '../Spot.ts';
import type { EffectStage } from './EffectStage.ts';
import type { MoneyFlight } from './MoneyFlight.ts';
import type { Podium } from './Podium.ts';

const { PROP_FLY } = ENUM_ZORDER;
const SIZE = 0.55;
/** Distances from the centre of the turret towards the centre of the screen, in the order in which they are tried. */
const ASIDE = [0, 60, 120, 180, 240, 300, 360, -120, -180, -240];

/** Shows a lucky bet at a turret, and its total. */
export class LuckyBets implements Member {
  /** Multiples of running bets, by position on the screen. */
  private actionNodePool: Node[][] = [[], [], [], []];

  constructor(
    private stage: EffectStage,
    private podium: Podium,
    private money: MoneyFlight,
  ) {}

  onFatalStart = (seat: number, money: number, multiple: number): void => {
    const from = this.stage.before(seat, 60);
    const to = this.stage.before(seat, 160);
    if (!from || !to) return;
    this.stage.spawnEffect('game/prefabVORN/prefab_poker_coin_boom', {
      at: from,
      z: PROP_FLY,
      flies: true,
      sound: this.stage.isMine(seat) ? FISH_MUSIC_COIN_CANNON : undefined,
      show: node => {
        if (isAtTop(seat)) node.angle = -180;
      },
    });
    this.stackMultiple(seat, multiple, from, to);
    if (money > 0) this.money.createMoneyNum(seat, money);
  };
  /** Shows the newest multiple at the turret, and moves the previous ones away. */
  private stackMultiple(seat: number, multiple: number, from: Point, to: Point): void {
    const stack = this.actionNodePool[GameConfig.getTopoSeat(seat)];
    for (const earlier of stack) if (earlier.valid) earlier.run(moveBy(0.2, 0, inward(seat, 55)));
    const place = this.stage.place(new Node(), { at: to, z: PROP_FLY });
    stack.push(place);
    const label = place.add(wonDigits(`x${multiple}`).node);
    this.keepOffWins(place, times(centred(label.width, label.height), SIZE * WindowUtil.SCALE_FIT));
    // the label starts small and at the turret
    Object.assign(label, { opacity: 0, scale: 0.2, y: (from.y - to.y) / WindowUtil.SCALE_FIT });
    label.run(parallel(fadeIn(0.2), scaleTo(0.2, SIZE), moveTo(0.2, 0, 0)));
    place.run(sequence(wait(1.2), fadeOut(0.5), removeSelf()));
  }
  /** Moves a multiple to the side while there is a win in front of the turret. */
  private keepOffWins(place: Node, box: Rect): void {
    const spot = Spot.of(place);
    const { x } = place;
    const inwards = Math.sign(this.stage.middle.x - x) * WindowUtil.SCALE_FIT;
    spot.take(box, Rank.amount, () => {
      const places = ASIDE.map(way => ({ x: x + way * inwards, y: place.y }));
      place.x = (spot.firstFree(places, box, Rank.win) ?? places[0]).x;
    });
  }
  onFatalOver = (seat: number, money: number, type = 1): void => {
    this.actionNodePool[GameConfig.getTopoSeat(seat)] = [];
    const show = (node: Node): void => {
      node.get(FishFatal)?.updateView(money);
      const { scale, x, y } = node;
      // the total starts small and at the turret
      node.scale = 0.2 * scale;
      node.y -= inward(seat, 100);
      node.run(parallel(scaleTo(0.2, scale), moveTo(0.2, x, y)));
    };
    const effect = { z: PROP_FLY, size: 1, sound: FISH_MUSIC_EFFCT_AWARD, show, run: goesAfter(3.2) };
    this.podium.celebrateAt(seat, `prefab_fatal_over_${type}`, effect);
  };
  clear(): void {
    for (const label of this.actionNodePool.flat()) label.destroy();
    this.actionNodePool = [[], [], [], []];
  }
}

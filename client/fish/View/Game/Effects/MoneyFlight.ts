import {
  type Action,
  bezierTo,
  Clips,
  call,
  curve,
  Digits,
  ease,
  fadeIn,
  fadeOut,
  hide,
  instantiate,
  jumpBy,
  moveTo,
  type Node,
  NodePool,
  type Point,
  type Prefab,
  parallel,
  removeSelf,
  type Sprite,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { bob } from '../../../Common/motions.ts';
import { NodePoolChild } from '../../../Common/NodePoolChild.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_EFFCT_GET_COIN, FISH_MUSIC_EFFCT_GET_MORE, FISH_PRIZE_POOL_TICKET } from '../../../Core/AppRes.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { fieldToScreen } from '../positions.ts';
import type { Member } from '../RoomLayer.ts';
import { centred, Spot } from '../Spot.ts';
import { type EffectStage, flightTime } from './EffectStage.ts';

export type DropLayout = Record<string, Point[]>;

/** Layouts from this number on are bursts. In the others, the coins jump in a row. */
const BURST = 1000;
/** From this number of coins on, the sound is that of many coins. */
const MANY = 6;
const PACE = 1.5;

/** Position of the won amount, relative to the player's portrait, and its anchor. */
const AMOUNT: [x: number, y: number, anchorX: number, anchorY: number][] = [
  [35, 55, 1, 0],
  [-35, 55, 0, 0],
  [-35, -55, 0, 1],
  // next to the bubble that may be above the drawers
  [25, -55, 0, 1],
];

/** Scale of other players' amounts. */
const OTHERS = 0.75;
/** Size of a character at full scale. */
const GLYPH = { width: 36, height: 50 };
/** Minimum space between two amounts in a line, so that they can't be read as one number. */
const ASIDE = 22;
/** Scale of the amount. It grows with the number of coins. */
const amountSize = (coins: number): number => Math.min(0.58 + 0.025 * coins, 1.15);

/** Returns the layout in the scale of the window. */
export const fitted = (layout: DropLayout | null): DropLayout =>
  Object.fromEntries(
    Object.entries(layout ?? {}).map(([key, points]) => [
      key,
      points.map(({ x, y }) => ({ x: x * WindowUtil.SCALE_FIT, y: y * WindowUtil.SCALE_FIT })),
    ]),
  );

interface Payout {
  seat: number;
  at: Point;
  to: Point;
  /** Positions of the coins around the fish. */
  drops: Point[];
  amount: number;
}

/** Two pools: one for this player, and one for the other players. */
type Pools = [own: NodePool, others: NodePool];

/** Coins and amounts that fly to a seat. */
export class MoneyFlight implements Member {
  coinJson!: DropLayout;
  /** Coins on the money plates that light up, by position on the screen. */
  purses: Node[] = [];

  private _coinInfo: DropLayout = {};
  _goldCoinPool = new NodePool(NodePoolChild);
  _silverCoinPool = new NodePool(NodePoolChild);
  _goldMoneyNumPool = new NodePool();
  _silverMoneyNumPool = new NodePool();

  constructor(private stage: EffectStage) {}

  enter(): void {
    this._coinInfo = fitted(this.coinJson);
  }
  destroy(): void {
    for (const pool of [...this.coins, ...this.numbers]) pool.clear();
  }
  private get coins(): Pools {
    return [this._goldCoinPool, this._silverCoinPool];
  }
  private get numbers(): Pools {
    return [this._goldMoneyNumPool, this._silverMoneyNumPool];
  }

  createMoney = (seat: number, from: Point, amount: number, layout: number, _kind?: number, tickets = 0): void => {
    const drops = this._coinInfo[layout];
    const to = this.stage.purseOf(seat);
    if (!drops || !(amount > 0) || !to) return;
    const at = fieldToScreen(from);
    if (tickets > 0) this._createPrizePoolTicket(seat, at);
    const metal = this.stage._getGoldOrSliver(seat);
    const payout = { seat, at, to, drops, amount };
    this.stage.load(`game/prefabVORN/prefab_coin_${metal}`, prefab => {
      if (layout >= BURST) this._createCircleMoney(prefab, payout);
      else if (isIn('game')) this._createOrderMoney(prefab, payout);
    });
    this.stage.load(`game/prefabVORN/prefab_money_num_${metal}`, prefab => this.showWon(prefab, payout));
  };

  /** Coins fly apart, wait for a moment, and then fly to the seat one after another. */
  private _createCircleMoney(prefab: Prefab, payout: Payout): void {
    const { seat, at, to, drops } = payout;
    const fit = WindowUtil.SCALE_FIT;
    const seconds = flightTime(at, to, PACE);
    for (const [i, { x, y }] of drops.entries()) {
      const start = { x: at.x + x, y: at.y + y };
      const coin = this.takeCoin(prefab, seat, at, i);
      coin.scale = 0.5 * fit;
      coin.run(
        sequence(
          parallel(ease(curve.quartOut, moveTo(0.15, start.x, start.y)), ease(curve.backOut, scaleTo(0.15, fit))),
          wait(1.2 + 0.03 * i),
          this.flyHome(payout, i, seconds, { x: to.x, y: start.y }, { x: to.x, y: to.y + (start.y - to.y) / 3 }),
        ),
      );
    }
  }
  /** Coins in a row jump one after another, and then follow each other to the seat. */
  private _createOrderMoney(prefab: Prefab, payout: Payout): void {
    const { seat, at, to, drops } = payout;
    const bend = { x: to.x, y: at.y };
    for (const [i, { x, y }] of drops.entries()) {
      const start = { x: at.x + x, y: at.y + y };
      const hops = sequence(wait(0.05 * i), jumpBy(0.7, 0, 0, 40, 2), wait(0.2));
      const flight = this.flyHome(payout, i, flightTime(start, to, PACE), bend, bend);
      this.takeCoin(prefab, seat, start, i).run(sequence(hops, flight));
    }
  }
  private takeCoin(prefab: Prefab, seat: number, at: Point, index: number): Node {
    const metal = this.stage._getGoldOrSliver(seat);
    let coin = this.coins[metal - 1].get();
    if (!coin) {
      coin = instantiate(prefab);
      coin.get(NodePoolChild)?.reuse();
    }
    // each coin starts a little later in its animation than the previous one
    coin.get(Clips)?.advance(index * 0.09);
    coin.scale = WindowUtil.SCALE_FIT;
    coin.setPosition(at.x, at.y);
    return this.stage.flights.add(coin, metal % 2);
  }
  /** Moves a coin to the seat. The first coin also shows the amount there. */
  private flyHome({ seat, to, drops, amount }: Payout, index: number, seconds: number, c1: Point, c2: Point): Action {
    const pool = this.coins[this.stage._getGoldOrSliver(seat) - 1];
    return sequence(
      call(() => {
        if (!index && this.stage.isMine(seat))
          MusicUtil.playEffectMusic(drops.length >= MANY ? FISH_MUSIC_EFFCT_GET_MORE : FISH_MUSIC_EFFCT_GET_COIN);
      }),
      parallel(bezierTo(seconds, c1, c2, to), scaleTo(seconds, 0.55 * WindowUtil.SCALE_FIT)),
      call(coin => {
        if (!index) this.createMoneyNum(seat, amount);
        this.pulsePurse(seat, to);
        pool.put(coin);
      }),
    );
  }
  private pulsePurse(seat: number, at: Point): void {
    const purse = this.purses[GameConfig.getTopoSeat(seat)];
    if (!purse) return;
    const size = WindowUtil.SCALE_FIT;
    purse.stopAll();
    purse.active = true;
    purse.setPosition(at.x, at.y);
    purse.scale = 1.25 * size;
    purse.run(
      sequence(
        scaleTo(0.12, size),
        call(() => {
          purse.active = false;
        }),
      ),
    );
  }

  // ---- amounts

  /** Shows the amount where the fish was caught. */
  private showWon(prefab: Prefab, { seat, at, drops, amount }: Payout): void {
    const metal = this.stage._getGoldOrSliver(seat);
    const pool = this.numbers[metal - 1];
    const label = pool.get() ?? instantiate(prefab);
    const size = amountSize(drops.length) * (this.stage.isMine(seat) ? 1 : OTHERS) * WindowUtil.SCALE_FIT;
    label.opacity = 255;
    label.scale = 0.4 * size;
    this.stage.node.add(label, metal % 2);
    Spot.of(label).standNear(
      at,
      centred(`+${amount}`.length * GLYPH.width * size + 2 * ASIDE * WindowUtil.SCALE_FIT, GLYPH.height * size),
    );
    write(label, amount);
    label.run(ease(curve.backOut, scaleTo(0.2, size)));
    label.run(
      sequence(
        wait(0.8),
        fadeOut(0.3),
        call(() => pool.put(label)),
      ),
    );
  }
  /** Shows the amount next to the player's portrait. */
  createMoneyNum = (seat: number, amount: number): void => {
    const metal = this.stage._getGoldOrSliver(seat);
    this.stage.load(`game/prefabVORN/prefab_money_num_${metal}`, prefab => {
      const head = this.stage.seats?.getHeadWordPos(seat);
      if (!head) return;
      const place = GameConfig.getTopoSeat(seat);
      const name = `Money${place}`;
      let label = this.stage.node.child(name);
      if (!label) {
        const [x, y, anchorX, anchorY] = AMOUNT[place];
        const at = this.stage.node.toLocal(head);
        label = instantiate(prefab);
        Object.assign(label, { name, anchorX, anchorY, scale: 0.5 * WindowUtil.SCALE_FIT });
        label.setPosition(at.x + x * WindowUtil.SCALE_FIT, at.y + y * WindowUtil.SCALE_FIT);
        label.addComponent(new Spot());
        this.stage.node.add(label, metal % 2);
      }
      label.stopAll();
      label.visible = true;
      label.opacity = 0;
      write(label, amount);
      label.run(sequence(fadeIn(0.5), wait(1), hide()));
    });
  };

  /** Shows one ticket for the prize pool, whatever their number is. */
  private _createPrizePoolTicket(seat: number, at: Point): void {
    const { DEVICE_W: w, DEVICE_H: h, SCALE_FIT: fit } = WindowUtil;
    const to = { x: w / 2, y: h - 10 * fit };
    const ticket: Sprite = CommonUtil.addSprite(FISH_PRIZE_POOL_TICKET.replace('%d', String(this.stage._getGoldOrSliver(seat))));
    ticket.node.setPosition(at.x, at.y - 10 * fit);
    ticket.node.scale = fit;
    this.stage.flights.add(ticket.node, ENUM_ZORDER.PROP_FLY);
    ticket.node.run(
      sequence(
        parallel(moveTo(0.2, at.x, at.y + 15 * fit), sequence(scaleTo(0.2, 0.6 * fit), scaleTo(0.2, fit))),
        bob(4),
        bezierTo(flightTime(at, to, 1), { x: to.x, y: at.y }, { x: to.x, y: to.y + (at.y - to.y) / 3 }, to),
        call(() => dispatchEvent(AppEvent.NTF_PLAY_PRIZE_POOL_LOTTERY_ACTION)),
        removeSelf(),
      ),
    );
  }
}

function write(label: Node, amount: number): void {
  const digits = label.child('digits')!.get(Digits)!;
  digits.text = `+${amount}`;
  const { width, height } = digits.node;
  label.setSize(width, height);
  label.child('ground')?.setSize(1.6 * width, 0.9 * height);
  for (const part of label.children) part.setPosition((0.5 - label.anchorX) * width, (0.5 - label.anchorY) * height);
}

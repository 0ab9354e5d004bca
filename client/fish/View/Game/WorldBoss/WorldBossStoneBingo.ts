import { type Clips, Component, call, type Label, type Node, type Point, random, scaleTo, sequence, wait } from '#engine';
import { rollUp } from '../../../Common/rollUp.ts';

const TICK = 0.05;
/** Number of steps after which a part is shown completely. */
const TICKS = 10;

/** The amount after each part. The first parts tend to be small, so that the last one is a surprise. */
function partEnds(total: number, parts: number): number[] {
  const ends: number[] = [];
  let cap = 100 / parts;
  let end = 0;
  for (let part = 1; part < parts; part++) {
    const share = Math.ceil(random() * cap);
    if (share < cap) cap += cap - share;
    end = Math.min(total, end + Math.ceil((share * total) / 100));
    ends.push(end);
  }
  return [...ends, total];
}

/** The award for a set of three stones. */
export class WorldBossStoneBingo extends Component {
  numNode!: Label;
  stonePos: Node[] = [];
  action!: Clips;

  override onLoad(): void {
    super.onLoad();
    this.action.listen('finished', () => this.node.destroy());
  }

  /** Position of a stone in the window, when the view has opened. */
  getStoneWorldPos(index: number): Point {
    const place = this.stonePos[index];
    return place ? this.node.toWorld(place) : { x: 0, y: 0 };
  }
  initAwardNum(amount: number): void {
    this.numNode.node.active = true;
    this.numNode.text = String(amount);
  }

  /** Shows this player's award. The amount grows with each stone. */
  updateAddMoney(total: number, parts: number, interval: number): void {
    const ends = partEnds(total, Math.max(2, parts));
    const rolls = ends.flatMap((end, i) => [wait(interval), call(() => this.roll(ends[i - 1] ?? 0, end, i + 1, interval))]);
    this.node.run(sequence(...rolls));
  }
  private roll(from: number, to: number, part: number, interval: number): void {
    const step = Math.max(1, Math.floor(((to - from) * TICK) / (interval - 0.3)));
    const values = Array.from({ length: TICKS - 1 }, (_, i) => from + step * (i + 1)).filter(value => value < to);
    const ticks = [...values, to].flatMap(value => [wait(TICK), call(() => this.initAwardNum(value))]);
    this.initAwardNum(from);
    this.numNode.node.stopAll();
    this.numNode.node.run(sequence(...ticks, wait(0.1), scaleTo(0.2, 1 + 0.1 * part)));
  }

  /** Shows another player's award. The amount counts up without stopping. */
  updateMoney(total: number): void {
    this.initAwardNum(0);
    rollUp(this.numNode.node, { total, every: TICK, write: amount => this.initAwardNum(amount) });
  }
}

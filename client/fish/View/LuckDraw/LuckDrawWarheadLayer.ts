import { type Armature, call, type Label, random, sequence, wait } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { LUCK_ENUM_TYPE } from '../../Core/AppDef.ts';
import { FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE, FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE_END } from '../../Core/AppRes.ts';
import type { LuckPrize } from '../../Net/Web/luckDraw/types.ts';
import { LuckBoard } from './LuckBoard.ts';
import type { LuckDrawAwardItem } from './LuckDrawAwardItem.ts';

/** Seconds of each jump, and of the pause at a prize. */
const otherActionTime = 0.15;
const moveEndWaitTime = 1.5;
const HOPS = 10;
/** The type of light for each cell. The first six are mirrored. */
const LIGHTS = 'CBBCEDDEA';
const LAST = LIGHTS.length - 1;

/** Nine random cells, never the same one twice in a row, followed by the target. */
function hopsTo(target: number): number[] {
  const hops = [Math.floor(random() * LIGHTS.length)];
  while (hops.length < HOPS - 1) hops.push((hops.at(-1)! + 1 + Math.floor(random() * LAST)) % LIGHTS.length);
  if (hops.at(-1) === target) hops[HOPS - 2] = target === LAST ? 0 : LAST;
  return [...hops, target];
}

/** The warhead board. A light jumps between nine cells. */
export class LuckDrawWarheadLayer extends LuckBoard {
  nodeList: LuckDrawAwardItem[] = [];
  energyNum!: Label;
  drawAction!: Armature;
  protected readonly _category = LUCK_ENUM_TYPE.warhead;

  protected showCells(awards: LuckPrize[]): void {
    for (const [i, prize] of awards.filter(({ award }) => award).entries()) this.nodeList[i]?.refresh(prize);
  }

  protected showLuck(luck?: number): void {
    if (luck !== undefined) this.energyNum.text = `能量值: ${luck}`;
  }

  protected beginLuckDraw(targets: number[]): number {
    const seconds = HOPS * otherActionTime + moveEndWaitTime;
    // the light of the first prize starts one jump later than the others
    for (const [k, target] of targets.entries())
      this.node.run(sequence(wait(Math.max(otherActionTime, k * seconds)), this.runMoveAction(target)));
    return targets.length * seconds;
  }

  private runMoveAction(target: number) {
    const hops = hopsTo(target).map(cell =>
      sequence(
        call(() => this.playAction(cell)),
        wait(otherActionTime),
      ),
    );
    return sequence(
      ...hops,
      call(() => this.playAction(target, '_hold')),
    );
  }

  private playAction(cell: number, hold = ''): void {
    const place = this.nodeList[cell]?.node;
    if (!place) return;
    const { node } = this.drawAction;
    node.active = true;
    node.setPosition(place.x, place.y);
    node.scaleX = cell < 6 ? -1 : 1;
    this.drawAction.play(`vorn_Luckdraw_${LIGHTS[cell]}${hold}`, 1);
    MusicUtil.playEffectMusic(hold ? FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE_END : FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE);
  }
}

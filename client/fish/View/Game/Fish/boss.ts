import type { Component, Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { FishEntity } from '../../../FishEntity.ts';

/** What the body of the world boss offers. */
interface BossActor extends Component {
  /** 1 moving, 2 violent, 3 weak. */
  state: number;
  bFlipY: boolean;
  flash(): void;
}
/** What its root offers. */
interface BossRoot extends Component {
  hideBoss(to: Point): void;
}

const MOVING = 1;

export const bossActor = (fish: FishEntity): BossActor | undefined =>
  fish.fishNode?.components.find((c): c is BossActor => 'bFlipY' in c && 'state' in c);

/** An angry or weak boss stays in the middle of the field. */
export function holdBoss(fish: FishEntity): void {
  fish.notMove = (bossActor(fish)?.state ?? 0) > MOVING;
  if (!fish.notMove) return;
  const root = fish.node.components.find((c): c is BossRoot => 'hideBoss' in c);
  root?.hideBoss({ x: WindowUtil.DEVICE_W / 2, y: fish.node.y });
  fish.inScreen = true;
}

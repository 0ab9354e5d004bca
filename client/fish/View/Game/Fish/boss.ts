/*
 * Finds the boss component of a fish by its members and, while its state is above 1, stops the
 * fish and holds it in the middle column of the window.
 */
import { WindowUtil } from '#main/Util/WindowUtil';
import type { FishEntity } from '../../../FishEntity.ts';
import type { WorldBossAction } from '../WorldBoss/WorldBossAction.ts';
import type { WorldBossCollider } from '../WorldBoss/WorldBossCollider.ts';

const MOVING = 1;

export const bossActor = (fish: FishEntity): WorldBossAction | undefined =>
  fish.fishNode?.components.find((c): c is WorldBossAction => 'bFlipY' in c && 'state' in c);

/** Keeps an angry or weak boss in the centre of the field. */
export function holdBoss(fish: FishEntity): void {
  // A fish without such a component counts as state 0, so its `notMove` becomes false.
  fish.notMove = (bossActor(fish)?.state ?? 0) > MOVING;
  if (!fish.notMove) return;
  const root = fish.node.components.find((c): c is WorldBossCollider => 'hideBoss' in c);
  // Only x is centred; the height stays as it is.
  root?.hideBoss({ x: WindowUtil.DEVICE_W / 2, y: fish.node.y });
  fish.inScreen = true;
}

import {
  type Action,
  blink,
  call,
  fadeOut,
  moveTo,
  Node,
  parallel,
  removeSelf,
  repeat,
  rotateBy,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { FISH } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { FishEntity } from '../../../FishEntity.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { screenToField } from '../positions.ts';

const spin = (tenths: number): Action => repeat(tenths, rotateBy(0.1, 80));
/** Scales a fish to an absolute size. Mirrored fish stay mirrored. */
const grow = (seconds: number, { node }: FishEntity, size: number): Action =>
  scaleTo(seconds, size * Math.sign(node.scaleX), size * Math.sign(node.scaleY));

/** Animations of caught fish, by their `dtype` in the fish table. All other fish disappear immediately. */
const DEATHS: Record<number, (fish: FishEntity) => Action> = {
  1: () => sequence(wait(1), fadeOut(0.4)),
  2: fish => parallel(sequence(grow(0.1, fish, 1.2), wait(2)), spin(21)),
  3: fish => sequence(grow(0.2, fish, 1.5), fadeOut(0.4)),
  4: fish => sequence(grow(0.2, fish, 1.5), scaleTo(0.4, 0)),
  5: () => parallel(wait(1.7), spin(17)),
  6: () => blink(1, 3),
};

/** The dragon grows and trembles until it bursts. */
const burst = (fish: FishEntity): Action =>
  sequence(
    parallel(grow(0.9, fish, 1.25 * WindowUtil.SCALE_FIT), repeat(9, sequence(rotateBy(0.05, 5), rotateBy(0.05, -5)))),
    parallel(grow(0.3, fish, 1.6 * WindowUtil.SCALE_FIT), fadeOut(0.3)),
  );

/** Spins the fish to the turret of the player who has caught it. */
function toTurret({ delegate, flyTo, node }: FishEntity): Action {
  const turret = delegate?.seats?.getTurretPos(flyTo);
  const { x, y } = turret ? screenToField(turret) : node;
  return parallel(moveTo(1, x, y), repeat(10, rotateBy(0.1, 72)));
}

/** Moves the picture to a new node that spins away, so that the fish itself can be destroyed immediately. */
function leavePicture(fish: Node, bubble: Node | null): void {
  if (!fish.parent) return;
  const picture = new Node();
  picture.setPosition(fish.x, fish.y);
  picture.angle = fish.angle;
  picture.scaleX = fish.scaleX;
  picture.scaleY = fish.scaleY;
  fish.parent.add(picture, fish.z);
  for (const part of [...fish.children]) if (part !== bubble) picture.add(part);
  const away = parallel(scaleTo(0.4, fish.scaleX * 1.2, fish.scaleY * 1.2), rotateBy(0.4, 360), fadeOut(0.4));
  picture.run(sequence(away, removeSelf()));
}

function deathOf(fish: FishEntity, special: boolean): Action | null {
  if (fish.type === FISH.HARPOON) return toTurret(fish);
  if (fish.type === FISH.SEA_GOD) {
    dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_DIE);
    return wait(3);
  }
  if (special) return burst(fish);
  return DEATHS[fish.fishData?.dtype ?? 1]?.(fish) ?? null;
}

export function playDeath(fish: FishEntity, special: boolean): void {
  const { node, id } = fish;
  const remove = (): void => {
    if (GameEntityModel.getFishById(id) === node) GameEntityModel.removeFish(id);
    else node.destroy();
  };
  fish.fishShadow?.run(fadeOut(0.2));
  const death = deathOf(fish, special);
  node.stopAll();
  if (death) node.run(sequence(death, call(remove)));
  else {
    leavePicture(node, fish.speakNode);
    remove();
  }
}

import { call, forever, instantiate, isValid, moveBy, type Node, type Prefab, removeSelf, Shape, sequence, wait } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { Battery } from '../../Battery.ts';
import { Bullet } from '../../Bullet.ts';
import { bulletPath, cannonPath } from '../../Core/AppRes.ts';

/** Distance from the turret to the end of its barrel, where bullets start. */
const MUZZLE = 70;

function shoot(stage: Node, cannon: Node, prefab: Prefab): void {
  cannon.get(Battery)?.fire();
  const shot = instantiate(prefab);
  const bullet = shot.get(Bullet)!;
  shot.get(Shape)!.enabled = false;
  shot.setPosition(0, MUZZLE);
  stage.add(shot);
  bullet.fly(1);
  shot.run(
    sequence(
      moveBy(0.5, 0, 150),
      call(() => bullet.boom()),
      wait(1.4),
      removeSelf(),
    ),
  );
}

/** Shows a turret that fires all the time. A turret that this version doesn't know looks like the plain one. */
export function previewTurret(stage: Node, skin = 1): void {
  stage.stopAll();
  stage.destroyChildren();
  CommonUtil.loadPrefab(cannonPath(skin), turret => {
    if (!isValid(stage)) return;
    const cannon = instantiate(turret);
    stage.add(cannon, 1);
    CommonUtil.loadPrefab(bulletPath(skin), bullet => {
      if (!isValid(cannon)) return;
      const fire = call(() => shoot(stage, cannon, bullet));
      stage.run(forever(sequence(wait(0.9), fire)));
    });
  });
}

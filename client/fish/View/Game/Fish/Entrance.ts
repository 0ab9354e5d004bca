import { Component, fadeOut, fadeTo, moveTo, type Node, parallel, sequence, wait } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { goesAfter } from '../../../Common/motions.ts';
import type { FishEntity } from '../../../FishEntity.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { fieldAngle } from '../positions.ts';
import { getPathIsRightToLeft } from './paths.ts';

/** Seconds in which the shadow crosses the field, and how much larger than its owner it is. */
const PASSING = 4.5;
const LOOMING = 2.2;
/** Opacity of the shadow: the water shows through. */
const SHADE = 150;
/** A boss who has been on his way for so many milliseconds comes without an entrance. */
const LATE = 3000;

/** Goes before a boss: the sea darkens, and his shadow passes under the fish from the side on which he will come. */
export class Entrance extends Component {
  gloom!: Node;
  shade!: Node;

  /** `floor` lies under the fish. Who joins the table later finds the boss there without it. */
  play(floor: Node, { path, startTime }: FishEntity): void {
    if (!path || GameModel.passTime - 100 * startTime > LATE) return;
    const { node, gloom, shade } = this;
    const { DEVICE_W: width, DEVICE_H: height, SCALE_FIT: fit } = WindowUtil;
    floor.add(node, -1);
    node.active = true;
    node.setPosition(width / 2, height / 2);
    node.angle = fieldAngle();
    gloom.setSize(width, height);
    gloom.run(sequence(fadeTo(0.8, 150), wait(PASSING), fadeOut(2.5)));
    const way = getPathIsRightToLeft(path) ? -1 : 1;
    shade.scaleX = way * LOOMING * fit;
    shade.scaleY = LOOMING * fit;
    shade.setPosition(-way * width * 0.7, -30);
    const looming = sequence(fadeTo(0.6, SHADE), wait(PASSING - 1.2), fadeOut(0.6));
    shade.run(parallel(moveTo(PASSING, way * width * 0.7, 40), looming));
    node.run(goesAfter(PASSING + 3.4));
  }
}

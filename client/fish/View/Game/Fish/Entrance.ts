import { Component, fadeOut, fadeTo, moveTo, type Node, parallel, sequence, wait } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { goesAfter } from '../../../Common/motions.ts';
import type { FishEntity } from '../../../FishEntity.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { fieldAngle } from '../positions.ts';
import { getPathIsRightToLeft } from './paths.ts';

/** Seconds for which the shadow is visible, and its size relative to the boss. */
const PASSING = 4.5;
const LOOMING = 2.2;
/** Opacity of the shadow, so that the water is still visible. */
const SHADE = 150;
/** There is no entrance if the boss started more than this many milliseconds ago. */
const LATE = 3000;

/** Announces a boss. The sea gets darker, and a shadow moves below the fish, in the direction in which the boss will swim. */
export class Entrance extends Component {
  gloom!: Node;
  shade!: Node;

  /** Plays the entrance on `floor`, a layer below the fish. Players who join the table later don't see it. */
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

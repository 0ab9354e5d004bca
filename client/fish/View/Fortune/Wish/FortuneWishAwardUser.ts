/*
 * Plays a short animation with the winner's head and name, then removes its own node.
 * `FortuneWishItem` creates it and calls `updateView`.
 */
import {
  Component,
  fadeOut,
  forever,
  type Label,
  moveBy,
  type Node,
  parallel,
  removeSelf,
  rotateBy,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import type { WishWinner } from '../../../Net/Web/fortune/types.ts';

/** Shows the winner on a prize that was just drawn. */
export class FortuneWishAwardUser extends Component {
  light!: Node;
  head!: Avatar;
  nick!: Label;

  override onLoad(): void {
    super.onLoad();
    this.light.run(forever(parallel(rotateBy(0.8, 360), sequence(scaleTo(0.5, 0.7), scaleTo(0.5, 1)))));
    const hop = (scale: number, dy: number) => parallel(scaleTo(0.2, scale), moveBy(0.2, 0, dy));
    // The hop goes 10 up and 10 back, so the node ends where it started. All steps take 0.2 + 0.2
    // + 2 + 0.5 = 2.9 seconds, just within the 3 seconds after which `FortuneWishItem` clears it.
    this.node.run(sequence(hop(1.4, 10), hop(1, -10), wait(2), fadeOut(0.5), removeSelf()));
  }

  updateView({ uid, aurl, nick }: WishWinner): void {
    this.head.refresh(uid, aurl);
    this.nick.text = nick;
  }
}

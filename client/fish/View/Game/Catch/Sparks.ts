import type { Node, Point } from '#engine';
import { goesAfter } from '../../../Common/motions.ts';
import type { GameLayer } from '../GameLayer.ts';

/** Shows a spark where a bullet passes through a fish. */
export class Sparks {
  bulThroEffect!: () => Node;
  armsEffect!: () => Node;

  constructor(private field: GameLayer) {}

  playBulletThroEffect = ({ x, y }: Point, angle: number): void => {
    this.spark(this.bulThroEffect, { x, y }, angle, 0.2);
  };
  playArmsHitEffet = (at: Point, angle: number): void => {
    this.spark(this.armsEffect, at, angle, 0.4);
  };
  private spark(effect: () => Node, { x, y }: Point, angle: number, seconds: number): void {
    const node = effect();
    node.setPosition(x, y);
    node.angle = angle;
    this.field.bgLayer.add(node);
    node.run(goesAfter(seconds));
  }
}

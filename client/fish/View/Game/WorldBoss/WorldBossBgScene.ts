/*
 * Shakes a node around its resting position in an endless loop, until it is stopped and put back.
 */
import { Component, forever, type Node, type Point, place, sequence, wait } from '#engine';

const SHAKE = 999;
const JOLTS = [
  [0, 5],
  [0, -5],
  [0, 0],
  [-5, 0],
  [5, 0],
];

/** The shaking of the temple. Its animation clips call these methods by name. */
export class WorldBossBgScene extends Component {
  actionNode!: Node;
  private rest: Point | null = null;

  table_up(): void {
    // Stopping first restores the position. Otherwise a second start during a jolt would save the
    // shifted place as the rest.
    this.table_stop();
    const { x, y } = this.actionNode;
    this.rest = { x, y };
    this.actionNode.run(forever(sequence(...JOLTS.flatMap(([dx, dy]) => [place(x + dx, y + dy), wait(0.04)]))), SHAKE);
  }
  table_stop(): void {
    this.actionNode.stop(SHAKE);
    if (this.rest) this.actionNode.setPosition(this.rest.x, this.rest.y);
  }
}

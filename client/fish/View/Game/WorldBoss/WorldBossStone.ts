/*
 * Switches the effects of a flying stone: tail and particles start together, only the particles
 * stop at the end, and a separate clip plays on landing.
 */
import { type Clips, Component, type Node, type Sprite } from '#engine';

export class WorldBossStone extends Component {
  sp!: Sprite;
  tail!: Node;
  particle!: Node;
  /** Played when the stone reaches its slot. */
  action!: Clips;
  flyParticle!: Node;

  override onLoad(): void {
    super.onLoad();
    this.tail.active = false;
  }
  fly(): void {
    this.tail.active = this.flyParticle.active = true;
  }
  flyEnd(): void {
    this.flyParticle.active = false;
  }
  playerAction(): void {
    this.action.node.active = true;
    this.action.play();
  }
}

/*
 * Builds a number from one sprite per digit, and removes itself when its animation has ended.
 */
import { type Atlas, type Clips, Component, Node, Sprite } from '#engine';

/** The chips of a critical hit. */
export class WorldBossCrit extends Component {
  texture!: Atlas;
  container!: Node;
  action!: Clips;

  override onLoad(): void {
    super.onLoad();
    this.action.listen('finished', () => this.node.destroy());
  }
  setNum(amount: number): void {
    for (const digit of String(amount)) {
      const node = new Node();
      // A digit that the atlas lacks gets a sprite without a frame.
      node.addComponent(new Sprite()).frame = this.texture.get(`fish_world_boss_crit_${digit}`) ?? null;
      this.container.add(node);
    }
  }
}

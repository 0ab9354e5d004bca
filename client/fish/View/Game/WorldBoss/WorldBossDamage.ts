import { type Clips, Component, type Label } from '#engine';

/** The damage of a single bullet to the sea god. */
export class WorldBossDamage extends Component {
  label!: Label;
  action!: Clips;

  override onLoad(): void {
    super.onLoad();
    this.action.listen('finished', () => this.node.destroy());
  }
  setDamage(damage: number): void {
    this.label.text = `-${damage}`;
  }
}

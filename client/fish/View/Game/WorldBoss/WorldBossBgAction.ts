import { type Clips, Component } from '#engine';

/** The temple. It plays its first animation once, and then repeats another one. */
export class WorldBossBgAction extends Component {
  startAction!: Clips;
  loopAction!: Clips;

  override onLoad(): void {
    super.onLoad();
    this.startAction.listen('finished', () => this.onFinished());
  }
  playStart(): void {
    this.show(this.startAction);
  }
  onFinished(): void {
    this.playLoop();
  }
  playLoop(): void {
    this.show(this.loopAction);
  }
  private show(clips: Clips): void {
    for (const one of [this.startAction, this.loopAction]) one.node.active = one === clips;
    clips.play();
  }
}

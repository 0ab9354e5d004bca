/*
 * Plays a named animation once, and can then destroy its node and call back.
 */
import { type Armature, Component } from '#engine';

/** An effect that is played once. */
export class FishSpecial extends Component {
  dragNode!: Armature;

  play(name: string, remove: boolean, done?: () => void): void {
    const { dragNode: figure } = this;
    const ended = (): void => {
      // Without this, a later `play` would also trigger this callback.
      figure.unlisten(ended);
      if (remove) this.node.destroy();
      done?.();
    };
    if (remove || done) figure.listen('complete', ended);
    figure.play(name, 1);
  }
}

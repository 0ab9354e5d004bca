import { type Armature, bezierTo, Component, call, forever, moveTo, type Node, removeSelf, sequence } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { make, type Template } from '../../Common/template.ts';
import { FISH_MUSIC_UNLOCK } from '../../Core/AppRes.ts';
import { ENUM_FORGE_STYLE } from './texts.ts';

const FIRES = {
  [ENUM_FORGE_STYLE.mul]: { working: 'vorn_LSongoing', success: 'vorn_LSsuccess', failure: 'vorn_LSlose' },
  [ENUM_FORGE_STYLE.power]: { working: 'PowerSmithing_ongoing', success: 'PowerSmithing_success', failure: 'PowerSmithing_lose' },
};
const SOUNDS = { blow: 'music/forge_blow', success: FISH_MUSIC_UNLOCK };

interface Attempt {
  style: ENUM_FORGE_STYLE;
  success: boolean;
  /** Called when the stone has reached the turret. */
  arrived(): void;
  ended(): void;
}

/** Plays the animation of an attempt: a stone flies to the turret, the smith strikes, and the fire shows the result. */
export class Smithy extends Component {
  spine!: Armature;
  fire!: Armature;
  /** Its default position is the origin of its parent. */
  turret!: Node;
  /** The picture of a stone, from where the flying stone starts. */
  startNode!: Node;
  /** Creates the flying stone. */
  stone!: Template;

  rest(): void {
    this.turret.stopAll();
    this.turret.run(forever(sequence(moveTo(1, 0, 10), moveTo(1, 0, 0))));
  }

  play(attempt: Attempt): void {
    this.turret.stopAll();
    this.turret.setPosition(0, 0);
    const stone = make(this.stone);
    const from = this.node.toLocal(this.startNode.toWorld());
    const to = this.node.toLocal(this.turret.toWorld());
    const bend = {
      x: to.x === from.x ? from.x - 250 : from.x + 0.3 * (to.x + 50 - from.x),
      y: from.y + 0.5 * (to.y + 100 - from.y) + 150,
    };
    stone.setPosition(from.x, from.y);
    this.node.add(stone, 1);
    stone.run(
      sequence(
        bezierTo(1, from, bend, to),
        call(() => this.strike(attempt)),
        removeSelf(),
      ),
    );
  }

  private strike({ style, success, arrived, ended }: Attempt): void {
    const fires = FIRES[style];
    const outcome = success ? fires.success : fires.failure;
    const onComplete = (name: string): void => {
      if (name !== outcome) {
        if (success) MusicUtil.playEffectMusic(SOUNDS.success);
        return;
      }
      this.fire.unlisten(onComplete);
      ended();
    };
    arrived();
    MusicUtil.playEffectMusic(SOUNDS.blow);
    this.spine.play('forging', 1);
    this.spine.queue('idle', 0);
    this.fire.listen('complete', onComplete);
    this.fire.play(fires.working, 1);
    this.fire.queue(outcome, 1);
  }
}

import { type Armature, Component } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_WARHEAD_TYPE } from '../../../Core/AppDef.ts';
import { FISH_WARHEAD_BOOM, FISH_WARHEAD_LAUNCH } from '../../../Core/AppRes.ts';

/** A warhead in the position of a turret, during its flight, and while it explodes. */
export class Warhead extends Component {
  warheadDrag!: Armature;
  type = ENUM_WARHEAD_TYPE.unknown;

  private play(step: 0 | 1): void {
    const name = GameConfig.getWarheadConfigByType(this.type)?.dragNames[step];
    if (name) this.warheadDrag.play(name, 1);
  }
  ready(): void {
    this.play(0);
  }
  launch(): void {
    this.play(1);
    MusicUtil.playEffectMusic(FISH_WARHEAD_LAUNCH);
  }
  /** Explodes. More valuable warheads have a larger explosion. */
  boom(): void {
    this.warheadDrag.node.scale = 0.75 + 0.25 * this.type;
    this.warheadDrag.play('Nbomb_boom', 1);
    MusicUtil.playEffectMusic(FISH_WARHEAD_BOOM);
  }
  changeWarhead(type: ENUM_WARHEAD_TYPE): void {
    this.type = type;
    this.ready();
  }
}

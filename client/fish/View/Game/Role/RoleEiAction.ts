import { type Armature, Clips, Component, type Node } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import type { KKPLAYEREICFG } from '../../../Core/AppDef.ts';

/** An emoji that flies to a player. */
export class RoleEiAction extends Component {
  fly!: Node;
  boom!: Node;
  boomDrag: Armature | null = null;
  boomDragName = '';
  _eiCfg: KKPLAYEREICFG | null = null;

  refreshView(emoji: KKPLAYEREICFG): void {
    this._eiCfg = emoji;
    this.fly.active = true;
    this.boom.active = false;
  }
  showBoom(): void {
    this.fly.active = false;
    this.boom.active = true;
    this.boom.get(Clips)?.play();
    if (this._eiCfg?.audioReds) MusicUtil.playEffectMusic(this._eiCfg.audioReds);
    if (this.boomDragName) this.boomDrag?.play(this.boomDragName, 1);
  }
}

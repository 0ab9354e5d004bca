import { Component, instantiate, type Node } from '#engine';
import { dispatchEvent, removeAllListeners } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { AppEvent } from './Core/AppEvent.ts';
import { PREFAB } from './Core/AppRes.ts';

/** The fishing room: sea, room and dialogs. */
export class GameScene extends Component {
  /** Parent of the room. */
  mainLayer: Node | null = null;
  /** The sea. */
  bgSprite: Node | null = null;
  /** The temple of the world boss. */
  otherBg: Node | null = null;
  private _gameLayer: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    CommonUtil.loadPrefab(PREFAB.GAME, prefab => {
      if (!this.mainLayer?.valid) return;
      this._gameLayer = instantiate(prefab);
      this.mainLayer.add(this._gameLayer, 1);
      dispatchEvent(AppEvent.REQ_JOIN_TABLE);
    });
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }
}

import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { GameConfig } from '../../Config/GameConfig.ts';

const MYSTERY = '神秘礼包';

/** Content of the bubble next to an award: picture, name and description. */
export class SignItemDetail extends Component {
  icon!: Sprite;
  propName!: Label;
  propDesp!: Label;

  init(key: string): void {
    const prop = GameConfig.getPropInfoByKey(key);
    this.show(GameConfig.getResByPropInfo(prop), prop?.name, prop?.des);
  }
  /** Shows an award that is described by the server. */
  initByUrl({ url, name, desc }: { url: string; name?: string; desc?: string }): void {
    this.show(PlatformUtil.getValidUrl(url), name, desc);
  }

  private show(picture: string, name?: string, description?: string): void {
    CommonUtil.updateSpriteFrame(this.icon, picture);
    this.propName.text = name || MYSTERY;
    this.propDesp.text = description || MYSTERY;
  }
}

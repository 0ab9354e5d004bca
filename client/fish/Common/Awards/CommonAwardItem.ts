import { type Button, Component, escapeRich, type Label, type Node, type RichText, type Sprite } from '#engine';
import { AppProfile } from '#main/Core/AppProfile';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { KKAWARD } from '../../Core/AppDef.ts';
import type { Asset } from '../../Net/Web/activities/types.ts';
import { showAddress, termOf } from '../propLooks.ts';
import { make, type Template } from '../template.ts';
import { explainProp } from './ActivityTip.ts';
import { SignItemDetail } from './SignItemDetail.ts';

const LEVELS = { 2: 'yellow', 3: 'green' } as Record<number, Color>;
const COLORS = ['blue', 'yellow', 'green'] as const;
type Color = (typeof COLORS)[number];

/** The amounts of these props are in fen (1/100 yuan). */
const RED_PACKETS = ['rp', 'rpc'];

/** An award: the framed picture of a prop with its amount, duration and name. A tap can open an explanation. */
export class CommonAwardItem extends Component {
  icon!: Sprite;
  count!: Label;
  /** Duration of a turret, and the background of that text. */
  day!: Label;
  bar!: Node;
  blueBg!: Node;
  yellowBg!: Node;
  greenBg!: Node;
  blueLight!: Node;
  yellowLight!: Node;
  greenLight!: Node;
  propName!: RichText;
  nameColor = 'FFFFFF';
  itemDetail!: Template;
  button!: Button;
  tip!: Node;
  protected _key = '';
  protected _value = 0;
  protected _level = 1;
  private _asset: Asset | null = null;

  /** Shows an amount of a prop. A tap explains the prop. The cell keeps its size. */
  show(key: string, value: number, bShowName = false): void {
    this.refresh({ key, value, scale: 1, bShowArm: false, bShowName, bTouch: true });
  }

  /** Shows an amount of something that is described by the server. */
  refreshByUrl(value: number, asset?: Asset): void {
    this.show('', value);
    this._asset = asset ?? null;
    if (asset) showAddress(this.icon, asset.url);
  }

  /** Shows an award. The default `level` of the frame is that of the prop. */
  refresh(award: KKAWARD, nameColor = this.nameColor, level?: number): void {
    const { key, value, scale, bShowArm, bShowName, bTouch } = award;
    const prop = GameConfig.getPropInfoByKey(key);
    this._key = key;
    this._value = value;
    this._level = level ?? Number(prop?.level ?? 1);
    this.button.enabled = bTouch;
    if (scale !== 1) this.node.scale = scale;

    this._asset = null;
    CommonUtil.updateSpriteFrame(this.icon, GameConfig.getResByPropInfo(prop));

    const color = LEVELS[this._level] ?? 'blue';
    for (const c of COLORS) {
      this[`${c}Bg`].active = c === color;
      this[`${c}Light`].active = c === color && bShowArm;
    }

    const term = termOf(prop);
    this.bar.active = !!term;
    this.day.text = term;

    this.propName.node.active = bShowName;
    this.propName.text = `<color=#${nameColor}>${escapeRich(prop?.name || '神秘礼物')}</color>`;
    this.count.text = RED_PACKETS.includes(key) ? (value / 100).toFixed(1) : MoneyUtil.getCalculateMoney(value);
    if (key === 'ec' && AppProfile.isMobileFeeEnabled()) this.tip.active = false;
  }

  onClick(): void {
    explainProp(this.node, () => this.createDetail());
  }
  createDetail(): Node {
    const card = make(this.itemDetail);
    if (this._asset) card.get(SignItemDetail)?.initByUrl(this._asset);
    else card.get(SignItemDetail)?.init(this._key);
    return card;
  }
}

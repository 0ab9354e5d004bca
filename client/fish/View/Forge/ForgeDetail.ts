import { type Button, Component, type Label, type Node, type ProgressBar, type Toggle } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { prompt } from '../../Common/prompt.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_PRICE_TYPE, KKFORGEINFO, type KKFORGERESULT, KKSHOPPROPEXCHANGEINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ForgeRefusal } from '../../Net/Web/forge/types.ts';
import type { Smithy } from './Smithy.ts';
import { ENUM_FORGE_STYLE, isAtTop, textsOf } from './texts.ts';

const TOO_FEW = { fill: 0xff0000, stroke: 0xffffff };
const ENOUGH = { fill: 0xfdff5d, stroke: 0x061a3d };
const STONES = { product_id: 2010, product_type: 1006, product_amount: 20, price_amount: 500, price_type: ENUM_PRICE_TYPE.coin };

/** The panel of the forge, for the multiple or for the power. */
export class ForgeDetail extends Component {
  smithy!: Smithy;
  /** Parts that are only visible for the multiple or for the power. */
  mulNode!: Node;
  powerNode!: Node;
  current!: Label;
  nextStr!: Label;
  lines: Label[] = [];
  progressBar!: ProgressBar;
  prsent!: Label;
  myStoneNum!: Label;
  needStoneNum!: Label;
  forgeBtn!: Button;
  toggle!: Toggle;
  /** Replaces the toggle and the button when the maximum is reached. */
  summit!: Node;
  tip!: Node;
  private info = new KKFORGEINFO();
  private _doAction = false;

  /** True from the tap until the animation of the result has ended. */
  get isForging(): boolean {
    return this._doAction;
  }
  private get style(): ENUM_FORGE_STYLE {
    return this.info.forgeType;
  }

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_FORGE_RESULT: result => this._doAction && this.onResult(result),
      NTF_WANT_CHANGE_FORGR: style => dispatchEvent(AppEvent.WEB_GET_FORGE_INFO, style),
      NTF_UPDATE_PROP_NUM: key => key === 'st' && this._updateStoneNum(HallModel.getMyPropNum(key)),
    });
  }

  refresh(info: KKFORGEINFO): void {
    this.mulNode.active = info.forgeType === ENUM_FORGE_STYLE.mul;
    this.powerNode.active = !this.mulNode.active;
    this._updatePanel(info);
    this.smithy.rest();
  }

  onClickForge(): void {
    this.setForging(true);
    dispatchEvent(AppEvent.WEB_GET_FORGE_RESULT, this.style);
  }
  onClickHelp(): void {
    this.tip.active = true;
  }
  hideTip(): void {
    this.tip.active = false;
  }
  onClickPowerRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_FORGE_POWER_RULE_DLG);
  }

  private setForging(isForging: boolean): void {
    this._doAction = isForging;
    this.forgeBtn.interactable = !isForging;
  }

  private _updatePanel(info: KKFORGEINFO): void {
    const { next, need, lines, experience = '' } = textsOf(info);
    this.info = info;
    this.current.text = `${info.cur_multiple}倍`;
    this.nextStr.text = next;
    this.needStoneNum.text = need;
    for (const [i, line] of this.lines.entries()) line.text = lines[i] ?? '';
    this.prsent.text = experience;
    this.progressBar.progress = isAtTop(info) ? 1 : info.curr_value / info.max_value;
    this.forgeBtn.node.active = this.toggle.node.active = !isAtTop(info);
    this.summit.active = isAtTop(info);
    this._updateStoneNum(info.my_stone);
  }
  private _updateStoneNum(count: number): void {
    this.myStoneNum.text = isAtTop(this.info) ? '' : MoneyUtil.getCalculateMoney(count);
    Object.assign(this.myStoneNum, count < this.info.need_stone ? TOO_FEW : ENOUGH);
  }

  private onResult({ code, success = false, data }: Partial<KKFORGERESULT>): void {
    if (data) {
      const arrived = () => this._updateStoneNum(data.my_stone);
      this.smithy.play({ style: this.style, success, arrived, ended: () => this.onPlayedOut(success, data) });
      return;
    }
    this.toggle.checked = false;
    this.setForging(false);
    if (code !== ForgeRefusal.tooFewStones) return;
    dispatchEvent(
      AppEvent.VIEW_OPEN_PAY_PROP_INFO,
      Object.assign(new KKSHOPPROPEXCHANGEINFO(), STONES, { forgeShortcutPay: true }),
    );
  }

  private onPlayedOut(success: boolean, after: KKFORGEINFO): void {
    if (success) {
      prompt('恭喜你，锻造成功');
      dispatchEvent(AppEvent.VIEW_OPEN_FORGE_DIALOG, this.info);
      this.toggle.checked = false;
    } else if (this.style === ENUM_FORGE_STYLE.mul) prompt('好可惜，锻造失败');
    this._updatePanel(after);
    if (this.toggle.checked) return this.onClickForge();
    this.setForging(false);
    this.smithy.rest();
  }
}

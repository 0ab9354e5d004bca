import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_ANDI_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { stressed } from '../../Hall/HealthyPlay/agreements.ts';

type Hint = [title: string, text: string, green: string, yellow: string];

const WAY = stressed('设置-健康游戏-适可而止');
const BY_SYSTEM: Hint = [
  '防沉迷限制',
  `您今日亏损已到达系统默认值,暂时无法继续游戏主动${WAY}约定每日游戏行为 如有疑问,请联系客服,合理游戏,绿色生活.`,
  '暂时休息',
  '前往约定',
];
const BY_AGREEMENT: Hint = [
  '防沉迷限制',
  `您约定的${stressed('适可而止')}已达约定值,被纳入防沉迷,今日无法继续游戏,请您稍事休息,明日再来 如有疑问,请联系客服,合理游戏,绿色生活`,
  '明日再来',
  '查看约定',
];
const CAPPED: Hint = [
  '今日游戏豆变化过大',
  `您的炮台倍率已被限制,最高可以使用1000倍炮台请您使用${WAY},防止沉迷游戏  (当日亏损达到系统默认值时，无法继续游戏)`,
  '稍后再说',
  '前往约定',
];

/** Tells the player about high losses. The player has to stop for today, or can only use lower multiples. */
export class AppointHintDialog extends BaseDialog {
  title!: Label;
  text!: Label;
  greenTxt!: Label;
  yellowTxt!: Label;
  override touchBlankClose = false;

  refreshView(stage: number): void {
    const stopped = stage === ENUM_ANDI_TYPE.default ? BY_SYSTEM : BY_AGREEMENT;
    [this.title.text, this.text.text, this.greenTxt.text, this.yellowTxt.text] = GameModel.myBoardInfo.antia ? stopped : CAPPED;
  }

  onClickYellow(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_SET_DIALOG);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.NTF_CLOSE_APPOINT_DIALOG);
  }
}

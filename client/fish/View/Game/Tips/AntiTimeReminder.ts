import type { Label } from '#engine';
import { BlockingView } from '#main/Common/BlockingView';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { KKANTILIMITINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { hours, stressed } from '../../Hall/HealthyPlay/agreements.ts';

/** The second line, by type of the message. */
const NEWS: Record<number, (info: KKANTILIMITINFO) => string> = {
  4: ({ nextTime }) => `累计游戏${stressed(hours(nextTime))}小时后将进入休息时间`,
  5: ({ time }) => `已进入休息时间(休息${stressed(hours(time))}小时)`,
  6: () => '已进入休息时间(次日恢复正常游戏)',
};

/** Tells the player to take a break now or soon. */
export class AntiTimeReminder extends BlockingView {
  text!: Label;

  override start(): void {
    const info = GameModel.antiTimeLimitInfo;
    const news = NEWS[info.type]?.(info);
    const played = `亲爱的玩家，您已进行游戏${stressed(hours(info.gameTime))}小时`;
    if (info.type !== 0) this.text.text = news ? `${played}\n${news}\n(可在${stressed('设置-健康游戏')}中查看规则)` : '';
  }
  onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_ADDIT_TIME_LIMIT);
  }
}

import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { sellBeans } from '../../../Common/entrances.ts';
import { inBlue } from '../../../Common/richText.ts';
import { goToOtherRoom } from '../../../Common/roomChange.ts';
import type { KKROOMINFO } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { isAffordable } from '../../../Models/Hall/rooms.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';

/** The room that the dialog offers. A team stays where it is. */
const roomToEnter = (): KKROOMINFO | null =>
  GameModel.isTeamRoom ? null : HallModel.getSuitRoomInfoByMul(HallModel.getMyMul(), false);

/** Tells the player that a new multiple has unlocked a room, and how much money it asks for if the player lacks it. */
export class GameUnlockNewScene extends BaseDialog {
  words!: Label;
  btnText!: Label;

  refresh({ multiple = 0, room_name = '' }: { multiple?: number; room_name?: string }): void {
    const unlocked = `恭喜您解锁${inBlue(String(multiple))}倍炮`;
    const name = inBlue(room_name);
    const room = roomToEnter();
    const lines =
      room && !isAffordable(room)
        ? [
            `${unlocked}，有${inBlue(MoneyUtil.getCalculateMoney(room.beanLimit[0]))}游戏豆`,
            `即可去${name}体验更加刺激的捕鱼乐趣！`,
            '高级别的场次奖励更加丰厚噢！',
          ]
        : [`${unlocked}，可以去${name}体验`, '更加刺激的捕鱼乐趣啦！高级别的场次', '奖励更加丰厚噢！'];
    this.words.text = lines.join('\n');
    this.btnText.text = GameModel.isTeamRoom ? '知道了' : '立即前往';
  }
  onClickGo(): void {
    if (GameModel.isTeamRoom) return this.onClose();
    const room = isIn('game') && roomToEnter();
    if (!room) return;
    if (isAffordable(room)) return goToOtherRoom(room.room_id);
    sellBeans();
    this.onClose();
  }
}

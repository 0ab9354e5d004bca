import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { AccountModel } from '#main/Models/AccountModel';
import { openShop } from '../../../Common/entrances.ts';
import { prompt } from '../../../Common/prompt.ts';
import { inBlue } from '../../../Common/richText.ts';
import { goToOtherRoom } from '../../../Common/roomChange.ts';
import { ENUM_SHOP_TYPE } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';

/** Tells the player that a new multiple has unlocked a room. */
export class GameUnlockNewScene extends BaseDialog {
  words!: Label;
  btnText!: Label;

  refresh({ multiple = 0, room_name = '' }: { multiple?: number; room_name?: string }): void {
    this.words.text = [
      `恭喜您解锁${inBlue(String(multiple))}倍炮，可以去${inBlue(room_name)}体验`,
      '更加刺激的捕鱼乐趣啦！高级别的场次',
      '奖励更加丰厚噢！',
    ].join('\n');
    this.btnText.text = GameModel.isTeamRoom ? '知道了' : '立即前往';
  }
  onClickGo(): void {
    if (GameModel.isTeamRoom) return this.onClose();
    const room = isIn('game') && HallModel.getSuitRoomInfoByMul(HallModel.getMyMul(), false);
    if (!room) return;
    if (room.beanLimit[0] <= GameModel.getUserBeanNum(AccountModel.myId)) return goToOtherRoom(room.room_id);
    prompt('游戏豆不足，无法进入该渔场!');
    openShop(ENUM_SHOP_TYPE.coin);
    this.onClose();
  }
}

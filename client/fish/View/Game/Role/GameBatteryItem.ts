import { Button, Component, type Label, type Node, type Point, type TouchEvent } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DateUtil } from '#main/Util/DateUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { lockedText } from '../../../Common/entrances.ts';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_GIFT_ID, ENUM_GIFT_TYPE, ENUM_GMAE_EXCHANGE_TURRET_FLAG } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { Spot } from '../Spot.ts';
import { TEAM_WAITS, teamWaits } from './skillRules.ts';

const AUTO_FIRE = 'auto_shot_multiple';
const UP = 0;
const DOWN = 1;

/** Five buttons around the player's turret. */
export class GameBatteryItem extends Component {
  contentNode!: Node;
  /** The buttons, in the order of their numbers. */
  buttons: Button[] = [];
  powNum!: Label;
  autoTimeBg!: Node;
  autoTimeNum!: Label;
  autoFireSel!: Label;
  autoFireOn!: Node;
  autoFireLock!: Node;

  override onLoad(): void {
    super.onLoad();
    this.node.on('start', event => event.stopPropagation());
    this.node.on('end', event => {
      event.stopPropagation();
      dispatchEvent(AppEvent.NTF_CLOSE_CHANGE_BATTERY_ITEM);
    });
  }

  refreshView({ x, y }: Point): void {
    this.contentNode.setPosition(x, y + (this.contentNode.width / 2) * WindowUtil.SCALE_FIT);
    Spot.makeRoom();
    this.setPow(GameModel.myBoardInfo.canon_pow);
    this.autoFireLock.active = !FishFuncOpen.getFuncOpen(AUTO_FIRE);
  }
  setPow(power: number): void {
    this.powNum.text = String(power);
  }
  setAutoFireOpen(on: boolean): void {
    this.autoFireSel.text = on ? '开' : '关';
    this.autoFireOn.active = on;
  }
  showAutoFireTime(shown: boolean): void {
    this.autoTimeBg.active = shown;
  }
  /** @unused */
  bTimeShow = (): boolean => !!this.autoTimeBg.active;
  setAutoTimeNum(seconds: number): void {
    this.autoTimeNum.text = DateUtil.getFormatLeftTimeString(seconds);
  }

  onClick({ target }: TouchEvent, data: string): void {
    CommonUtil.delayBtnClick(target.get(Button), 0.5);
    const acts = [this.nextPower, this.openTurrets, () => this.changeMul(DOWN), () => this.changeMul(UP), this.switchAutoFire];
    acts[Number(data)]?.call(this);
  }

  private nextPower(): void {
    if (!FishFuncOpen.funcExist('build_battery_power')) return prompt('该功能暂未开启，敬请期待');
    const most = GameModel.myRoomPowCondition.at(-1) ?? 1;
    const reached = Math.min(AccountModel.myUserInfo.power, most);
    if (reached <= 1) return prompt(most > 1 ? '您还未解锁更高的威力，快去大厅锻造吧' : '当前房间不支持高倍威力');
    const power = GameModel.myBoardInfo.canon_pow;
    dispatchEvent(AppEvent.REQ_SWITCH_POWER, power >= reached ? 1 : power + 1);
  }
  private openTurrets(): void {
    dispatchEvent(AppEvent.REQ_TURRET_LIST, ENUM_GMAE_EXCHANGE_TURRET_FLAG.have);
  }

  /**
   * Changes the multiple one step up (0) or down (1). After the last multiple of the room it starts again from the other end, if
   * the player has unlocked all of them.
   */
  changeMul(way: number): void {
    if (GameModel.myAntiLimit) return;
    const multiples = HallModel.myRoomInfo?.multiple ?? [];
    const current = GameModel.myBoardInfo.canon_mul;
    const unlocked = AccountModel.myUserInfo.multiple;
    const top = unlocked >= (multiples.at(-1) ?? 0);
    if (way === UP && current >= unlocked && !top) return prompt('已切换到您的最大倍率');
    if (way === DOWN && current === multiples[0] && !top) return prompt('已切换到到该房间的最低倍率');
    const next = GameModel.getMul(way === UP ? 1 : -1, 1);
    if (next) dispatchEvent(AppEvent.REQ_SWITCH_BARREL, next);
  }

  private switchAutoFire(): void {
    if (teamWaits()) return prompt(TEAM_WAITS);
    if (GameModel.myAntiLimit) return;
    const seat = GameModel.myRealSeat;
    if (ViewModel.getPlayerArms(seat) !== -1) return prompt('已装载其他武器，无法使用自动开炮功能');
    if (ViewModel.getPlayerIsEquipWarhead(seat)) return prompt('已装载弹头，无法使用自动开炮功能');
    if (!FishFuncOpen.getFuncOpen(AUTO_FIRE)) return prompt(lockedText(AUTO_FIRE), { second: 2 });
    if (!GameModel.isAutoFire) {
      const seconds = HallModel.getAutoFireLeftTime();
      if (seconds === 0)
        return dispatchEvent(AppEvent.WEB_GET_GIFT_INFO, { type: ENUM_GIFT_TYPE.monthly, id: ENUM_GIFT_ID.monthly });
      ViewModel.autoFireTime = seconds;
    }
    GameModel.isAutoFire = !GameModel.isAutoFire;
    dispatchEvent(AppEvent.NTF_AUTO_FIRE);
  }
}

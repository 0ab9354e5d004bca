import {
  type Armature,
  type Button,
  Component,
  call,
  contains,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
  sequence,
  type TouchEvent,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { taskIcon } from '../../../Common/propLooks.ts';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, ENUM_ROOM_TOP_FUNC_TYPE, ROOM_NAME } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../../Core/AppRes.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { GoalStatus } from '../../../Net/Web/activities/types.ts';
import { RoomTopTaskAwardItem } from './RoomTopTaskAwardItem.ts';

/** Seconds between two taps. */
const REST = 0.5;
/** Seconds before the carousel changes from a completed task to the pirate ship. */
const STAY = 3;
/** The room in which pirate ships share the carousel with the task. */
const SHIP_ROOM = ROOM_NAME.pier;

/** Tasks that start a guide to a control. */
const TAUGHT = [
  { words: ['任意', '弹头'], guide: ENUM_NEW_PLAYER_GUIDE_ID.warhead, flag: 'needWarheadGuide' },
  { words: ['合成', '弹头'], guide: ENUM_NEW_PLAYER_GUIDE_ID.warheadSyn, flag: 'needWarheadSynGuide' },
] as const;

function teach(task: string): void {
  const lesson = TAUGHT.find(
    ({ words, guide }) => words.every(word => task.includes(word)) && NewPlayerGuideModel.getGuideById(guide),
  );
  if (!lesson) return;
  FishStorageModel[lesson.flag] = true;
  NewPlayerGuideModel.addNeedUnForceGuide(lesson.guide, true);
}

const turnTo = (view: ENUM_ROOM_TOP_FUNC_TYPE): void => {
  const room = HallModel.getRoomInfoById(GameModel.getMyRoomId());
  if (room?.room_name === SHIP_ROOM) dispatchEvent(AppEvent.NTF_CHANGE_ROOM_TOP_VIEW, view);
};

/** The player's task in this room. It shows the progress, and then a chest with the award. */
export class RoomTopTask extends Component {
  topBtn!: Button;
  iconBg!: Sprite;
  taskIcon!: Sprite;
  taskDes!: Label;
  process!: ProgressBar;
  curSche!: Label;
  allSche!: Label;
  /** The text that tells the player to collect the award, and the chest. */
  awrdTipImg!: Sprite;
  dragBox!: Armature;
  /** The award of the task. It opens with a tap. */
  awardBg!: Node;
  awardItem!: Template;
  /** Visible after the award was collected. */
  overContainer!: Node;

  _isComplete = false;
  /** Whether the award was already requested. The server would refuse a second request. */
  private isClaiming = false;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_GET_AWARD_TOP_TASK: () => this.onGetAwardOver(),
      NTF_GAME_LAYER_TOUCH_START: data => this.onTouchStart(data),
    });
    this.initAward();
  }

  updateView(): void {
    this.isClaiming = false;
    const wasComplete = this._isComplete;
    this._isComplete = GameModel.topTaskInfo.status === GoalStatus.claimable;
    this.overContainer.stopAll();
    this.show(this.overContainer, false);
    this.show(this.topBtn.node, true);
    for (const part of [this.iconBg, this.taskDes, this.process]) this.show(part.node, !this._isComplete);
    for (const part of [this.awrdTipImg, this.dragBox]) this.show(part.node, this._isComplete);
    if (this._isComplete) this.showChest();
    else this.showProgress();
    // the task is also updated when another player joins, and this player may have turned to the ship
    if (this._isComplete && !wasComplete) turnTo(ENUM_ROOM_TOP_FUNC_TYPE.task);
  }
  private show(node: Node, shown: boolean): void {
    node.active = shown;
  }
  private showChest(): void {
    this.show(this.awardBg, false);
    this.dragBox.play('Ani_BaoXiang', 0);
  }
  private showProgress(): void {
    const { icon, desc, schedule, target } = GameModel.topTaskInfo;
    this.dragBox.stop();
    CommonUtil.updateSpriteFrame(this.taskIcon, taskIcon(icon));
    this.taskDes.text = desc;
    this.curSche.text = String(schedule);
    this.allSche.text = String(target);
    this.process.progress = schedule / target;
    teach(desc);
    this.initAward();
  }

  initAward(): void {
    this.awardBg.destroyChildren();
    for (const [key, count] of Object.entries(GameModel.topTaskInfo.award ?? {})) {
      if (!key) continue;
      const cell = this.awardBg.add(make(this.awardItem));
      cell
        .get(RoomTopTaskAwardItem)
        ?.refreshView(GameConfig.getTaskAwardIconResByKey(key)?.res ?? FISH_TASK_MYSTERIOUS_GIFT, count);
    }
  }

  onClick(): void {
    CommonUtil.delayBtnClick(this.topBtn, REST);
    if (this.overContainer.active) return;
    if (!this._isComplete) return this.show(this.awardBg, !this.awardBg.active);
    if (this.isClaiming) return;
    this.isClaiming = true;
    dispatchEvent(AppEvent.REQ_GET_TASK_AWARD, GameModel.topTaskInfo.id);
  }
  private onTouchStart({ point }: TouchEvent): void {
    if (this.awardBg.active && !contains(this.awardBg.worldBox(), point)) this.awardBg.active = false;
  }
  private onGetAwardOver(): void {
    this.show(this.topBtn.node, false);
    this.show(this.overContainer, true);
    const toShip = call(() => turnTo(ENUM_ROOM_TOP_FUNC_TYPE.ship));
    this.overContainer.run(sequence(wait(STAY), toShip));
  }
}

import { contains, isValid, type TouchEvent } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DateUtil } from '#main/Util/DateUtil';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, ENUM_ROOM_ID, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { PREFAB } from '../../../Core/AppRes.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { layHand } from '../../NewPlayerGuide/hand.ts';
import { SkillFace } from './SkillFace.ts';
import { mustWait, refuseLongPress, refuseTap, TEAM_WAITS, teamWaits } from './skillRules.ts';

const GUIDE = ENUM_NEW_PLAYER_GUIDE_ID;
const SPEED_HAND = 'unForceGuide';
const PRESS_HAND = 'unForceGuide2';

/** Seconds after which a press counts as a long press. The skill is then repeated automatically. */
const LONG_PRESS = 2;

export const requestSkill: Record<SKILL_ID, () => void> = {
  [SKILL_ID.unknown]: () => {},
  [SKILL_ID.ac]: () => dispatchEvent(AppEvent.REQ_LOCK_SKILL),
  [SKILL_ID.fc]: () => dispatchEvent(AppEvent.REQ_FROZEN_SKILL),
  [SKILL_ID.cc]: () => dispatchEvent(AppEvent.REQ_SUMMON_SKILL),
  [SKILL_ID.sc]: () => dispatchEvent(AppEvent.REQ_SPEED_SKILL),
};

/** A button in the skill bar. A long press repeats the skill automatically. */
export class RoleSkill extends SkillFace {
  /** Whether the skill is repeated automatically. */
  goesOn = false;
  private pressing = false;
  private pressed = 0;
  private guide = GUIDE.unKnow;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_FROZEN_SCENE_SCHEDULE: ({ r, a }) => this.showFreeze(r, a),
      NTF_UPDATE_PROP: () => this.selectShowCostNum(),
      NTF_STOP_SKILL: ({ id }) => {
        if (this.skillId === SKILL_ID.ac && id === SKILL_ID.sc) this.setEnable(true);
      },
      NTF_OPEN_FISH_MORATORIUM: () => this.setBtnEnable(),
      NTF_CLOSE_FISH_MORATORIUM: () => this.setBtnEnable(),
      NTF_UNFORCE_GUIDE: id => this.showGuide(id),
      NTF_CHANGE_ANTI_ADDICT_STATE: user => {
        const { rest, antia } = GameModel.myBoardInfo;
        if (user === AccountModel.myId && (rest || antia)) this.stopAutoUseSkill();
      },
      NTF_STOP_AUTO_USE_SKILL: () => this.stopAutoUseSkill(),
      // the server may notice the bankruptcy before this client reports it
      NTF_USER_BORKE: () => this.stopAutoUseSkill(),
      NTF_WAIT_FOR_FISH_TIDE: () => this.scheduleOnce(this.useAgain, 1),
    });
    this.node.on('start', this.onPress, this, { capture: true });
    this.node.on('move', this.onMove, this, { capture: true });
    this.node.on('end', this.onRelease, this, { capture: true });
    this.node.on('cancel', this.onPressLost, this, { capture: true });
  }

  setBtnEnable(): void {
    this.btn.interactable = !GameModel.isMoratorium;
    this.checkAutoUseSKill();
  }
  setEnable(enable: boolean): void {
    if (enable === this.enable) return;
    this.enable = enable;
    this.skillImgGray.node.active = !enable;
    if (enable) this.checkAutoUseSKill();
    else this.stopAutoUseSkill();
  }

  // ---- taps

  private get state() {
    const { skillId: id, config, cards, enable, runs } = this;
    return { id, name: config?.name ?? '', cards, disabled: !enable, running: runs || this.cutDown.node.active };
  }

  onClickSkill(): void {
    if (this.pressed >= LONG_PRESS) return;
    const refusal = refuseTap(this.state);
    if (refusal !== null) {
      if (refusal) prompt(refusal);
      return;
    }
    this.endSpeedGuide();
    this.completeLongPressGuide();
    if (!this.asksFirst()) this.useSkill();
  }
  /**
   * Explains the costs before the skill is used for the first time. Returns true if such a dialog has opened. It then uses the
   * skill.
   */
  private asksFirst(): boolean {
    if (this.skillId === SKILL_ID.sc) {
      if (GameModel.myCurPow > 1 && DateUtil.getIsDiffDay(FishStorageModel.powUseSkillTipTime)) {
        dispatchEvent(AppEvent.VIEW_OPEN_POW_USE_SKILL_TIP);
        return true;
      }
      const skin = GameModel.skinOf(AccountModel.myId) ?? -1;
      if (!FishStorageModel.getBattertSpeedTipSelect(skin)) {
        dispatchEvent(AppEvent.VIEW_OPEN_BATTERY_SPEED_TIP);
        return true;
      }
    }
    const beginner = !GameModel.isTeamRoom && GameModel.getMyRoomId() === ENUM_ROOM_ID.NEW_PLAYER;
    if (!beginner || !this.boomBar.active || !DateUtil.getIsDiffDay(FishStorageModel.skillCostConchTime)) return false;
    dispatchEvent(AppEvent.VIEW_OPEN_SKILL_COST_CONCH_TIP_LAYER, this.skillId);
    return true;
  }
  useSkill(): void {
    this.endSpeedGuide();
    requestSkill[this.skillId]();
  }

  // ---- long press

  private onPress(): void {
    this.pressed = 0;
    this.pressing = true;
  }
  private onMove({ point }: TouchEvent): void {
    if (this.pressing && !contains(this.node.worldBox(), point)) this.onPressLost();
  }
  private onRelease(): void {
    this.pressing = false;
    if (this.pressed < LONG_PRESS) this.stopAutoUseSkill();
  }
  private onPressLost(): void {
    this.pressed = 0;
    this.pressing = false;
  }
  override update(dt: number): void {
    if (!this.pressing) return;
    this.pressed += dt;
    if (this.pressed < LONG_PRESS - dt / 2) return;
    this.pressed = LONG_PRESS;
    this.pressing = false;
    if (this.goesOn) return;
    if (teamWaits()) return prompt(TEAM_WAITS);
    if (this.checkCanLongPress()) this.startAutoUseSkill();
  }
  private showGoingOn(): void {
    this.canCelPressTip.active = this.goesOn;
    this.autoEffectNode.active = this.goesOn;
  }
  checkCanLongPress(): boolean {
    const refusal = refuseLongPress(this.state);
    if (refusal) prompt(refusal);
    return refusal === null;
  }
  /** Uses the skill again as soon as possible. Only a player who has just `asked` for it is told that a wave of fish prevents it. */
  checkAutoUseSKill(asked = false): void {
    if (!this.goesOn) return;
    if (this.cards <= 0) return this.stopAutoUseSkill();
    const idle = !this.timeImg.node.active && !this.cutDown.node.active;
    if (!idle || !this.enable || !this.btn.interactable) return;
    if (mustWait() || (GameModel.tideGathers && !asked)) this.scheduleOnce(this.useAgain, 1);
    else this.useSkill();
  }
  startAutoUseSkill(): void {
    this.goesOn = true;
    this.showGoingOn();
    this.checkAutoUseSKill(true);
  }
  stopAutoUseSkill(): void {
    this.goesOn = false;
    this.showGoingOn();
  }

  // ---- guides

  showGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    if (this.skillId === SKILL_ID.sc && (id === GUIDE.vilUseBatSpeed || id === GUIDE.seaUseBatSpeed))
      this.loadHand(id, SPEED_HAND, this.node.height / 2 + 24, () => (this.guide = id));
    if (id !== GUIDE.longPressSkill || FishStorageModel.needLongPressSkillGuide !== this.skillId) return;
    this.stopAutoUseSkill();
    this.loadHand(id, PRESS_HAND, 0, () => this.scheduleOnce(this.completeLongPressGuide, 10));
  }
  private loadHand(id: ENUM_NEW_PLAYER_GUIDE_ID, name: string, y: number, laid: () => void): void {
    CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
      if (isValid(this) && layHand(prefab, { id, name }, this.node, { x: 0, y })) laid();
    });
  }
  private endSpeedGuide(): void {
    if (this.node.child(SPEED_HAND)) dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: this.guide, stage: 1 });
  }
  completeLongPressGuide(): void {
    if (!this.node.child(PRESS_HAND)) return;
    const id = GUIDE.longPressSkill;
    const done = NewPlayerGuideModel.getGuideById(id)?.dostage ?? 0;
    dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage: done + 1 });
  }
}

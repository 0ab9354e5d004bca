import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { SKILL_ID } from '../../Core/AppDef.ts';
import { Countdowns } from './Role/Countdowns.ts';
import { GuideHands } from './Role/GuideHands.ts';
import { PoolPanel } from './Role/PoolPanel.ts';
import { SeatPlayers } from './Role/SeatPlayers.ts';
import { SeatTurrets } from './Role/SeatTurrets.ts';
import { SkillBar } from './Role/SkillBar.ts';
import { TimedTask } from './Role/TimedTask.ts';
import { TopCarousel } from './Role/TopCarousel.ts';
import { TurretControls } from './Role/TurretControls.ts';
import { type Hears, RoomLayer } from './RoomLayer.ts';
import { SeatHarpoons } from './Weapons/SeatHarpoons.ts';
import { SeatWarheads } from './Weapons/SeatWarheads.ts';

/** The four seats with everything around them, and the skill bar. Seats are the real ones, and positions are on the screen. */
export class RoleLayer extends RoomLayer {
  readonly turrets = this.hold(new SeatTurrets(this));
  readonly skillBar = this.hold(new SkillBar());
  readonly players = this.hold(new SeatPlayers(this, this.turrets));
  readonly warheads = this.hold(new SeatWarheads(this, this.turrets));
  private harpoons = this.hold(new SeatHarpoons(this, this.turrets));
  readonly controls = this.hold(new TurretControls(this, this.turrets));
  readonly top = this.hold(new TopCarousel(this));
  readonly pool = this.hold(new PoolPanel(this));
  readonly task = this.hold(new TimedTask(this));
  readonly countdowns = this.hold(new Countdowns(this));
  private hands = new GuideHands(this, this.turrets, this.top);

  /** Events that are only handled while the player is at the table. */
  private heard: Hears = {
    NTF_USE_SKILL: ({ id, total, remain }) => {
      if (id === SKILL_ID.sc) this.skill(SKILL_ID.ac)?.setEnable(false);
      this.skill(id)?.skillLocking(total, remain);
    },
    NTF_PAUSE_SKILL: ({ id }) => this.skill(id)?.skillPause(),
    NTF_CLEAR_SKILL: ids => {
      for (const id of ids) this.skill(id)?.skillClear();
    },
    NTF_SHOW_SKILL: shown => this.skillBar.show(shown),
    NTF_SHOW_MY_TURRET_LOCATION: () => this.turrets.showMyTurretLocation(),
    NTF_UPDATE_TL_TASK_VIEW: () => this.task.onShowTaskRank(),
    NTF_CLEAR_TASK_RANK: () => this.task.onClearRank(),
    VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER: () => this.pool._onShowPrizePoolNode(),
    NTF_OPEN_FISH_MORATORIUM: ban => this.countdowns.onShowFishMoratorium(ban),
    NTF_CLOSE_FISH_MORATORIUM: () => this.countdowns.onCloseFishMoratorium(),
    NTF_SET_BOSS_TIME_VISIBLE: visible => this.countdowns.setBossComeView(visible),
    NTF_UNFORCE_GUIDE: id => this.hands.onUnForceGuide(id),
    NTF_CHANGE_ROOM_TOP_VIEW: type => this.top.onChangeRoomTopView(type),
  };
  private stopHearing: (() => void) | null = null;

  override refreshView(): void {
    this.stopHearing ??= hearWhileAlive(this, this.heard);
    super.refreshView();
  }
  override onClear(): void {
    this.stopHearing?.();
    this.stopHearing = null;
    super.onClear();
  }

  onPlayerPower(seat: number, power: number, animate: boolean): void {
    this.controls.showPower(seat, power);
    this.players.onPlayerPower(seat, power, animate);
  }

  skill = this.skillBar.skill;

  getTurretPos = this.turrets.getTurretPos;
  getTurret = this.turrets.getTurret;
  getTurretRotation = this.turrets.getTurretRotation;
  getTurretShadowCount = this.turrets.getTurretShadowCount;
  getTurretOtherCount = this.turrets.getTurretOtherCount;
  setTurretShadowVisible = this.turrets.setTurretShadowVisible;
  setTurretOtherVisible = this.turrets.setTurretOtherVisible;
  turretFire = this.turrets.turretFire;
  rotateMyTurret = this.turrets.rotateMyTurret;
  updateTurret = this.turrets.updateTurret;

  onSwitchArms = this.harpoons.onSwitchArms;
  getArmsState = this.harpoons.getArmsState;
  rotateMyArms = this.harpoons.rotateMyArms;
  fireArms = this.harpoons.fireArms;

  initPlayerInfo = this.players.initPlayerInfo;
  getHeadWordPos = this.players.getHeadWordPos;
  onPlayerScore = this.players.onPlayerScore;
  onPlayerMultiple = this.players.onPlayerMultiple;
  onPlayerUnlockMul = this.players.onPlayerUnlockMul;
  onPlayerAntiAddict = this.players.onPlayerAntiAddict;
  playSkillAction = this.players.playSkillAction;
  removeSkillAction = this.players.removeSkillAction;

  onShowChangeBatteryItem = this.controls.onShowChangeBatteryItem;
  onCloseChangeBatteryItem = this.controls.onCloseChangeBatteryItem;
  handleAutoFire = this.controls.handleAutoFire;
  updateAutoFireTime = this.controls.updateAutoFireTime;
  stopAutoFireLeftTime = this.controls.stopAutoFireLeftTime;
  onOneDayEnd = this.controls.onOneDayEnd;
  onMonthCardTimeEnd = this.controls.onMonthCardTimeEnd;
  updateNoble = this.controls.updateNoble;

  scrolRoomTopEvent = this.top.scrolRoomTopEvent;
  showTopTask = this.top.showTopTask;
  topTaskSchChange = this.top.topTaskSchChange;
  onShowRoomCurSelPirate = this.top.onShowRoomCurSelPirate;
  showWorldBossPanel = this.top.showWorldBossPanel;
  hideWorldBossPanel = this.top.hideWorldBossPanel;

  showLimitTimeTask = this.task.showLimitTimeTask;
  closeLimitTimeTask = this.task.closeLimitTimeTask;

  showBossComeTime = this.countdowns.showBossComeTime;
  closeBossComeTime = this.countdowns.closeBossComeTime;
  showWorldBossComeTime = this.countdowns.showWorldBossComeTime;
  hideWorldBossComeTime = this.countdowns.hideWorldBossComeTime;
}

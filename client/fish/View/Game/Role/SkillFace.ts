import { type Button, Component, type Label, type Node, now, type ProgressBar, resources, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { type KKSKILLCFG, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';

const ATLAS = 'game/roleVORN/fish_role';
const TICK = 0.1;

/** The visible parts of a skill button: the price or the number of cards, and the remaining time. */
export abstract class SkillFace extends Component {
  /** The price in shells. It is visible if the player has no card. */
  boomBar!: Node;
  costNum!: Sprite;
  propNum!: Label;
  /** The background for the number of cards. */
  propBar!: Node;
  skillImg!: Sprite;
  /** Covers the icon while the skill is disabled. */
  skillImgGray!: Sprite;
  /** Shows the remaining time of the skill. */
  timeImg!: Sprite;
  cutDown!: Label;
  /** Shows the remaining time while all fish are frozen. */
  sysProcess!: ProgressBar;
  btn!: Button;
  canCelPressTip!: Node;
  autoEffectNode!: Node;
  nameLabel!: Label;

  skillId = SKILL_ID.ac;
  protected config: KKSKILLCFG | null = null;
  protected enable = true;
  protected runs = false;
  private total = 0;
  private remain = 0;
  /** Local time at which `total` and `remain` arrived. */
  private since = 0;
  private freeze = { total: 0, remain: 0, since: 0 };

  /** Called when the skill is available again. Uses it if the player has turned on the automatic repetition. */
  abstract checkAutoUseSKill(): void;
  abstract setBtnEnable(): void;

  setSkillId(id: SKILL_ID): void {
    this.skillId = id;
    this.config = GameConfig.getSkillCfgById(id) ?? null;
    this.refreshView();
  }
  refreshView(): void {
    const { config } = this;
    if (!config) return;
    this.nameLabel.text = config.name;
    const atlas = resources.atlas(ATLAS);
    this.skillImg.frame = atlas?.get(config.res) ?? null;
    this.costNum.frame = atlas?.get(`role_money${config.costNum}`) ?? null;
    this.cutDown.node.active = false;
    this.selectShowCostNum();
    this.setBtnEnable();
  }

  protected get cards(): number {
    return HallModel.getPlayerPropNum(AccountModel.myId, this.config?.key ?? '');
  }
  selectShowCostNum(): void {
    const { cards } = this;
    this.propNum.text = cards > 999 ? '999+' : cards;
    if (this.runs) return;
    this.boomBar.active = cards <= 0;
    this.propBar.active = cards > 0;
  }

  // ---- active skill

  skillLocking(total: number, remain: number): void {
    Object.assign(this, { total, remain, since: now(), runs: true });
    this.boomBar.active = false;
    this.timeImg.node.active = true;
    this.cutDown.node.active = true;
    this.showTime(remain);
    this.schedule(this.tick, TICK);
  }
  private showTime(left: number): void {
    this.timeImg.ratio = left / this.total;
    this.cutDown.text = Math.ceil(left / 1000);
  }
  private tick(): void {
    if (!this.timeImg.node.active) return;
    const left = this.remain - (now() - this.since);
    if (left > 0) return this.showTime(left);
    this.endTime();
    this.checkAutoUseSKill();
  }
  private endTime(): void {
    this.unschedule(this.tick);
    this.timeImg.node.active = false;
    this.cutDown.node.active = false;
    this.runs = false;
    this.selectShowCostNum();
  }
  /** Stops the countdowns, without hiding them. */
  skillPause(): void {
    this.unschedule(this.tick);
    this.unschedule(this.tickFreeze);
  }
  skillClear(): void {
    this.unschedule(this.tickFreeze);
    this.sysProcess.node.active = false;
    this.endTime();
    GameModel.setSkillIsRunning(this.skillId, false);
    this.scheduleOnce(this.useAgain, 1);
  }
  protected useAgain(): void {
    if (!this.runs) this.checkAutoUseSKill();
  }

  showFreeze(remain: number, total: number): void {
    if (this.skillId !== SKILL_ID.fc) return;
    this.freeze = { total, remain, since: now() };
    this.sysProcess.node.active = true;
    this.sysProcess.progress = remain / total;
    this.schedule(this.tickFreeze, TICK);
    dispatchEvent(AppEvent.VIEW_SHOW_ALLSCENE_FROZEN);
  }
  private tickFreeze(): void {
    const { total, remain, since } = this.freeze;
    if (this.sysProcess.progress > 0) {
      this.sysProcess.progress = (remain - (now() - since)) / total;
      return;
    }
    this.unschedule(this.tickFreeze);
    this.sysProcess.node.active = false;
    dispatchEvent(AppEvent.SKILL_SYSTEM_SCHEDLE_FINISH, this.skillId);
  }
}

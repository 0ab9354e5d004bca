import { Component, call, curve, ease, type Label, type List, moveTo, type Node, rotateTo, sequence } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import type { KKWORLDBOSSPANELRANKINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { WorldBossCell } from './WorldBossCell.ts';
import type { WorldBossProgress } from './WorldBossProgress.ts';

const SET = 3;
const PHASES = 3;
/** The colour of the stone that completes a set. */
const BLUE = 2;

const claim = (): void => dispatchEvent(AppEvent.REQ_WORLD_BOSS_STONE_AWARD, 2);

/** An overview of the fight: the boss's health, the ranking, and the player's stones. */
export class WorldBossPanel extends Component {
  /** The health bar of each phase. */
  progress: WorldBossProgress[] = [];
  count!: Label;
  arrow!: Node;
  listNode!: Node;
  scrollView!: List;
  stoneR!: Node;
  stoneY!: Node;
  stoneB!: Node;
  myRankInfo!: WorldBossCell;

  private open = true;
  private moving = false;
  private rows: KKWORLDBOSSPANELRANKINFO[] = [];

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATE_WORLD_BOSS_PANL: () => this.updateView(),
      NTF_UPDATE_WORLD_BOSS_STONE: colour => this.updateStone(colour),
      REMOVE_WORLD_BOSS: () => this.removeFish(),
    });
    this.arrow.angle = 180;
    this._updateListShow();
  }
  /** Fills the panel here, because the bars aren't loaded earlier. */
  override start(): void {
    super.start();
    this.updateView();
    this.updateStone();
  }

  updateView(): void {
    const { myRank, damage, otherRank, bossHP, bossState } = GameModel.worldBossInfo;
    this.myRankInfo.updateView(myRank, AccountModel.myUserInfo.nick, damage);
    // the player's damage arrives with every hit, but the ranking only from time to time
    if (otherRank.length > 0 && otherRank !== this.rows) {
      this.rows = otherRank;
      this.scrollView.setCount(otherRank.length);
      this.scrollView.refresh();
      if (!this.open) this.scrollView.scrollToRow(0);
    }
    for (const [i, bar] of this.progress.entries()) bar.show(bossHP[i] ? bossHP[i][1] / bossHP[i][0] : 0);
    this.count.text = `x${bossState > 0 ? PHASES + 1 - bossState : 0}`;
  }
  onUpdateItem(item: Node, index: number): void {
    const row = this.rows[index];
    if (row) item.get(WorldBossCell)?.updateView(row.rank, row.nick, row.damage);
  }

  /**
   * Shows the player's stones. `landed` is the colour of a new stone, or −1 after a set was paid. It is undefined for stones that
   * the player already had.
   */
  updateStone(landed?: number): void {
    const { stone } = GameModel.worldBossInfo;
    if (landed === undefined) for (let left = stone; left >= SET; left -= SET) claim();
    if (landed === BLUE) claim();
    const last = landed === 0 || landed === 1 ? landed : GameModel.getWorldBossStoneColor(stone);
    for (const [colour, slot] of [this.stoneR, this.stoneY, this.stoneB].entries()) slot.child('stone')!.active = colour > last;
  }

  removeFish(): void {
    this.updateView();
    for (const bar of this.progress) bar.show(0);
    this.count.text = 'x0';
    GameModel.resetWorldBossInfo();
  }

  onClick(): void {
    this._updateListShow();
  }
  onPanelClick(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_WORLD_BOSS_DIALOG);
  }
  private _updateListShow(): void {
    if (this.moving) return;
    this.moving = true;
    this.open = !this.open;
    this.arrow.run(rotateTo(0.1, this.open ? 180 : 0));
    const move = this.open ? ease(curve.sineOutIn, moveTo(0.2, 0, -50)) : ease(curve.sineOut, moveTo(0.2, 0, 45));
    const arrived = call(() => {
      this.moving = false;
    });
    this.listNode.run(sequence(move, arrived));
  }
}

/*
 * Spins two wheels to a result that the server has already drawn, and then credits the award. The
 * answer to the start request leaves the award owed while the wheels turn. Closing, paying out or
 * destroying the dialog settles it, whichever comes first.
 */
import { type Button, call, curve, ease, type Label, type Node, random, rotateBy, rotateTo, sequence, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { Totals } from '../../../Models/Hall/awards.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import type { Offered } from '../../../Net/Web/types.ts';
import type { BossDraw } from '../../../Net/Web/worldBoss/types.ts';
import type { FortuneTaskDailyAward } from '../../Fortune/Tasks/FortuneTaskDailyAward.ts';

const SECTOR = 45;
/**
 * Six full turns, which don't change where a wheel ends.
 */
const SPINS = 2160;
/** Seconds per degree. */
const BLUE_PACE = 0.001;
const YELLOW_PACE = 0.002;

/** Two wheels, one inside the other. They select the basic award and its multiple. */
export class WorldBossDrawDlg extends BaseDialog {
  yellowNode!: Node;
  blueNode!: Node;
  mulNode: Label[] = [];
  awardNode: FortuneTaskDailyAward[] = [];
  startBtn!: Button;
  closeBtn!: Button;
  light!: Node;

  /** The award, until it has been added to the player's totals. */
  private owed: { award: BossDraw['award']; totals(): Totals } | null = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_WORLD_BOSS_AWARD_INDEX: draw => this.onStartAction(draw),
      NTF_WORLD_BOSS_AWARD_FAILED: () => this.allow(true),
    });
    this.fillPlaces();
  }
  fillPlaces(): void {
    // Without details both lists are empty, and all sectors are hidden.
    const { multi = [], base = [] } = HallModel.worldBossDlgDetail ?? {};
    for (const [i, sector] of this.mulNode.entries()) {
      sector.node.active = i < multi.length;
      if (sector.node.active) sector.text = `x${multi[i]}倍`;
    }
    for (const [i, sector] of this.awardNode.entries()) {
      // Only the first entry of each award is shown.
      const [award] = Object.entries(base[i] ?? {});
      sector.node.active = !!award;
      if (award) sector.updateView(...award);
    }
  }
  override onDestroy(): void {
    super.onDestroy();
    // If the dialog disappears during the spin, the award is still credited, but without a popup.
    this.applyAward(false);
  }

  onStart(): void {
    this.light.active = false;
    this.allow(false);
    dispatchEvent(AppEvent.WEB_GET_WORLD_BOSS_AWARD_INFO);
  }
  override onClose(): void {
    // The button is disabled from the start until the payout or a failure, so closing can't
    // interrupt a spin.
    if (!this.closeBtn.interactable) return;
    this.applyAward(true);
    super.onClose();
  }
  private allow(taps: boolean): void {
    this.startBtn.interactable = this.closeBtn.interactable = taps;
  }

  /** Turns the wheels. Both stop a little before the target, and then move the rest of the way together. */
  onStartAction(draw: BossDraw & Offered): void {
    draw.taken = true;
    this.owed = { award: draw.award, totals: HallModel.holdTotals(draw.final) };
    // From 0 to 17 degrees, less than half a sector.
    const short = Math.floor(18 * random());
    // The wheels turn in opposite directions. For pot [3, 2] and short = 10, blue turns 45 * 5 +
    // 2160 - 10 = 2375 degrees in 2.375 seconds, and yellow 90 + 2160 - 10 = 2240 in 4.48. The
    // last 10 degrees bring both to a multiple of 45.
    const blue = SECTOR * (8 - draw.pot[0]) + SPINS - short;
    const yellow = SECTOR * draw.pot[1] + SPINS - short;
    this.blueNode.run(ease(curve.quadInOut, rotateTo(blue * BLUE_PACE, -blue)));
    // This sequence decides when the payout comes, because yellow needs twice as long per degree
    // and ends after blue.
    this.yellowNode.run(
      sequence(
        wait(0.2),
        ease(curve.quadInOut, rotateTo(yellow * YELLOW_PACE, yellow)),
        wait(0.3),
        call(() => this.blueNode.run(rotateBy(0.2, -short))),
        rotateBy(0.2, short),
        call(() => this.payOut(draw)),
      ),
    );
  }

  private payOut({ award, final }: BossDraw): void {
    this.closeBtn.interactable = this.light.active = true;
    if (!isIn('game')) return this.scheduleOnce(() => this.applyAward(true), 1);
    // beans are celebrated at the seat, so that all players at the table see them
    if (award.b) {
      // Crediting without a popup here also clears the debt, so the later onClose has nothing left
      // to pay.
      HallModel.worldBossAward = { w: award, f: final };
      dispatchEvent(AppEvent.REQ_WORLD_BOSS_STONE_AWARD, 3);
      this.applyAward(false);
    }
    // Awards other than beans are still owed here, and onClose credits them with a popup.
    this.scheduleOnce(() => this.onClose(), 1);
  }
  private applyAward(popUp: boolean): void {
    const draw = this.owed;
    // Cleared before crediting, so that several callers can't pay the same award twice.
    this.owed = null;
    if (draw) HallModel.afterGetAwardDealInGame(popUp ? draw.award : null, draw.totals());
  }
}

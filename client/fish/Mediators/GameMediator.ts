import { call, fadeIn, fadeOut, instantiate, isValid, type Node, type Prefab, removeSelf, sequence } from '#engine';
import { DIALOG_ZORDER } from '#main/Core/BaseDef';
import { LOGIN_PREFAB } from '#main/Core/BaseRes';
import { dispatchEvent, type EventRecord } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Announcement } from '../Common/Announcement.ts';
import { FishFuncOpen } from '../Common/FishFuncOpen.ts';
import { Moment } from '../Common/Moment.ts';
import { goesAfter } from '../Common/motions.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { PREFAB } from '../Core/AppRes.ts';
import { GameModel } from '../Models/GameModel.ts';
import { centred, Rank, Spot, times } from '../View/Game/Spot.ts';
import { CommonMediator } from './CommonMediator.ts';
import type { DialogRow } from './dialog.ts';
import { roomDialogs } from './room.ts';

/** Tag of the action that fades out the thief elves. */
const FADING = 1;
/** Seconds between two checks whether a waiting dialog can open. */
const QUIET = 0.5;
/** Maximum number of checks during wins. Otherwise a series of wins could delay a dialog forever. */
const LOOKS = 120;
/** Vertical position of prompts, between a celebration and the skills. */
const LOWER = 124;

/** Opens and closes the dialogs of a room. */
export class GameMediator extends CommonMediator {
  /** The thief elves are a mini-game, not a dialog. Neither the back key nor a dialog event can close them. */
  private _thiefElvesLayer: Node | null = null;
  /** Dialogs that wait until the player has time for them. */
  private waiting: { row: DialogRow; data: unknown }[] = [];
  private looks = 0;

  override onLoad(): void {
    super.onLoad();
    this.host(roomDialogs);
    this.hear(AppEvent.VIEW_CLOSE_FISH_CHANGE_CHIP, () => {
      this.closeDialog(roomDialogs.VIEW_OPEN_FISH_CHANGE_CHIP!.path);
      FishFuncOpen.checkFuncOpen();
    });
    this.hear(AppEvent.NTF_CREATE_THIEF_ELVES, this.showThiefElves);
    this.hear(AppEvent.NTF_CLOSE_THIEF_ELVES, this.hideThiefElves);
    this.hear(AppEvent.NTF_CLEAR_GAME_LAYER, this.dropThiefElves);
    this.hear(AppEvent.NTF_CREATE_THIEF_ELVES_BUBBLE, this.showBubbles);
  }

  /** The player may be firing when the message opens, and its button can lead out of the room. */
  override onShowCommonError(event: EventRecord<'VIEW_OPEN_COMMONERROR'>): void {
    const row = { path: LOGIN_PREFAB.COMMON_ERROR, z: DIALOG_ZORDER.waitting, sudden: true, init: 'refreshView' };
    this.openDialog(row, event.getUserData());
  }

  /** Shows an award that arrived while the room was loading, when no dialog could open. */
  override start(): void {
    super.start();
    if (GameModel.awardTaskInfo) dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  }

  /** Delays dialogs that open by themselves while the player is busy. */
  protected override openDialog(row: DialogRow, data: unknown): void {
    const waits = row.unasked && (this.waiting.length || this.checkBusy());
    if (!waits) return super.openDialog(row, data);
    if (!this.waiting.length) this.schedule(this.release, QUIET);
    this.waiting.push({ row, data });
  }
  protected override closeDialog(path: string, event: EventRecord | null = null): void {
    this.waiting = this.waiting.filter(({ row }) => row.path !== path);
    super.closeDialog(path, event);
  }
  /** Checks whether the player has opened a dialog, plays a mini-game or watches a win. Only a limited number of checks wait for wins. */
  private checkBusy(): boolean {
    // the player is about to leave the room, and would miss the news
    if (this.getDialogByPath(roomDialogs.NIF_VIEW_OPEN_EXIT_DIALOG!.path)) return false;
    const inDialog = this.isInDialog(dialog => !dialog.get(Announcement));
    return inDialog || GameModel.isInMiniGame() || (Moment.isRunning && this.looks++ < LOOKS);
  }
  private release = (): void => {
    if (this.checkBusy()) return;
    this.looks = 0;
    this.unschedule(this.release);
    for (const { row, data } of this.waiting.splice(0)) super.openDialog(row, data);
  };

  /** Moves a prompt away from the centre while a win is shown there. */
  protected override placePrompt(prompt: Node): void {
    super.placePrompt(prompt);
    const spot = Spot.of(prompt);
    const box = times(centred(prompt.width, prompt.height), prompt.scale);
    spot.take(box, Rank.prompt, () => {
      if (!spot.firstFree([prompt], box, Rank.win)) prompt.y = LOWER * WindowUtil.SCALE_FIT;
    });
  }

  private showThiefElves(): void {
    const path = PREFAB.THIEFELVES;
    const show = (prefab: Prefab): void => {
      this.missing.delete(path);
      if (!isValid(this.dialogLayer) || this._thiefElvesLayer) return;
      const layer = instantiate(prefab);
      this._thiefElvesLayer = layer;
      layer.opacity = 0;
      layer.run(fadeIn(1));
      layer.addComponent(new Moment());
      this.dialogLayer.add(layer, 100);
    };
    CommonUtil.loadPrefab(path, show, false, () => this.fetchAgain(path, GameModel.isInMiniGame, () => this.showThiefElves()));
  }
  /** Called in every frame after the game has ended. */
  private hideThiefElves(): void {
    const layer = this._thiefElvesLayer;
    if (!layer || !isValid(layer) || layer.isRunning(FADING)) return;
    const forget = call(() => {
      this._thiefElvesLayer = null;
    });
    layer.stopAll();
    layer.run(sequence(fadeOut(0.5), forget, removeSelf()), FADING);
  }
  /** Called after a reconnection. If the game is still running, it opens again with the remaining time. */
  private dropThiefElves(): void {
    this._thiefElvesLayer?.destroy();
    this._thiefElvesLayer = null;
  }

  private showBubbles(): void {
    CommonUtil.loadPrefab(PREFAB.BUBBLESCENCE, prefab => {
      if (!isValid(this.dialogLayer)) return;
      const bubbles = instantiate(prefab);
      bubbles.scaleX *= WindowUtil.SCALE_FIT;
      bubbles.scaleY *= WindowUtil.SCALE_FIT;
      this.dialogLayer.add(bubbles, 101);
      bubbles.run(goesAfter(3));
    });
  }
}

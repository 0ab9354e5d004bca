import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { BaseModel } from '#main/Models/BaseModel';
import { Model } from '#main/Models/Model';
import { GameConfig } from '../Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, type NEWPALYERGUIDEINFO, SKILL_ID } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { FishStorageModel } from './FishStorageModel.ts';
import { withFields } from './fields.ts';
import { isIn } from './whereabouts.ts';

const GUIDE = ENUM_NEW_PLAYER_GUIDE_ID;

/** Stored flags of guides that return after the next login. `atOnce` guides are shown immediately. */
const needs = [
  { id: GUIDE.warhead, flag: 'needWarheadGuide', off: false },
  { id: GUIDE.warheadSyn, flag: 'needWarheadSynGuide', off: false },
  { id: GUIDE.vilUseBatSpeed, flag: 'needVilSpeedGuide', off: false },
  { id: GUIDE.seaUseBatSpeed, flag: 'needSeaSpeedGuide', off: false },
  { id: GUIDE.changeShip, flag: 'needChangeShipGuide', off: false, atOnce: true },
  { id: GUIDE.longPressSkill, flag: 'needLongPressSkillGuide', off: SKILL_ID.unknown, atOnce: true },
] as const;

const isDone = (guide: NEWPALYERGUIDEINFO): boolean => guide.stage === guide.dostage;
const priority = (id: number): number => GameConfig.getUnForceGuideInfoById(id)?.priority ?? Number.MAX_SAFE_INTEGER;

/**
 * The guides for new players. A forced guide leads the player through a step and blocks all other guides. An optional guide is a
 * hand that points at a control. It is shown by the view that contains the control.
 */
class Guides extends withFields(Model, () => ({
  _guides: [] as NEWPALYERGUIDEINFO[],
  /** Optional guides that are waiting to be shown. */
  _queue: [] as NEWPALYERGUIDEINFO[],
  _passedOver: false,
  /** Whether the server's list of guides has been requested, but has not arrived yet. */
  isMissing: false,
  curRunForceGuideId: GUIDE.unKnow as ENUM_NEW_PLAYER_GUIDE_ID,
  /** The guide whose hand is visible. */
  curRunUnForceGuideId: GUIDE.unKnow as ENUM_NEW_PLAYER_GUIDE_ID,
})) {
  /** Guides with unfinished stages. */
  get guideList(): NEWPALYERGUIDEINFO[] {
    return this._guides;
  }
  set guideList(guides: NEWPALYERGUIDEINFO[]) {
    this._guides = guides;
    this.updateNewPlayerGuideList();
  }
  updateNewPlayerGuideList(): void {
    this._guides = this._guides.filter(guide => !isDone(guide));
  }
  getGuideById = (id: number): NEWPALYERGUIDEINFO | null => this._guides.find(guide => guide.id === id) ?? null;
  removeGuideById(id: number): void {
    this._guides = this._guides.filter(guide => guide.id !== id);
  }
  private isStageOpen(id: number, stage: number): boolean {
    const guide = this.getGuideById(id);
    return !!guide && guide.dostage < (stage || 1);
  }

  completeNewPlayerGuideStage(id: ENUM_NEW_PLAYER_GUIDE_ID, wasRunning: boolean, showNext = true): void {
    const guide = this.getGuideById(id);
    if (!guide) return;
    guide.dostage++;
    if (wasRunning && guide.force) this.curRunForceGuideId = GUIDE.unKnow;
    if (wasRunning && !guide.force) this.curRunUnForceGuideId = GUIDE.unKnow;
    if (isDone(guide)) {
      if (guide.force) this.forceGuideEnd(id);
      else this.unForceGuideEnd(id);
    } else if (guide.force) this.updateViewByCompleteStage(id);
    else {
      dispatchEvent(AppEvent.NTF_CLOSE_UNFORCE_GUIDE, id);
      if (showNext) dispatchEvent(AppEvent.NTF_UNFORCE_GUIDE, id);
    }
  }

  // ---- forced guides

  checkForceCanGuide = (id: number, stage = 1): boolean =>
    this.curRunForceGuideId === GUIDE.unKnow && this.isStageOpen(id, stage) && this.getIsSuitGuideLocation(id);
  getIsSuitGuideLocation = (id: number): boolean => id !== GUIDE.hall || isIn('hall');
  forceGuideEnd(id: number): void {
    this.updateViewByCompleteStage(id);
    this.removeGuideById(id);
  }
  updateViewByCompleteStage(id: number): void {
    if (id === GUIDE.game) dispatchEvent(AppEvent.NTF_HIDE_GAME_FIRE_GUIDE);
  }

  // ---- optional guides

  initLocalNeedUnForceGuide(): void {
    for (const need of needs) if (FishStorageModel[need.flag] !== need.off) this.addNeedUnForceGuide(need.id, 'atOnce' in need);
  }
  resetLocalNeedUnForceGuide(id: number): void {
    const need = needs.find(each => each.id === id);
    if (need) Object.assign(FishStorageModel, { [need.flag]: need.off });
  }

  checkUnForceCanGuide(id: number, stage = 1): boolean {
    const place = GameConfig.getUnForceGuideInfoById(id)?.location ?? ENUM_SELF_LOCATION.unknown;
    return this.isStageOpen(id, stage) && (place === ENUM_SELF_LOCATION.unknown || place === BaseModel.myLocation);
  }
  bExsitNeedUnForceGuide = (id: number): boolean => this._queue.some(guide => guide.id === id);
  addNeedUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID, atOnce = false): void {
    const guide = this.getGuideById(id);
    if (!guide || this.bExsitNeedUnForceGuide(id)) return;
    this._queue.push(guide);
    if (atOnce) this.showInstead(id);
    else {
      this.sortNeedForceGuideByPri();
      this.updateUnForceGuideView();
    }
  }
  removeNeedUnForceGuideById(id: number): void {
    this._queue = this._queue.filter(guide => guide.id !== id);
  }
  sortNeedForceGuideByPri(): void {
    this._queue.sort((a, b) => priority(a.id) - priority(b.id));
  }

  showUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    const waits = this.getGuideById(id) && this.bExsitNeedUnForceGuide(id);
    if (waits && this.curRunForceGuideId === GUIDE.unKnow) this.showInstead(id);
  }
  /** Replaces the visible hand with this guide. If this one can't be shown now, another guide is offered again. */
  private showInstead(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    this.curRunUnForceGuideId = GUIDE.unKnow;
    this._passedOver = false;
    dispatchEvent(AppEvent.NTF_CLOSE_UNFORCE_GUIDE);
    dispatchEvent(AppEvent.NTF_UNFORCE_GUIDE, id);
    if (this._passedOver) this.updateUnForceGuideView();
  }
  /** Offers the first guide that fits the current location. Its view shows it if no other hand is visible. */
  updateUnForceGuideView(): void {
    if (this.curRunForceGuideId !== GUIDE.unKnow) return;
    for (const { id } of this._queue.filter(guide => this.checkUnForceCanGuide(guide.id, guide.dostage + 1))) {
      this._passedOver = false;
      dispatchEvent(AppEvent.NTF_UNFORCE_GUIDE, id);
      if (!this._passedOver) return;
    }
  }
  /** Called by a view that can't show its control at the moment. The guide stays in the queue, and the next one is tried. */
  passOver(): void {
    this._passedOver = true;
  }
  unForceGuideEnd(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    dispatchEvent(AppEvent.NTF_CLOSE_UNFORCE_GUIDE, id);
    this.resetLocalNeedUnForceGuide(id);
    this.removeNeedUnForceGuideById(id);
    this.removeGuideById(id);
    this.updateUnForceGuideView();
  }
}

export const NewPlayerGuideModel = new Guides();

import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { GameConfig } from '../Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, KKFUNCMULLIMIT } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { NewPlayerGuideModel } from '../Models/NewPlayerGuideModel.ts';

/** Where an unlock pop-up may be shown. `hall` and `game` have the same values as the player's location. */
export enum ENUM_FUNC_LOCATION {
  hall = 2,
  both = 3,
  game = 4,
}

export interface FUNCOPENINFO {
  name: string;
  isOpen: boolean;
  isPriv: number;
  location: ENUM_FUNC_LOCATION;
  /** Whether a pop-up tells the player that the feature is open. */
  viewOpen: boolean;
}
/** A feature whose pop-up has not been shown yet. */
type Waiting = Pick<FUNCOPENINFO, 'name' | 'isPriv'>;

const { hall, both, game } = ENUM_FUNC_LOCATION;

const functions = (): FUNCOPENINFO[] =>
  (
    [
      ['fortune_multiple', 1, both, false],
      ['daily_task_multiple', 1, both, true],
      ['auto_shot_multiple', 2, game, true],
      ['emoji_interact', 3, game, true],
      ['build_battery_power', 4, both, true],
      ['build_battery_multiple', 5, both, true],
      ['mail_gift', 6, hall, false],
    ] as const
  ).map(([name, isPriv, location, viewOpen]) => ({ name, isOpen: false, isPriv, location, viewOpen }));

const byPriority = (a: Waiting, b: Waiting): number => a.isPriv - b.isPriv;

function armGuide(name: string): void {
  const guide = GameConfig.getFunOpenInfoByName(name)?.guideId;
  if (guide && guide !== ENUM_NEW_PLAYER_GUIDE_ID.unKnow) NewPlayerGuideModel.addNeedUnForceGuide(guide);
}

/** Unlocks features when the player's multiple grows, and shows a pop-up for each of them, one at a time. */
class Gate {
  private _funcOpenList = functions();
  private _funcNeedOpen: Waiting[] = [];
  /** The player who should see the waiting pop-ups. */
  private _player = -1;
  private _limits = new KKFUNCMULLIMIT();

  init(): void {
    this.resetFuncOpenList();
  }
  /** Resets the list to all known features, all of them locked. */
  resetFuncOpenList(): void {
    this._funcOpenList = functions();
  }
  private find(name: string): FUNCOPENINFO | undefined {
    return this._funcOpenList.find(func => func.name === name);
  }
  /** Features that the server offers, in the order of the server. */
  private offered(): [func: FUNCOPENINFO, threshold: number][] {
    return Object.entries(this._limits).flatMap(([name, threshold]) => {
      const func = this.find(name);
      return func && typeof threshold === 'number' ? [[func, threshold] as [FUNCOPENINFO, number]] : [];
    });
  }
  private reached = (multiple: number): FUNCOPENINFO[] =>
    this.offered().flatMap(([func, threshold]) => (threshold <= multiple ? func : []));

  /** Sets new thresholds. Features that the player has already reached are unlocked without a pop-up. */
  firstCheckFuncOpen(multiple: number, limits: KKFUNCMULLIMIT): void {
    this._limits = limits;
    if (this._player !== AccountModel.myId) this.removeCurFuncOpen();
    this._player = AccountModel.myId;
    this.resetFuncOpenList();
    this._funcOpenList = this.offered()
      .map(([func]) => func)
      .sort(byPriority);
    for (const func of this.reached(multiple)) func.isOpen = true;
  }
  /** Called when the list of guides has arrived. Guides for unlocked features can be shown now. */
  firstCheckFuncGuide(multiple: number): void {
    for (const { name } of this.reached(multiple)) armGuide(name);
    NewPlayerGuideModel.updateUnForceGuideView();
  }
  /** Called when the player's multiple has grown. */
  setCurFuncOpen(multiple: number): void {
    for (const func of this.reached(multiple)) {
      if (func.isOpen) continue;
      func.isOpen = true;
      if (this._funcNeedOpen.some(({ name }) => name === func.name)) continue;
      this._funcNeedOpen.push({ name: func.name, isPriv: func.isPriv });
      armGuide(func.name);
    }
    this.sortNeedOpenFunc();
  }

  getFuncOpen = (name: string): boolean => this.find(name)?.isOpen ?? false;
  funcExist = (name: string): boolean => !!this.find(name);
  getFuncLocation = (name: string): ENUM_FUNC_LOCATION | null => this.find(name)?.location ?? null;
  /** @unused */
  getFuncPriv = (name: string): number | null => this.find(name)?.isPriv ?? null;

  // ---- pop-ups

  checkFuncOpen(): void {
    const name = this.getNeedFuncOpen();
    if (!name) return;
    const func = this.find(name)!;
    func.isOpen = true;
    if (func.viewOpen) dispatchEvent(AppEvent.VIEW_OPEN_FUNC_UNLOCK, name);
    else this.funOpenEnd(name);
  }
  /** The last feature in the queue whose pop-up may be shown here. */
  getNeedFuncOpen(): string {
    const fits = ({ name }: Waiting): boolean => {
      const place = this.getFuncLocation(name);
      return place === both || place === (BaseModel.myLocation as number);
    };
    return this._funcNeedOpen.findLast(fits)?.name ?? '';
  }
  funOpenEnd(name: string): void {
    const at = this._funcNeedOpen.findIndex(waiting => waiting.name === name);
    if (at >= 0) this._funcNeedOpen.splice(at, 1);
    this.sortNeedOpenFunc();
    this.checkFuncOpen();
  }
  sortNeedOpenFunc(): void {
    this._funcNeedOpen.sort(byPriority);
  }
  /** Called at a login. The waiting pop-ups may belong to another player. */
  removeCurFuncOpen(): void {
    this._funcNeedOpen = [];
  }
}

export const FishFuncOpen = new Gate();

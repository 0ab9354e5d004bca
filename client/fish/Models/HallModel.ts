import { ENUM_SELF_LOCATION, type KKCOMMONEVENT } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { models } from '../Config/models.ts';
import { ENUM_HORN_TYPE, ENUM_TO_HALL_WAY, ENYM_INNER_TYPE, HALLFUNSWITCH, KKFUNCMULLIMIT } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import type { InnerLink } from '../Core/Event/data.ts';
import { withFields } from './fields.ts';
import { HallFortune } from './Hall/fortune.ts';
import { services } from './services.ts';

/** Switches that the server sends under the same names. */
const LIMITS = [
  'auto_shot_multiple',
  'daily_task_multiple',
  'mail_gift',
  'build_battery_multiple',
  'build_battery_power',
  'initial_multiple',
  'fortune_multiple',
  'emoji_interact',
  'activity',
  'team',
  'rank',
  'daily_task',
  'wish',
  'exchange',
] as const;

/** A line of the broadcast strip. */
export interface HornLine {
  type: ENUM_HORN_TYPE;
  /** Seconds of silence after it. */
  interval: number;
  content: any;
}

/** A line waits until no line of an earlier kind does. */
const HORNS = [
  ENUM_HORN_TYPE.STOP_SERVER,
  ENUM_HORN_TYPE.SYSTEM_NOTICE,
  ENUM_HORN_TYPE.CATCH_FISH,
  ENUM_HORN_TYPE.PP_AWARD,
  ENUM_HORN_TYPE.ACTIVITY_AWARD,
];
const OLD_LINES = 10;

/** All that the lobby knows; its bases hold a subject each. A login starts it afresh. */
class Hall extends withFields(HallFortune, () => ({
  bFirstEnterHall: false,
  /** The pop-ups of this login are still to be asked for. */
  bFirstLoginForcePopFlag: true,
  toHallWayFlag: ENUM_TO_HALL_WAY.lign_to_hall as ENUM_TO_HALL_WAY,
  enterBackGroundTime: 0,

  hallFunSwitch: new HALLFUNSWITCH(),
  /** Multiples at which functions open. What the server did not name is undefined and never opens. */
  funcMulLimit: new KKFUNCMULLIMIT(),
  playerDefaultMul: 0,
  rankList: [] as number[],
  luckDrawSwitch: [] as number[],

  /** Dialogs that the server wants shown one after the other. */
  forcedPopList: [] as { inlink?: { link: ENYM_INNER_TYPE; value: number; param: number } }[],
  _afterAward: null as KKCOMMONEVENT | null,
  _horns: new Map(HORNS.map(type => [type, [] as HornLine[]])),
})) {
  override reset(): void {
    super.reset();
    services.gate.removeCurFuncOpen();
  }

  // ---- switches

  saveHallSwitch(answer: { funs?: any } | null | undefined): void {
    const funs = answer?.funs;
    if (!funs) return;
    const limits = new KKFUNCMULLIMIT();
    for (const name of LIMITS) limits[name] = funs[name];
    limits.customAvatar = funs.custom_avatar ?? 1;
    limits.rank_types.push(...(funs.rank_types ?? []));
    limits.exchange_types.push(...(funs.exchange_types ?? []));
    limits.roulette_categorys.push(...(funs.roulette_categorys ?? []));
    this.funcMulLimit = limits;
    AccountModel.setCustomAvatar(limits.customAvatar);
    services.gate.firstCheckFuncOpen(AccountModel.myUserInfo.multiple);

    this.ShowExchangeList = limits.exchange_types;
    this.rankList = limits.rank_types;
    this.luckDrawSwitch = limits.roulette_categorys;
    this.hallFunSwitch = {
      kActivity: funs.activity,
      kTeam: funs.team,
      kRank: funs.rank,
      kWish: funs.wish,
      kDailyTask: funs.daily_task,
      kExchange: funs.exchange,
      kAngling: funs.angling,
    };
    this.playerDefaultMul = funs.initial_multiple;
  }
  getOpenFuncNeedMul = (name: string): number => this.funcMulLimit[name as (typeof LIMITS)[number]];

  /** The forge opens with the lower of its two functions. */
  getForgeOpenState(): { name: string; open: boolean } {
    const names = ['build_battery_multiple', 'build_battery_power'] as const;
    const [multiple, power] = names;
    const [lower, other] = this.funcMulLimit[power] >= this.funcMulLimit[multiple] ? names : [power, multiple];
    const name = services.gate.funcExist(lower) ? lower : other;
    return { name, open: services.gate.getFuncOpen(name) };
  }

  // ---- pop-ups

  /** Opens the next forced pop-up; outside the hall it is dropped. */
  checkForcedPopDeal(): void {
    const inlink = this.forcedPopList.shift()?.inlink;
    if (!inlink || BaseModel.myLocation !== ENUM_SELF_LOCATION.hall) return;
    const link: InnerLink = { nInnerType: inlink.link, nFstLevel: inlink.value, nSndLevel: inlink.param };
    if (inlink.link === ENYM_INNER_TYPE.kInnerTypeActive) link.sExtra = true;
    dispatchEvent(AppEvent.EVT_INNER_LINK, link);
  }

  /** What follows the award pop-up. */
  setAwardAfterEvent(event: KKCOMMONEVENT): void {
    this._afterAward = event;
  }
  checkPopEvent(): void {
    const next = this._afterAward;
    this._afterAward = null;
    if (next) dispatchEvent(next.event, next.eventData);
  }

  // ---- broadcast

  addHorn(type: ENUM_HORN_TYPE, line: HornLine): void {
    const lines = this._horns.get(type);
    lines?.splice(0, lines.length - OLD_LINES);
    lines?.push(line);
  }
  getHorn(): HornLine | null {
    for (const type of HORNS) {
      const line = this._horns.get(type)?.shift();
      if (line) return line;
    }
    return null;
  }
}

export const HallModel = new Hall();
models.hall = HallModel;

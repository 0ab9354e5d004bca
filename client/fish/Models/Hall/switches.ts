/*
 * Turns the settings of a server response into the limits, lists and flags that the hall reads.
 * `saveHallSwitch` builds a new limits object, stores it and passes it to FishFuncOpen together
 * with the player's multiple. The question about the forge then combines the stored limits with
 * what FishFuncOpen answers, so the settings have to be saved first.
 */
import { deepCopy } from '#main/Core/LibaryDef';
import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import type { Funs } from '#main/Net/Web/Account/types';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { HALLFUNSWITCH, KKFUNCMULLIMIT } from '../../Core/AppDef.ts';
import { withFields } from '../fields.ts';

/** Settings that have the same names on the server. */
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

/** The features that are available to the player, and the multiples that unlock them. */
export class HallSwitches extends withFields(Model, () => ({
  hallFunSwitch: new HALLFUNSWITCH(),
  /** The multiples that unlock features. Features without a value never open. */
  funcMulLimit: new KKFUNCMULLIMIT(),
  playerDefaultMul: 0,
  rankList: [] as number[],
  luckDrawSwitch: [] as number[],
  _exchangeTypes: [] as number[],
})) {
  get ShowExchangeList(): number[] {
    return deepCopy(this._exchangeTypes);
  }
  set ShowExchangeList(types: number[]) {
    this._exchangeTypes = types;
  }

  saveHallSwitch(answer: { funs?: Funs } | null | undefined): void {
    if (!answer?.funs) return;
    // The three lists are taken out, so that the rest can be read as a record of numbers.
    const { rank_types, exchange_types, roulette_categorys, ...others } = answer.funs;
    const funs = others as Record<string, number>;
    const limits = new KKFUNCMULLIMIT();
    // A setting that the response lacks becomes undefined, and replaces the default of the new
    // object.
    for (const name of LIMITS) limits[name] = funs[name];
    // Only a missing value falls back to 1. A 0 from the server is kept.
    limits.customAvatar = funs.custom_avatar ?? 1;
    limits.rank_types.push(...(rank_types ?? []));
    limits.exchange_types.push(...(exchange_types ?? []));
    limits.roulette_categorys.push(...(roulette_categorys ?? []));
    this.funcMulLimit = limits;
    AccountModel.setCustomAvatar(limits.customAvatar);
    FishFuncOpen.firstCheckFuncOpen(AccountModel.myUserInfo.multiple, limits);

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

  /** The forge has two features. It opens with the one that needs the lower multiple. */
  getForgeOpenState(): { name: string; open: boolean } {
    const names = ['build_battery_multiple', 'build_battery_power'] as const;
    const [multiple, power] = names;
    // Equal limits put the multiple first. If a limit is undefined, the comparison is false and
    // the power comes first; `funcExist` then decides whether it can be used. With only
    // `build_battery_multiple: 50`, the power doesn't exist, so the multiple is chosen.
    const [lower, other] = this.funcMulLimit[power] >= this.funcMulLimit[multiple] ? names : [power, multiple];
    const name = FishFuncOpen.funcExist(lower) ? lower : other;
    return { name, open: FishFuncOpen.getFuncOpen(name) };
  }
}

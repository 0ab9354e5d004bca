/*
 * Maps each supported activity template to the event that requests its data and to the prefab of
 * its page. The table is partial, so a lookup can return undefined and has to be checked.
 * Supporting another template takes a row here and, for a new event, its name in the union.
 */
import { type LUAACTIVEINFO, ENUM_LUA_ACTIVE_TYPE as Template } from '../../Core/AppDef.ts';
import type { FundPage } from '../../Net/Web/activities/types.ts';

/**
 * The variable part of the event names: 'RANK' stands for WEB_GET_ACTIVITY_RANK_INFO. A misspelled
 * event in the table is therefore a type error.
 */
type Name =
  | 'RANK'
  | 'TASK'
  | 'OPEN_SHELL'
  | 'GROWTH_FUND'
  | 'ROULETTE'
  | 'BATTERY_TASK'
  | 'EXCHANGE_TEMPLATE'
  | 'ANNUAL_NAFU'
  | 'ANNUAL_WISH'
  | 'ANNUAL_DUAL_MEET'
  | 'NEW_YEAR_SHOP';

interface TemplateRow {
  info: `WEB_GET_ACTIVITY_${Name}_INFO`;
  /**
   * A function is used where the page depends on the activity's data, so a reader of the table has
   * to handle both forms.
   */
  prefab: string | ((record: LUAACTIVEINFO) => string);
}

/** The request for the data of each template, and the page that shows it. */
export const TEMPLATES: Partial<Record<Template, TemplateRow>> = {
  [Template.RANK_TEMPLATE]: { info: 'WEB_GET_ACTIVITY_RANK_INFO', prefab: 'prefab/active/prefab_active_rank_tempLate_list' },
  [Template.TASK_TEMPLATE]: { info: 'WEB_GET_ACTIVITY_TASK_INFO', prefab: 'prefab/active/prefab_active_task_tempLate' },
  [Template.OPEN_SHELL]: { info: 'WEB_GET_ACTIVITY_OPEN_SHELL_INFO', prefab: 'prefab/active/prefab_open_shell' },
  [Template.GROWTH_FUND]: {
    info: 'WEB_GET_ACTIVITY_GROWTH_FUND_INFO',
    // A state of 0 or a missing one leads to the page for choosing a fund, any other to its tasks.
    // The path has to be determined again when the state changes.
    prefab: ({ data }) =>
      (data as Partial<FundPage>).state
        ? 'prefab/active/prefab_active_graw_fund_task'
        : 'prefab/active/prefab_active_growth_fund_choose',
  },
  [Template.ROULETTE]: { info: 'WEB_GET_ACTIVITY_ROULETTE_INFO', prefab: 'prefab/active/prefab_active_roulette' },
  [Template.BATTERY_TASK]: {
    info: 'WEB_GET_ACTIVITY_BATTERY_TASK_INFO',
    prefab: 'prefab/active/BatteryTask/prefab_active_battery_task',
  },
  [Template.EXCHANGE_TEMPLATE]: {
    info: 'WEB_GET_ACTIVITY_EXCHANGE_TEMPLATE_INFO',
    prefab: 'prefab/active/prefab_active_exchange_tempLate',
  },
  [Template.ANNUAL_NAFU]: {
    info: 'WEB_GET_ACTIVITY_ANNUAL_NAFU_INFO',
    prefab: 'prefab/active/AnnualActive/prefab_active_annual_nafu',
  },
  [Template.ANNUAL_WISH]: {
    info: 'WEB_GET_ACTIVITY_ANNUAL_WISH_INFO',
    prefab: 'prefab/active/AnnualActive/prefab_active_annual_wish',
  },
  [Template.ANNUAL_DUAL_MEET]: {
    info: 'WEB_GET_ACTIVITY_ANNUAL_DUAL_MEET_INFO',
    prefab: 'prefab/active/AnnualActive/prefab_active_annual_dual_meet',
  },
  [Template.NEW_YEAR_SHOP]: { info: 'WEB_GET_ACTIVITY_NEW_YEAR_SHOP_INFO', prefab: 'prefab/active/prefab_active_new_year_shop' },
};

import { ENUM_EXCHAGNE_TYPE as Category } from '#fish/Core/Def/goods';
import { FIRST_MULTIPLE } from './players.ts';

/** Feature switches of the hall: the multiples that unlock features, and the features that are enabled. */
export const FUNS = {
  initial_multiple: FIRST_MULTIPLE,
  // the fortune dialog begins with the daily tasks
  fortune_multiple: FIRST_MULTIPLE,
  daily_task_multiple: FIRST_MULTIPLE,
  auto_shot_multiple: 70,
  emoji_interact: 70,
  build_battery_multiple: 150,
  build_battery_power: 300,
  mail_gift: 500,
  activity: 1,
  team: 1,
  rank: 1,
  daily_task: 1,
  wish: 1,
  exchange: 1,
  angling: 1,
  custom_avatar: 0,
  /** The types of rankings. `services/rankings.ts` adds them. */
  rank_types: [] as number[],
  exchange_types: [Category.prop, Category.phone_charge, Category.bean, Category.product, Category.award, Category.warhead],
  roulette_categorys: [1, 2],
};

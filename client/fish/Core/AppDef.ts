/** Enums and data classes of the fish package. New objects have default values, where −1 usually means unknown. */
export * from './Def/activity.ts';
export * from './Def/feature.ts';
export * from './Def/fish.ts';
export * from './Def/goods.ts';
export * from './Def/hall.ts';
export * from './Def/room.ts';
export * from './Def/service.ts';

/** Number of times that a harpoon bounces off the edges. */
export const ARMS_MAX_POINT = 10;

export const DIALOG_NAME = {
  EXCHANGE_CHIP: 'exchangeChipDialog',
  SHOP: 'shopDialog',
  HELP: 'helpDialog',
  SET: 'setDialog',
  GAME_EXIT_INFO: 'gameExitInfoDialog',
  CONCH_NOT_ENOUGH: 'conchNotEnough',
  APPOINT_HINT: 'appointHint',
} as const;

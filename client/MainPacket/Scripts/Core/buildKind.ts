import { settings } from '#platform';

/** Build settings for models that `AppProfile` depends on. They can't import `AppProfile` themselves. */

/** Whether players register in the game instead of using an account of the phone's vendor. */
export const hasAccounts = (): boolean => settings.logins !== 'shell';
export const asksRealNames = (): boolean => true;

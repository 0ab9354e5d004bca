import { settings } from '#platform';

/** What only the build decides, for models that `AppProfile` itself asks. */

/** Players register with the game itself, not with the phone's vendor. */
export const hasAccounts = (): boolean => settings.logins !== 'shell';
export const asksRealNames = (): boolean => true;

import { app } from './app.ts';
import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

let spoiled = false;

/** Loads scripts on demand. After a failed import, a browser never tries the same file again until the page is reloaded. */
export const code = {
  /** Fails immediately while there is no network, so that the import can still succeed later. */
  async import<T>(load: () => Promise<T>): Promise<T> {
    const { site } = surroundings;
    if (site?.offline() && !(await site.answers())) throw new Error('offline');
    try {
      return await load();
    } catch (error) {
      spoiled = true;
      throw error;
    }
  },

  /** Whether an import has failed since the page was loaded. */
  isSpoiled: (): boolean => spoiled,

  /** Tries again. After a failed import, this reloads the page, if the server can be reached. */
  retry(again: () => void): void {
    const { site } = surroundings;
    if (spoiled && site) site.answers().then(there => guard('code.retry', there ? app.restart : again));
    else again();
  },
};

/** The server that provides the game's files. */
export interface Site {
  /** Whether the device has no network. Always false for a server on the device itself. */
  offline(): boolean;
  answers(): Promise<boolean>;
}

export const browserSite: Site = {
  offline: () => !navigator.onLine,
  answers: () =>
    fetch(location.pathname, { method: 'HEAD', cache: 'no-store' }).then(
      ({ ok }) => ok,
      () => false,
    ),
};

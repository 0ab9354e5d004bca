import { app } from './app.ts';
import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

let spoiled = false;

/** Scripts that come when they are needed. A browser remembers an import that failed for as long as the page lives. */
export const code = {
  /** Is not even tried while the network is known to be gone, so that it can succeed once that is back. */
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

  /** An import has failed in this page. */
  isSpoiled: (): boolean => spoiled,

  /** The player asks for another attempt. After a failed import that takes a new page, and the site must be there for it. */
  retry(again: () => void): void {
    const { site } = surroundings;
    if (spoiled && site) site.answers().then(there => guard('code.retry', there ? app.restart : again));
    else again();
  },
};

/** Where the game's files come from. */
export interface Site {
  /** The device believes that it has no network; a site on the device itself answers all the same. */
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

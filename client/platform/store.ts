import { log } from './log.ts';
import { surroundings } from './surroundings.ts';
import { memoryTexts, type TextStore } from './texts.ts';

/** The device's key-value store. All accounts share it. Changes are written immediately. */
export const store: TextStore = {
  get: key => surroundings.store.get(key),
  set: (key, text) => surroundings.store.set(key, text),
  remove: key => surroundings.store.remove(key),
};

/** Texts in `localStorage`. If the browser doesn't allow it, they are kept until the page is closed. */
export function browserTexts(prefix: string): TextStore {
  const kept = new Map<string, string>();
  const memory = memoryTexts(kept);
  const attempt = <T>(work: () => T, otherwise: () => T): T => {
    try {
      return work();
    } catch (error) {
      log(`store: the browser refuses its storage, ${(error as Error).name}`);
      return otherwise();
    }
  };
  return {
    get: key =>
      memory.get(key) ??
      attempt(
        () => localStorage.getItem(prefix + key),
        () => null,
      ),
    set(key, text) {
      attempt(
        () => {
          localStorage.setItem(prefix + key, text);
          memory.remove(key);
        },
        () => memory.set(key, text),
      );
    },
    remove(key) {
      memory.remove(key);
      attempt(
        () => localStorage.removeItem(prefix + key),
        () => {},
      );
    },
  };
}

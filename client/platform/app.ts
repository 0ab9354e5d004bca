import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

type Told = () => void;

const shows = new Set<Told>();
const hides = new Set<Told>();
const ends = new Set<Told>();

const tell = (name: string, told: Set<Told>) => {
  for (const fn of [...told]) guard(name, fn);
};

const listen = (told: Set<Told>, fn: Told): Told => {
  told.add(fn);
  return () => told.delete(fn);
};

/** The state of the app. Each `on…` returns a function that removes the listener. */
export const app = {
  /** False while the app is in the background. */
  shown: true,

  onShow: (fn: Told): Told => listen(shows, fn),
  onHide: (fn: Told): Told => listen(hides, fn),
  /** Called when the game ends, for example to stop the sound. */
  onEnd: (fn: Told): Told => listen(ends, fn),

  /** The browser or a test reports a change here. */
  setShown(shown: boolean): void {
    if (app.shown === shown) return;
    app.shown = shown;
    tell(shown ? 'app.onShow' : 'app.onHide', shown ? shows : hides);
  },

  /** Stops the game. Only a restart starts it again. */
  end(): void {
    tell('app.onEnd', ends);
  },

  /** Reloads all modules. Stored data is kept. */
  restart(): void {
    app.end();
    surroundings.credentials.settled(() => surroundings.reload());
  },
};

/** Listens to the page's events. */
export function watchPage(): void {
  let ended = false;
  const look = () => app.setShown(!ended && document.visibilityState === 'visible');
  // a game that has ended stays in the background: without frames, sound and input
  app.onEnd(() => {
    ended = true;
    look();
  });
  document.addEventListener('visibilitychange', look);
  addEventListener('pagehide', () => app.setShown(false));
  addEventListener('pageshow', look);
  app.shown = document.visibilityState === 'visible';
}

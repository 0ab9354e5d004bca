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

/** The game is only shown if the page is visible and the game can draw. */
let visible = true;
let drawn = true;

function look(): void {
  const shown = visible && drawn;
  if (app.shown === shown) return;
  app.shown = shown;
  tell(shown ? 'app.onShow' : 'app.onHide', shown ? shows : hides);
}

/** The state of the app. Each `on…` returns a function that removes the listener. */
export const app = {
  /** False while the app is in the background, or its picture is lost. */
  shown: true,

  onShow: (fn: Told): Told => listen(shows, fn),
  onHide: (fn: Told): Told => listen(hides, fn),
  /** Called when the game ends, for example to stop the sound. */
  onEnd: (fn: Told): Told => listen(ends, fn),

  /** The browser or a test reports a change here. */
  setShown(shown: boolean): void {
    visible = shown;
    look();
  },
  /** The engine reports here that it has lost its picture, or has it again. Nothing may be bet while the player sees nothing. */
  setDrawn(value: boolean): void {
    drawn = value;
    look();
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
  const change = () => app.setShown(!ended && document.visibilityState === 'visible');
  // a game that has ended stays in the background: without frames, sound and input
  app.onEnd(() => {
    ended = true;
    change();
  });
  document.addEventListener('visibilitychange', change);
  addEventListener('pagehide', () => app.setShown(false));
  addEventListener('pageshow', change);
  visible = app.shown = document.visibilityState === 'visible';
}

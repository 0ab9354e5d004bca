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

/** The running app as a whole. Each `on…` returns the function that ends it. */
export const app = {
  /** In front, as opposed to hidden behind other apps. */
  shown: true,

  onShow: (fn: Told): Told => listen(shows, fn),
  onHide: (fn: Told): Told => listen(hides, fn),
  /** Called before the scripts end, for what must fall silent first. */
  onEnd: (fn: Told): Told => listen(ends, fn),

  /** The source of the notices: the browser, or a test. */
  setShown(shown: boolean): void {
    if (app.shown === shown) return;
    app.shown = shown;
    tell(shown ? 'app.onShow' : 'app.onHide', shown ? shows : hides);
  },

  /** Starts all modules afresh; what is stored stays. */
  restart(): void {
    tell('app.onEnd', ends);
    surroundings.credentials.settled(() => surroundings.reload());
  },
};

/** Takes the notices from the page. */
export function watchPage(): void {
  const look = () => app.setShown(document.visibilityState === 'visible');
  document.addEventListener('visibilitychange', look);
  addEventListener('pagehide', () => app.setShown(false));
  addEventListener('pageshow', look);
  app.shown = document.visibilityState === 'visible';
}

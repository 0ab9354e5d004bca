import { fonts, registerPackage, resources, scene } from '#engine';
import { fixWindow, loadPixi, startScreen } from '#engine/screen';
import typefaces from '../generated/fonts.json';
import pictures from '../generated/pictures.json';
import sounds from '../generated/sounds.json';

/** The first scene needs all of these pictures. */
const OPENING = ['opening/sky', 'opening/glow', 'kit/panel', 'kit/burst_white'];

/** Loads what the first scene needs, while the player still reads the agreement or turns the phone. */
export async function prepare(): Promise<void> {
  fonts.add(typefaces, './');
  resources.add({ root: './', pictures: pictures as never, sounds });
  await Promise.all([fonts.loadFirst(typefaces), loadPixi()]);
  resources.fetch(OPENING, () => {});
}

/** Starts the game. The packages use the window size, the stores and the device while they load, so these must be ready. */
export async function startGame(host: HTMLElement): Promise<void> {
  await fixWindow();
  resources.add({ modules: (await import('./resources/index.ts')).modules });
  registerPackage('fish', () => import('./fish/index.ts'));
  await startScreen(host);
  const openStart = () => new Promise<void>((done, failed) => scene.load('start', error => (error ? failed(error) : done())));
  // one lost file should not end the start, and the second attempt only requests what is missing
  await openStart().catch(openStart);
}

import { fonts, registerPackage, resources, scene } from '#engine';
import { fixWindow, startScreen } from '#engine/screen';
import typefaces from '../generated/fonts.json';
import pictures from '../generated/pictures.json';
import sounds from '../generated/sounds.json';

/** What the first scene needs, and the player does not have to wait for while they read the agreement. */
export function prepare(): Promise<unknown> {
  fonts.add(typefaces, './');
  return Promise.all([fonts.loadFirst(typefaces), import('pixi.js')]);
}

/** The packages read window, stores and device while they load, so all of that exists by now. */
export async function startGame(host: HTMLElement): Promise<void> {
  fixWindow();
  resources.add({ root: './', pictures: pictures as never, sounds });
  resources.add({ modules: (await import('./resources/index.ts')).modules });
  registerPackage('fish', () => import('./fish/index.ts'));
  await startScreen(host);
  await new Promise<void>((done, failed) => scene.load('start', error => (error ? failed(error) : done())));
}

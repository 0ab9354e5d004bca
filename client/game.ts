import { registerPackage, resources, scene } from '#engine';
import { fixWindow, startScreen } from '#engine/screen';
import fonts from '../generated/fonts.json';
import pictures from '../generated/pictures.json';
import sounds from '../generated/sounds.json';

/** What the first scene needs, and the player does not have to wait for while they read the agreement. */
export const prepare = (): Promise<unknown> => Promise.all([loadFonts(), import('pixi.js')]);

/** A canvas draws boxes for letters whose font is not there yet. */
async function loadFonts(): Promise<void> {
  const faces = Object.values<{ file: string; family: string }>(fonts);
  await Promise.all(
    faces.map(async ({ file, family }) => document.fonts.add(await new FontFace(family, `url(./${file})`).load())),
  );
}

/** The packages read window, stores and device while they load, so all of that exists by now. */
export async function startGame(host: HTMLElement): Promise<void> {
  fixWindow();
  resources.add({ root: './', pictures: pictures as never, sounds, fonts });
  resources.add({ modules: (await import('./resources/index.ts')).modules });
  registerPackage('fish', () => import('./fish/index.ts'));
  await startScreen(host);
  await new Promise<void>((done, failed) => scene.load('start', error => (error ? failed(error) : done())));
}

import { fonts, registerPackage, resources, scene } from '#engine';
import { fixWindow, loadPixi, startScreen } from '#engine/screen';
import typefaces from '../generated/fonts.json';
import pictures from '../generated/pictures.json';
import sounds from '../generated/sounds.json';

/** The start scene needs these pictures. One of each page is enough. */
const START = ['opening/sky', 'opening/glow', 'kit/panel', 'kit/burst_white', 'num/gold', 'opening/bar'];
/** The hall needs these. They load while the player reads the agreement and the start scene prepares the hall. */
const HALL = [
  ...['hall/room_1', 'icon/shop', 'kit/burst', 'hall/harbour/sky', 'hall/harbour/hills', 'hall/harbour/cloud', 'hall/bar'],
  ...['guide/spot', 'hall/newcomer_gift', 'word/newcomer'],
];

async function fetchPictures(): Promise<void> {
  await resources.fetch(START);
  // one by one, because the browser only has a few connections, and scripts are more urgent
  for (const path of HALL) await resources.fetch([path]);
}

/** Loads what the first scenes need, while the player still reads the agreement or turns the phone. */
export async function prepare(): Promise<void> {
  fonts.add(typefaces, './');
  resources.add({ root: './', pictures: pictures as never, sounds });
  const drawing = loadPixi().then(() => void fetchPictures());
  await Promise.all([fonts.loadFirst(typefaces), drawing, import('./resources/index.ts')]);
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

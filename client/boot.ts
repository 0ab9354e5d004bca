import { registerPackage, resources, scene } from '#engine';
import { fixWindow, startScreen } from '#engine/screen';
import { installBrowser, log, settings } from '#platform';
import fonts from '../generated/fonts.json';
import pictures from '../generated/pictures.json';
import sounds from '../generated/sounds.json';

/** The packages read window, stores and device while they load, so all of that exists first. */
async function boot(): Promise<void> {
  fixWindow();
  const here = new URLSearchParams(location.search);
  // the local game server, unless the page was built for another one
  settings.devServer = here.get('server') ?? import.meta.env.VITE_SERVER ?? 'http://127.0.0.1:8080';
  settings.account = here.get('account') ?? '';
  const phone = await installBrowser();
  const faces = loadFonts();
  await phone.startShell();
  resources.add({ root: './', pictures: pictures as never, sounds, fonts });
  const [{ modules }] = await Promise.all([import('./resources'), faces]);
  resources.add({ modules });
  registerPackage('fish', () => import('./fish'));
  await startScreen(document.getElementById('game')!);
  scene.load('start', error => {
    if (error) sorry(error);
  });
}

/** A canvas draws boxes for letters whose font is not there yet. */
async function loadFonts(): Promise<void> {
  await Promise.all(
    Object.values(fonts as Record<string, { file: string; family: string }>).map(async ({ file, family }) => {
      const face = new FontFace(family, `url(./${file})`);
      document.fonts.add(await face.load());
    }),
  );
}

function sorry(error: unknown): void {
  log(`boot: ${error instanceof Error ? error.message : error}`);
  const note = document.createElement('p');
  note.textContent = '游戏加载失败，请检查网络后刷新页面重试。';
  note.style.cssText =
    'position:fixed;inset:0;margin:auto;height:2em;text-align:center;color:#EAF7FF;font:20px sans-serif;z-index:9';
  document.body.appendChild(note);
}

boot().catch(sorry);

import { fonts, instantiate, loop, Node, type Prefab, resources, scene, view } from '#engine';
import { startScreen } from '#engine/screen';
import { WindowUtil } from '#main/Util/WindowUtil';
import { askedServer, builtServer, install, log, settings } from '#platform';
import { browserHttp } from '#platform/http';
import typefaces from '../../generated/fonts.json';
import pictures from '../../generated/pictures.json';
import sounds from '../../generated/sounds.json';
import { modules } from '../resources/index.ts';

/**
 * Opens a scene, prefab or gallery page by its path: /gallery/?open=prefab/prefab_x. Without a path, it lists all of them.
 * Samples fill the opened tree with data.
 */
export type Sample = (node: Node) => void;
export type Samples = Record<string, Sample | Record<string, Sample>>;

const samples: Samples = Object.assign(
  {},
  ...Object.values(import.meta.glob<Samples>('./samples/*.ts', { eager: true, import: 'default' })),
);
const pages = import.meta.glob('./pages/*.tsx');

const wanted = new URLSearchParams(location.search);
/** Set while a screenshot is taken. The page then runs the steps itself. */
let still: { render(): void } | null = null;
const state = { ready: false, failed: '', paths: [] as string[] };
Object.assign(globalThis, { gallery: state });

async function main(): Promise<void> {
  view.width = Number(wanted.get('width') ?? 1280);
  install({ http: browserHttp });
  settings.devServer = askedServer(location.href) ?? builtServer(location.href, import.meta.env.VITE_SERVER);
  WindowUtil.init();
  resources.add({ root: '/', pictures: pictures as never, sounds });
  resources.add({ modules });
  resources.add({
    modules: Object.fromEntries(Object.entries(pages).map(([file, load]) => [file.replace('./pages/', 'gallery/'), load])),
  });
  fonts.add(typefaces, '/');
  await fonts.loadFirst(typefaces);
  state.paths = resources
    .modulePaths()
    // the folders of the prefabs also contain parts that several of them share
    .filter(p => /^(scene|gallery)\/|\/(prefab_|fish\d)/.test(p))
    .flatMap(p => (typeof samples[p] === 'object' ? Object.keys(samples[p]).map(variant => `${p}:${variant}`) : [p]));
  const screen = await startScreen(document.getElementById('game')!, { still: wanted.has('still') });
  if (wanted.has('still')) {
    // a screenshot only needs the last frame, so the steps before it are not drawn
    still = screen;
    setInterval(() => {
      if (state.ready) return;
      for (let i = 0; i < 3; i++) loop.advance();
      // dialogs wait until their texts are painted
      loop.settle();
    }, 30);
  }
  const path = wanted.get('open');
  if (path) open(path);
  else list();
}

function open(wantedPath: string): void {
  const [path, variant] = wantedPath.split(':');
  resources.load<Prefab>(path, 'prefab', (error, prefab) => {
    if (error || !prefab) {
      state.failed = error?.message ?? 'nothing came';
      log(`gallery: ${state.failed}`);
      return;
    }
    const root = new Node();
    root.anchorX = 0;
    root.anchorY = 0;
    root.setSize(view.width, view.height);
    const node = instantiate(prefab);
    scene.show(root, 'gallery');
    root.add(node);
    // in the game, another view positions the prefab; here it is centred
    if (!node.x && !node.y && !path.startsWith('scene/')) node.setPosition(view.width / 2, view.height / 2);
    const sample = samples[path];
    if (typeof sample === 'function') sample(node);
    else sample?.[variant ?? Object.keys(sample)[0]]?.(node);
    const steps = Number(wanted.get('steps') ?? 60);
    let until = loop.step + steps;
    const look = (): void => {
      // while something is loading, start counting the steps again
      if (resources.busy) until = loop.step + steps;
      if (loop.step < until) {
        setTimeout(look, 30);
        return;
      }
      if (still) {
        loop.settle();
        still.render();
      }
      state.ready = true;
    };
    look();
  });
}

function list(): void {
  const nav = document.createElement('div');
  nav.style.cssText = 'position:fixed;inset:0;overflow:auto;padding:24px;font:16px sans-serif;columns:3;background:#061A3D';
  for (const path of state.paths) {
    const link = document.createElement('a');
    link.href = `?open=${encodeURIComponent(path)}`;
    link.textContent = path;
    link.style.cssText = 'display:block;color:#BFF0FF;margin:4px 0';
    nav.append(link);
  }
  document.body.append(nav);
  state.ready = true;
}

void main();

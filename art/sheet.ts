// `npx tsx art/sheet.ts [filter]` writes overviews of the finished pictures to shots/art/.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createCanvas, GlobalFonts, type Image, loadImage } from '@napi-rs/canvas';
import { displayFont } from './render.ts';

type Area = [page: string, x: number, y: number, w: number, h: number];
const root = fileURLToPath(new URL('../', import.meta.url));
const built = JSON.parse(readFileSync(join(root, 'generated/pictures.json'), 'utf8'));
const filter = process.argv[2] ?? '';
const entries: [string, Area][] = [
  ...Object.entries<Area>(built.pictures),
  ...Object.entries<Record<string, Area>>(built.atlases).flatMap(([path, frames]) =>
    Object.entries(frames).map(([frame, area]): [string, Area] => [`${path}#${frame}`, area]),
  ),
  ...Object.entries<{ glyphs: Record<string, { frame: Area }> }>(built.bitmapFonts).flatMap(([path, font]) =>
    Object.entries(font.glyphs).map(([char, glyph]): [string, Area] => [`${path}#${char}`, glyph.frame]),
  ),
].filter(([name]) => name.includes(filter));

GlobalFonts.registerFromPath(displayFont, 'display');
const pages = new Map<string, Image>();
const pageOf = async (id: string) => {
  if (!pages.has(id)) pages.set(id, await loadImage(readFileSync(join(root, 'generated/public', built.pages[id].file))));
  return pages.get(id)!;
};

// large pictures get wider cells, so that small pictures remain large enough to see
const WIDTH = 1600;
const HEIGHT = 1100;
let canvas = createCanvas(WIDTH, HEIGHT);
let to = canvas.getContext('2d');
let [x, y, row, sheet] = [0, 0, 0, 0];
const clear = () => {
  to.fillStyle = '#2f7fb8';
  to.fillRect(0, 0, WIDTH, HEIGHT);
};
const save = () => {
  const folder = join(root, 'shots/art');
  mkdirSync(folder, { recursive: true });
  const file = join(folder, `${filter.replace(/[/#]/g, '-') || 'all'}-${sheet++}.png`);
  writeFileSync(file, canvas.toBuffer('image/png'));
  console.log(file);
};
clear();
for (const [name, [page, px, py, w, h]] of entries) {
  const k = Math.min(1, 380 / w, 300 / h);
  const [dw, dh] = [w * k, h * k];
  const cell = Math.max(dw + 8, 96);
  if (x + cell > WIDTH) [x, y, row] = [0, y + row, 0];
  if (y + dh + 18 > HEIGHT) {
    save();
    canvas = createCanvas(WIDTH, HEIGHT);
    to = canvas.getContext('2d');
    clear();
    [x, y, row] = [0, 0, 0];
  }
  to.drawImage(await pageOf(page), px, py, w, h, x + 4, y + 4, dw, dh);
  to.strokeStyle = '#ffffff40';
  to.strokeRect(x + 4, y + 4, dw, dh);
  to.fillStyle = '#fff';
  to.font = '11px display';
  to.fillText(
    name
      .split('/')
      .slice(-1)[0]
      .slice(-Math.floor(cell / 5.5)),
    x + 4,
    y + dh + 15,
  );
  x += cell;
  row = Math.max(row, dh + 20);
}
save();

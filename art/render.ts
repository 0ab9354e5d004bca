// Renders SVG text and packs the results into pages. It runs in separate processes.
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { Resvg } from '@resvg/resvg-js';
import subsetFont from 'subset-font';
import { write } from './save.ts';

/** `fonts` are the font files that the texts of the picture need. */
export type DrawJob = { kind: 'draw'; name: string; svg: string; fonts: string[]; file: string };
export type PageJob = {
  kind: 'page';
  name: string;
  file: string;
  width: number;
  height: number;
  /** Pictures by file and place. */
  parts: { file: string; x: number; y: number }[];
  quality: number;
};
/** Keeps only the characters of `text`. */
export type FontJob = { kind: 'font'; name: string; source: string; text: string; file: string };
export type Job = DrawJob | PageJob | FontJob;

export const displayFont = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf',
);

const draw = ({ svg, fonts: fontFiles, file }: DrawJob) => {
  const image = new Resvg(svg, { font: { fontFiles, loadSystemFonts: false, defaultFontFamily: 'ZCOOL KuaiLe' } }).render();
  write(file, image.asPng());
};

const compose = async ({ file, width, height, parts, quality }: PageJob) => {
  if (existsSync(file)) return;
  const canvas = createCanvas(width, height);
  const to = canvas.getContext('2d');
  const images = await Promise.all(parts.map(async part => loadImage(await readFile(part.file))));
  parts.forEach(({ x, y }, i) => {
    const image = images[i];
    const { width: w, height: h } = image;
    // the repeated edge keeps neighbouring pictures from showing when this one is stretched or moved by a fraction of a pixel
    to.drawImage(image, 0, 0, 1, h, x - 1, y, 1, h);
    to.drawImage(image, w - 1, 0, 1, h, x + w, y, 1, h);
    to.drawImage(image, 0, 0, w, 1, x, y - 1, w, 1);
    to.drawImage(image, 0, h - 1, w, 1, x, y + h, w, 1);
    to.drawImage(image, x, y);
  });
  write(file, await canvas.encode('webp', quality));
};

const shrink = async ({ source, text, file }: FontJob) =>
  write(file, await subsetFont(await readFile(source), text, { targetFormat: 'woff2' }));

const work = async (job: Job) => {
  try {
    if (job.kind === 'draw') draw(job);
    else if (job.kind === 'page') await compose(job);
    else await shrink(job);
    process.send!('');
  } catch (error) {
    process.send!(String(error));
  }
};
// other modules import from this file, too, and must not start a worker
if (process.argv[1] === fileURLToPath(import.meta.url)) process.on('message', work);

import type { Texture } from 'pixi.js';
import type { Rect } from './geometry.ts';
import { memory, pixi } from './gfx.ts';
import type { TextBlock } from './textlayout.ts';

export interface Ink {
  family: string;
  fill: number;
  stroke: number;
  strokeWidth: number;
  letterSpacing: number;
  underline: boolean;
  align: 'left' | 'center' | 'right';
  /** The visible part of the block, or null for all of it. */
  window: Rect | null;
}

interface Painted {
  texture: Texture;
  users: number;
  /** Space around the block for outlines, in units. */
  pad: number;
}

/** Resolution of the texts, in pixels per unit. */
let sharpness = 2;
/** Maximum width and height of a texture that every phone supports. */
const MOST_PIXELS = 4096;
/** Part of the cache key of each text. When it changes, all texts are drawn again. */
let edition = 0;
/** Sets a new resolution. Returns false if it hasn't changed. Without an argument, all texts are drawn again. */
export function newEdition(pixels?: number): boolean {
  const wanted = pixels === undefined ? sharpness : Math.min(3, Math.max(1, Math.ceil(pixels * 2) / 2));
  if (pixels !== undefined && wanted === sharpness) return false;
  sharpness = wanted;
  edition++;
  return true;
}

const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

/** Textures by text and style. Labels with the same text share one. */
const painted = new Map<string, Painted>();

export function paintText(block: TextBlock, ink: Ink): { key: string; pad: number; texture: Texture } {
  const key = JSON.stringify([
    edition,
    block.lines.map(l => l.pieces.map(p => [p.text, p.size, p.color])),
    block.width,
    block.height,
    ink,
  ]);
  let entry = painted.get(key);
  if (!entry) {
    entry = { ...draw(block, ink), users: 0 };
    painted.set(key, entry);
  }
  entry.users++;
  return { key, pad: entry.pad, texture: entry.texture };
}

export function releaseText(key: string): void {
  const entry = painted.get(key);
  if (!entry || --entry.users > 0) return;
  painted.delete(key);
  memory.drop(entry.texture.source);
  entry.texture.destroy(true);
}

function draw(block: TextBlock, ink: Ink): { texture: Texture; pad: number } {
  const pad = Math.ceil(ink.strokeWidth / 2) + 4;
  const [width, height] = [block.width + pad * 2, block.height + pad * 2];
  const scale = Math.min(sharpness, MOST_PIXELS / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(width * scale);
  canvas.height = Math.ceil(height * scale);
  const c = canvas.getContext('2d')!;
  c.scale(scale, scale);
  c.translate(pad, pad);
  if (ink.window) {
    // include the outline of the last visible character
    const around = ink.strokeWidth / 2;
    c.beginPath();
    c.rect(ink.window.x - around, ink.window.y - around, ink.window.width + around * 2, ink.window.height + around * 2);
    c.clip();
  }
  c.lineJoin = 'round';
  c.lineCap = 'round';
  c.textBaseline = 'alphabetic';
  // without this, characters are aligned to whole pixels, which leaves gaps between parts of a text
  c.textRendering = 'geometricPrecision';
  const spaces = Reflect.has(c, 'letterSpacing');
  const write = (pass: 'strokeText' | 'fillText', text: string, x: number, y: number): void => {
    if (!ink.letterSpacing || spaces) {
      c.letterSpacing = `${ink.letterSpacing}px`;
      c[pass](text, x, y);
      return;
    }
    // some browsers on phones don't support letter spacing
    for (const letter of text) {
      c[pass](letter, x, y);
      x += c.measureText(letter).width + ink.letterSpacing;
    }
  };
  // outlines first, so that they don't cover the neighbouring characters
  for (const pass of ['stroke', 'fill'] as const) {
    if (pass === 'stroke' && !ink.strokeWidth) continue;
    let top = 0;
    for (const line of block.lines) {
      const free = block.width - line.width;
      const left = ink.align === 'left' ? 0 : ink.align === 'right' ? free : free / 2;
      for (const p of line.pieces) {
        c.font = `${p.size}px ${ink.family}`;
        const y = top + line.height / 2 + p.size * 0.35;
        if (pass === 'stroke') {
          c.strokeStyle = ink.stroke < 0 ? css(p.color ?? ink.fill) : css(ink.stroke);
          c.lineWidth = ink.strokeWidth;
          write('strokeText', p.text, left + p.x, y);
        } else {
          c.fillStyle = css(p.color ?? ink.fill);
          write('fillText', p.text, left + p.x, y);
          if (ink.underline) c.fillRect(left + p.x, y + p.size * 0.14, p.width, Math.max(1, p.size * 0.06));
        }
      }
      top += line.height;
    }
  }
  const source = new pixi!.CanvasSource({
    resource: canvas,
    resolution: scale,
    autoGarbageCollect: true,
  });
  return { texture: new pixi!.Texture({ source }), pad };
}

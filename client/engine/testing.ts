import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { app } from '#platform/app';
import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { actions } from './actions.ts';
import { audio } from './audio.ts';
import { setClock } from './clock.ts';
import { collisions } from './collisions.ts';
import type { Component } from './component.ts';
import type { EditBox } from './editbox.ts';
import { fonts } from './fonts.ts';
import type { Point } from './geometry.ts';
import { keys } from './keys.ts';
import { BaseLabel } from './label.ts';
import { loop, RATE } from './loop.ts';
import { setMeasure } from './measure.ts';
import { Node, resetNodes } from './node.ts';
import { resources } from './resources.ts';
import { scene } from './scene.ts';
import { setRealTime, timers } from './scheduler.ts';
import { touch } from './touch.ts';
import { view } from './view.ts';

/** Runs the engine in Node.js for tests. Time only passes when a test says so, and touches are function calls. */

const START = new Date(2026, 5, 15, 12, 0, 0).getTime();
let time = START;
let owedSteps = 0;
let pending: { at: number; id: number; callback: () => void }[] = [];
let lastId = 0;
let expected: RegExp[] = [];
const faults: string[] = [];

export interface Surroundings {
  now?: number;
  random?: () => number;
  width?: number;
}

let fontsReady = false;
function useGameFonts(): void {
  if (fontsReady) return;
  fontsReady = true;
  const find = createRequire(import.meta.url).resolve;
  GlobalFonts.registerFromPath(find('@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf'), 'ZCOOL KuaiLe');
  GlobalFonts.registerFromPath(find('@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf'), 'Noto Sans SC');
  const canvas = createCanvas(1, 1).getContext('2d');
  setMeasure((text, css) => {
    canvas.font = css;
    return canvas.measureText(text).width;
  });
}

const readTable = (file: string): any => {
  const path = new URL(`../../generated/${file}`, import.meta.url);
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : undefined;
};

/** Calls back after a time of the scripted clock. */
export function after(ms: number, callback: () => void): () => void {
  const id = ++lastId;
  pending.push({ at: time + Math.max(0, ms), id, callback });
  return () => {
    pending = pending.filter(p => p.id !== id);
  };
}

/** Starts a new engine with a scripted clock. Errors fail the test unless it announces them with `expectFault`. */
export function bootEngine({ now = START, random, width = 1280 }: Surroundings = {}): void {
  useGameFonts();
  timers.reset();
  loop.reset();
  resetNodes();
  actions.reset();
  collisions.reset();
  audio.stopAll();
  pending = [];
  owedSteps = 0;
  time = now;
  expected = [];
  faults.length = 0;
  view.width = width;
  let seed = 12345;
  setClock({
    now: () => time,
    random:
      random ??
      (() => {
        seed = (seed * 1103515245 + 12345) % 2147483648;
        return seed / 2147483648;
      }),
  });
  setRealTime(after);
  guard.onError = (origin, error) => {
    fault(`${origin}: ${error instanceof Error ? error.stack : error}`);
  };
  log.write = line => {
    if (/^(resources|scene\.load|picture page|shell)[:. ]|预制/.test(line)) fault(line);
  };
  resources.add({
    root: '',
    pictures: readTable('pictures.json'),
    sounds: readTable('sounds.json'),
  });
  const typefaces = readTable('fonts.json');
  if (typefaces) fonts.add(typefaces, '');
  scene.show(new Node());
  touch.cancelAll();
}

function fault(text: string): void {
  const known = expected.findIndex(e => e.test(text));
  if (known < 0) faults.push(text);
}
export function expectFault(pattern: RegExp): void {
  expected.push(pattern);
}
/** Throws if there was an error since the last call. */
export function checkFaults(): void {
  if (faults.length) throw new Error(faults.splice(0).join('\n'));
}

function runTimers(until: number): void {
  for (;;) {
    const next = pending.filter(p => p.at <= until).sort((a, b) => a.at - b.at || a.id - b.id)[0];
    if (!next) return;
    pending = pending.filter(p => p !== next);
    time = Math.max(time, next.at);
    next.callback();
  }
}

/** Advances the clock and runs all steps and timers on the way. */
export function advance(ms: number): void {
  const end = time + ms;
  owedSteps += (ms * RATE) / 1000;
  let steps = Math.floor(owedSteps + 1e-6);
  owedSteps -= steps;
  for (; steps > 0; steps--) {
    runTimers(end - ((steps - 1) * 1000) / RATE);
    time = end - ((steps - 1) * 1000) / RATE;
    loop.advance();
    loop.settle();
  }
  runTimers(end);
  time = end;
  checkFaults();
}
/** The error of a failed wait. It names what was expected and what was visible instead. */
export const inVain = (seconds: number, what: unknown, seen: string[]): Error =>
  new Error(`waited ${seconds} s in vain for ${what}; on the screen: ${seen.join(' | ') || 'no text'}`);

/** Runs steps until `holds` returns true, for at most `seconds`. Promises can settle in between. */
export async function until(holds: () => unknown, seconds = 5, what: unknown = holds): Promise<void> {
  for (let i = 0; i < seconds * RATE; i++) {
    if (holds()) return;
    advance(1000 / RATE);
    await new Promise(done => setImmediate(done));
  }
  if (!holds()) throw inVain(seconds, what, texts());
}

export function hide(ms: number): void {
  const end = time + ms;
  app.setShown(false);
  touch.cancelAll();
  runTimers(end);
  time = end;
  loop.lose(ms / 1000);
  app.setShown(true);
  checkFaults();
}

const center = (at: Node | Component | Point): Point => {
  const node = at instanceof Node ? at : 'node' in at ? at.node : null;
  if (!node) return at as Point;
  const { x, y, width, height } = node.worldBox();
  return { x: x + width / 2, y: y + height / 2 };
};

/** Taps a node or a point. As for a real player, a covered button can't be tapped. */
export function tap(at: Node | Component | Point): void {
  const p = center(at);
  touch.start(0, p);
  advance(40);
  touch.end(0, p);
  advance(40);
}
export function drag(points: Point[], ms = 200): void {
  touch.start(0, points[0]);
  for (const p of points.slice(1)) {
    advance(ms / points.length);
    touch.move(0, p);
  }
  touch.end(0, points[points.length - 1]);
  advance(40);
}
export function key(name: string): void {
  keys.press(name);
  advance(40);
}
export function type(box: EditBox, text: string): void {
  tap(box);
  box.typed(text);
  box.finish();
  advance(40);
}

/** All visible texts in a subtree. */
export function texts(node: Node = scene.root, found: string[] = []): string[] {
  if (!node.active || !node.visible || node.opacity === 0) return found;
  for (const c of node.components) if (c instanceof BaseLabel && c.text) found.push(c.text);
  for (const child of node.children) texts(child, found);
  return found;
}

/** The first node with this name in a subtree. */
export function find(name: string, below: Node = scene.root): Node | null {
  if (below.name === name) return below;
  for (const child of below.children) {
    const found = find(name, child);
    if (found) return found;
  }
  return null;
}

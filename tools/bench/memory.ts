/*
 * Plays through every room in ROOMS and then opens the dialogs of the hall, noting after each
 * stage how much picture memory the page holds. WATCH wraps the browser's functions for bitmaps,
 * canvases and textures, and held() turns the pixels it counts into megabytes at four bytes each.
 * The tour drives the page by mouse and keyboard but also reaches into the server's world, to set
 * the player's wealth, to call the boss and to learn when the player has left a room.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { runCommand } from '../../server/net/dev.ts';
import { comeAgain, eventually, newPlayer, type Table } from '../../tests/browser/player.ts';
import { click, hallButtons, inPage, inScene, openDialogs, press, script, settled, shown } from '../../tests/browser/screen.ts';

/** Runs in the page before the game: counts the memory of decoded pictures and textures. */
const WATCH = `(() => {
  const bitmaps = new Set(), textures = new Map();
  const note = image => bitmaps.add(new WeakRef(image));
  const decode = createImageBitmap;
  globalThis.createImageBitmap = async (...given) => { const image = await decode(...given); note(image); return image; };
  const canvas = OffscreenCanvas.prototype, { getContext } = canvas;
  canvas.getContext = function (...given) { note(this); return getContext.apply(this, given); };
  const gl = WebGL2RenderingContext.prototype, { texImage2D, deleteTexture } = gl;
  gl.texImage2D = function (...given) {
    const { width, height } = given.length < 9 ? given.at(-1) : { width: given[3], height: given[4] };
    textures.set(this.getParameter(this.TEXTURE_BINDING_2D), width * height);
    return texImage2D.apply(this, given);
  };
  gl.deleteTexture = function (texture) { textures.delete(texture); return deleteTexture.call(this, texture); };
  globalThis.pixelsHeld = () => {
    const decoded = new Set([...bitmaps].map(held => held.deref()).filter(Boolean));
    return [...textures.values(), ...[...decoded].map(({ width, height }) => width * height)].reduce((sum, one) => sum + one, 0);
  };
})()`;

/** Memory of decoded pictures and textures in MB. */
const held = async (page: Page): Promise<number> => Math.round((await page.evaluate<number>('pixelsHeld()')) * 4e-6);

/** The rooms. The last one is that of the sea god. */
const ROOMS = ['渔村港湾', '沿海码头', '深海探险', '海域神殿'];
/**
 * Buttons of the hall with these names are passed over when the tour looks for dialogs to open.
 */
const NO_DIALOG = /^(room_\d|selectBtn|service|tip)$/;
/**
 * The hall must offer at least this many different buttons beyond those in NO_DIALOG, otherwise
 * the search below finds nothing and the tour fails.
 */
const DIALOGS = 11;

/** Measures the memory during a tour through the whole game. */
export async function tour(table: Table): Promise<Record<string, number>> {
  const player = await newPlayer(table, { width: 640, height: 360 });
  const { page } = player;
  // An init script takes effect only in documents loaded after it is added, so the counters are
  // installed before the player comes again.
  await page.addInitScript(WATCH);
  const id = await comeAgain(table, player);
  const { world } = table.server.game;
  Object.assign(world.accounts.get(id)!.user, { bean: 1e8, multiple: 10_000 });
  const readings: Record<string, number> = {};
  const hall = async (): Promise<void> => {
    await inScene(page, 'hall');
    await settled(page);
  };
  const fire = async (seconds: number): Promise<void> => {
    await page.mouse.move(...inPage(page, { x: 700, y: 400 }));
    await page.mouse.down();
    await sleep(seconds * 1000);
    await page.mouse.up();
  };

  await hall();
  readings['the hall'] = await held(page);
  for (const [i, room] of ROOMS.entries()) {
    await hall();
    await press(page, room);
    await inScene(page, 'game');
    // The first room is played for 25 seconds, the others for 10.
    await fire(i ? 10 : 25);
    readings[room] = await held(page);
    if (i === ROOMS.length - 1) {
      runCommand(world, 'boss', {});
      await fire(30);
      readings['the sea god'] = await held(page);
    }
    // The server decides when the player is out. Until then each attempt presses Escape and looks
    // for the text of the closing question; if it does not appear, the error becomes false and the
    // next attempt starts over.
    await eventually(async () => {
      if (!world.rooms.location(id)) return true;
      await page.keyboard.press('Escape');
      // if a dialog had opened by itself, the key has only closed that one
      const asked = await shown(page, '本次收获', 5).catch(() => false);
      if (asked) await press(page, '退出').then(() => settled(page));
      return false;
    }, 'the way out');
  }
  await hall();
  const opened = new Set<string>();
  while (opened.size < DIALOGS) {
    // The hall is read anew for each dialog, and the key of a button already used keeps it from
    // being chosen twice.
    const { key, box } = (await hallButtons(page)).find(({ name, key }) => !NO_DIALOG.test(name) && !opened.has(key))!;
    opened.add(key);
    // Shifts the area to click downwards. A box from 0 to 100 becomes 25 to 115, so its middle
    // moves from 50 to 70.
    await click(page, { ...box, y: box.y + box.height / 4, height: box.height * 0.9 });
    await eventually(async () => (await openDialogs(page)).length, `the dialog of ${key}`);
    await settled(page);
    // One button may lead to several open dialogs. They are closed from the end of the list, and
    // each must be gone before the next Escape.
    for (const dialog of (await openDialogs(page)).reverse()) {
      await page.keyboard.press('Escape');
      await eventually(async () => !(await openDialogs(page)).includes(dialog), `${dialog} to close`);
    }
  }
  // pictures of closed dialogs are kept for some seconds
  await page.evaluate(
    `${script('engine')}.then(({ timers }) => new Promise(done => { const timer = timers.every(7, () => done(timers.stop(timer))) }))`,
  );
  readings['the hall after all'] = await held(page);
  await player.context.close();
  // The context is closed first, so a page that reported faults still leaves no open window
  // behind.
  if (player.faults.length) throw new Error(`the page failed on its way: ${JSON.stringify(player.faults)}`);
  return readings;
}

/*
 * Drives the path editor with simulated mouse and keys against a real client and server. The setup
 * starts them once and puts the editor page into an empty scene; the tests then share this page,
 * the server and a temporary folder. Curves are drawn in the coordinates of the editor's layer,
 * and their results are read from the nodes, from a swimming fish or from the saved file. Two
 * tables at the end check the thinning of points and the bouncing of rays.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { mouse, Node, type Point, scene } from '#engine';
import { advance, find, key, until } from '#engine/testing';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { FishToolScene } from '#fish/Tools/FishToolScene';
import { bounces } from '#fish/Tools/TouchTestScript';
import { fill } from '../account/forms.ts';
import { startClient } from '../support/harness.ts';
import { inHall, press, shown } from '../support/player.ts';

const folder = mkdtempSync(join(tmpdir(), 'paths-'));
let server: Awaited<ReturnType<typeof startClient>>;
let tool: FishToolScene;

beforeAll(async () => {
  // The database lies in the temporary folder, and saved curves land in `paths` beside it. This
  // lets the tests read them and keeps the project's own files unchanged.
  server = await startClient({ server: { data: join(folder, 'game.db') } });
  await inHall();
  advance(2000);
  const page = (await import('../../../client/gallery/pages/pathEditor.tsx')).default();
  page.setPosition(640, 360);
  scene.show(new Node());
  scene.root.add(page);
  tool = page.get(FishToolScene)!;
});
// The tests share one editor, so points left by the previous test have to go before the next
// clicks.
beforeEach(() => key('c'));
afterAll(() => {
  server.game.close();
  rmSync(folder, { recursive: true });
});

/**
 * Points are given in the layer's coordinates and converted for each event, so the same numbers
 * work with any zoom.
 */
function click(at: Point, button = 0): void {
  mouse.send('down', tool.mainLayer.toWorld(at), button);
  mouse.send('up', tool.mainLayer.toWorld(at), button);
}
const curveShown = () => tool.mainLayer.children.some(dot => dot.z === 2 && dot.active);
/** Draws a curve that goes up and down. Its middle point is dragged to its position. */
function draw(): void {
  // The curve reaches from -100 to 1400, wider than a window of 1280. At a scale of 0.25 it takes
  // 375 and its ends can be clicked.
  for (let i = 0; i < 20; i++) mouse.send('wheel', { x: 640, y: 360 }, 0, 1);
  expect(tool.mainLayer.scale).toBe(0.25);
  for (const x of [-100, 600, 1400]) click({ x, y: 300 });
  mouse.send('down', tool.mainLayer.toWorld({ x: 600, y: 300 }));
  mouse.send('move', tool.mainLayer.toWorld({ x: 640, y: 500 }));
  mouse.send('up', { x: 640, y: 360 });
}

test('a curve needs three points', () => {
  click({ x: -100, y: 300 });
  click({ x: 600, y: 300 });
  expect(curveShown()).toBe(false);
  click({ x: 900, y: 100 });
  expect(curveShown()).toBe(true);
  // Button 2 removes the point under the mouse. Two points are left, so the curve disappears
  // again.
  click({ x: 900, y: 100 }, 2);
  expect(curveShown()).toBe(false);
});

test('the selected fish follows the curve, also after a point was dragged with another zoom', async () => {
  draw();
  key('y');
  await shown('119');
  press('119');
  await until(() => GameEntityModel.getFishById(1));
  const fish = GameEntityModel.getFishById(1)!;
  // The fish comes from the left, so this stops at the first moment at or beyond the dragged
  // point's x. A precision of -1 accepts a y less than 5 away from 500. The null shows that the
  // list of fish has closed.
  await until(() => fish.x >= 640, 30);
  expect([find('chooseLayer'), fish.y]).toEqual([null, expect.closeTo(500, -1)]);
});

test('the curve is saved as a swim path, and only in the right folder', async () => {
  draw();
  // If the name were used as it is, the file would be `escape.json` beside `paths`, which is
  // looked for below.
  fill({ file: '../escape' });
  press('保存');
  await shown('保存失败');
  fill({ file: 'path900' });
  press('保存');
  await shown('已保存');
  const path: number[][] = JSON.parse(readFileSync(join(folder, 'paths/path900.json'), 'utf8'));
  // the path goes up, then down; headings are clockwise
  expect([path[0].slice(0, 2), path[1][2] < 0, path.at(-1)!.slice(0, 2), path.at(-2)![2] > 0]).toEqual([
    [-100, 300],
    true,
    [1400, 300],
    true,
  ]);
  expect(existsSync(join(folder, 'escape.json'))).toBe(false);
  // The last two addresses lead out of their folders to the database, once with plain and once
  // with encoded dots, and have to give 404.
  const served = (address: string) => server.game.http(address, 'GET', '', '').status;
  expect(['/paths/path900.json', '/paths/../game.db', '/updates/%2e%2e/game.db'].map(served)).toEqual([200, 404, 404]);
});

// Points are kept at a distance of 7, and the last one is added even if it is nearer: 19 follows
// 14. A single point must not appear twice.
test.each([
  [20, [0, 7, 14, 19]],
  [2, [0, 1]],
  [1, [0]],
  [0, []],
])('of %d points with a distance of one unit, %j are kept', (length, kept) => {
  expect(tool._screenDot(Array.from({ length }, (_, x) => ({ x, y: 0 }))).map(({ x }) => x)).toEqual(kept);
});

// Headings are clockwise from straight up, and eight hits are expected. In the first row the ray
// climbs 640 while it crosses 640 to the right edge, then has 80 left to the top, which gives
// 1200,720.
test.each([
  [{ x: 640, y: 0 }, 45, '1280,640 1200,720 480,0 0,480 240,720 960,0 1280,320 880,720'],
  [{ x: 640, y: 100 }, 90, '1280,100 0,100 '.repeat(4).trim()],
  [{ x: 640, y: 100 }, 0, '640,720 640,0 '.repeat(4).trim()],
])('a ray from %j heading %d bounces at %s', (start, heading, hits) => {
  expect(
    bounces(start, heading)
      .map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`)
      .join(' '),
  ).toBe(hits);
});

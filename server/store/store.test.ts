import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { call, enter } from '../caller.ts';
import { testGame } from '../testing.ts';

let folder: string;
let data: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'game-'));
  data = join(folder, 'deep', 'game.json');
});
afterEach(() => rmSync(folder, { recursive: true }));

test('players, sessions and money outlive the process; secrets are not in the file', () => {
  const first = testGame({ data }).game;
  const { who, user } = enter(first, 'my-device');
  user.bean = 1000;
  user.chip = 234;
  first.close();
  expect(readdirSync(join(folder, 'deep'))).toEqual(['game.json']);
  const text = readFileSync(data, 'utf8');
  for (const secret of [who.session, 'my-device']) expect(text).not.toContain(secret);

  const second = testGame({ data }).game;
  // The chips of the interrupted game are beans again.
  expect(call(second, 'GET', '/smallgame/refresh', who).user_info).toMatchObject({ bean: 1234, chip: 0 });
});

test('an unreadable file is kept aside and the game starts afresh', () => {
  const { game } = testGame({ data });
  game.close();
  writeFileSync(data, '{"nextId": 1000');
  const { game: fresh, lines } = testGame({ data });
  expect(lines.join()).toContain('.broken');
  expect(existsSync(`${data}.broken`)).toBe(true);
  expect(enter(fresh).user.bean).toBeGreaterThan(0);
});

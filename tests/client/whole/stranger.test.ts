import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, test, vi } from 'vitest';
import { Curiosity } from './stranger/curiosity.ts';
import type { Stranger } from './stranger/life.ts';
import { PEOPLE } from './stranger/people.ts';

/** `SEEDS=1-16 MOVES=2500 npx vitest run stranger` is the long run. A failure names its seed; `TRAIL=1` prints every move. */
const [from = 1, to = from] = (process.env.SEEDS ?? '1-4').split('-').map(Number);
const MOVES = Number(process.env.MOVES ?? 400);
/** After so many moves the app is started anew, hours or days later. */
const LONGEST_LIFE = 1000;
/** The most lives in one run: a minor is sent away at nearly every start. */
const MOST_LIVES = MOVES / 150;

const folder = mkdtempSync(join(tmpdir(), 'stranger-'));
const opened = new Set<string>();
let allMoves = 0;
let dialogs = new Set<string>();

test.each(Array.from({ length: to - from + 1 }, (_, i) => from + i))(
  'a stranger breaks nothing and is never shut in: seed %i',
  async seed => {
    const person = PEOPLE[seed % PEOPLE.length]!;
    const stranger: Stranger = {
      person,
      curiosity: new Curiosity(person.likes),
      data: join(folder, `${seed}.db`),
      endowed: new Set(),
      opened,
    };
    for (let made = 0, life = 0; made < MOVES && life < MOST_LIVES; life++) {
      vi.resetModules();
      const { live, DIALOGS } = await import('./stranger/life.ts');
      dialogs = DIALOGS;
      const moves = await live(seed * 1000 + life, Math.min(LONGEST_LIFE, MOVES - made), stranger);
      made += moves;
      allMoves += moves;
    }
  },
  MOVES * 1000,
);

afterAll(() => {
  rmSync(folder, { recursive: true });
  const never = [...dialogs].filter(path => !opened.has(path));
  if (process.env.SEEDS)
    console.log(`${allMoves} moves; ${never.length} of ${dialogs.size} dialogs never reached:\n${never.join('\n')}`);
});

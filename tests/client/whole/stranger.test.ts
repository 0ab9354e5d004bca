import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, test, vi } from 'vitest';
import { Curiosity } from './stranger/curiosity.ts';
import type { Stranger } from './stranger/life.ts';
import { PEOPLE } from './stranger/people.ts';

/**
 * A random player taps, swipes, types and waits through the whole game, while days pass and the network fails. While the game waits
 * for a response, he often taps again, loses the connection, or hides or reloads the app. Afterwards he must still be able to fire,
 * to catch a fish, to change the table and to return to the hall. What he sees must be what the server has stored. He has two thumbs:
 * his turret must fire while one of them is on the sea, and a swipe must never press a button. He often taps the same place again: that
 * may do the same once more, but it must not pay for something that he hasn't read.
 *
 * `npm test` uses a few seeds. For a long run, use `SEEDS=1-20 MOVES=2500 npx vitest run stranger`. A failure lists all faults, each
 * with the last moves before it. The same settings repeat it exactly, and `TRAIL=1` prints every move. At the end, a long run
 * lists the dialogs that were never opened.
 */
const [from = 1, to = from] = (process.env.SEEDS ?? '1-4').split('-').map(Number);
const MOVES = Number(process.env.MOVES ?? 160);
/** After this number of moves, the app is restarted some hours or days later. */
const LONGEST_LIFE = 1000;
/** Maximum number of restarts. It is needed for minors, who have to leave after almost every start. */
const MOST_LIVES = MOVES / 20;

/** By how many ms the server's clock is ahead of the phone's clock. */
const CLOCKS = [0, 0, 0, 300_000, -3 * 3_600_000, 0, 50 * 3_600_000];

const folder = mkdtempSync(join(tmpdir(), 'stranger-'));
const opened = new Set<string>();
let allMoves = 0;
let dialogs = new Set<string>();

test.each(Array.from({ length: to - from + 1 }, (_, i) => from + i))(
  'random play causes no errors and never gets stuck: seed %i',
  async seed => {
    const person = PEOPLE[seed % PEOPLE.length]!;
    const stranger: Stranger = {
      person,
      curiosity: new Curiosity(person.likes),
      data: join(folder, `${seed}.db`),
      endowed: new Set(),
      opened,
      guest: { id: 0, isLeft: false },
      faults: new Map(),
      server: {
        now: Date.now,
        log: () => {},
        ahead: CLOCKS[seed % CLOCKS.length]!,
        seen: { trades: [], shots: 0, catches: 0, deeds: 0, deals: [] },
      },
    };
    for (let made = 0, life = 0; made < MOVES && life < MOST_LIVES; life++) {
      vi.resetModules();
      const { live, DIALOGS } = await import('./stranger/life.ts');
      dialogs = DIALOGS;
      const moves = await live(seed * 1000 + life, Math.min(LONGEST_LIFE, MOVES - made), stranger);
      made += moves;
      allMoves += moves;
    }
    stranger.server.game?.close();
    if (stranger.faults.size) throw new Error(`${stranger.faults.size} faults\n${[...stranger.faults.values()].join('\n')}`);
  },
  MOVES * 1000,
);

afterAll(() => {
  rmSync(folder, { recursive: true });
  const never = [...dialogs].filter(path => !opened.has(path));
  if (process.env.SEEDS)
    console.log(`${allMoves} moves; ${never.length} of ${dialogs.size} dialogs never reached:\n${never.join('\n')}`);
});

import { afterAll, test, vi } from 'vitest';
import type { Memory } from './stranger';

/** `SEEDS=1-40 MOVES=3000 npx vitest run stranger` is the long run; a failure names its seed. */
const [from = 1, to = from] = (process.env.SEEDS ?? '1-2').split('-').map(Number);
const MOVES = Number(process.env.MOVES ?? 450);

const opened = new Set<string>();
let dialogs: string[] = [];

test.each(Array.from({ length: to - from + 1 }, (_, i) => from + i))(
  'a stranger breaks nothing and is never shut in: seed %i',
  async seed => {
    const memory: Memory = { tapped: new Map(), opened };
    for (let made = 0, life = 0; made < MOVES; life++) {
      // who has quit starts the app anew
      vi.resetModules();
      const { live, DIALOGS } = await import('./stranger');
      dialogs = DIALOGS;
      made += await live(seed * 1000 + life, MOVES - made, memory);
    }
  },
  MOVES * 1000,
);

afterAll(() => {
  const never = [...new Set(dialogs)].filter(path => !opened.has(path));
  if (process.env.SEEDS) console.log(`${never.length} of ${new Set(dialogs).size} dialogs never reached:\n${never.join('\n')}`);
});

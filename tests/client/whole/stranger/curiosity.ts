import type { Chance } from './chance.ts';
import type { Target } from './sight.ts';

/** Value of something that needs one more tap, relative to something that is visible. */
const FURTHER = 0.7;
const FORESIGHT = 4;
/** Buttons that close something are tried last. */
const CLOSES = /close|exit|取消|退出/i;

/** Rows of a list are treated as the same thing. */
const kindOf = (name: string): string => name.split(' ')[0]!;

/** Selects what to tap. It prefers new things, then things that have led to new ones. */
export class Curiosity {
  private taps = new Map<string, number>();
  /** What became visible after the last tap on something. */
  private reveals = new Map<string, string[]>();
  private last?: { name: string; before: Set<string> };

  constructor(private likes?: RegExp) {}

  choose(targets: Target[], { weighted }: Chance): Target | undefined {
    const names = targets.map(({ name }) => name);
    const { last } = this;
    if (last) {
      const revealed = names.filter(name => !last.before.has(name));
      this.reveals.set(last.name, revealed);
    }
    const known = new Map<string, number>();
    const target = weighted(targets, ({ name }) => this.worth(name, FORESIGHT, known) ** 3);
    if (target) for (const key of new Set([target.name, kindOf(target.name)])) this.taps.set(key, (this.taps.get(key) ?? 0) + 1);
    this.last = target && { name: target.name, before: new Set(names) };
    return target;
  }

  private worth(name: string, depth: number, known: Map<string, number>): number {
    const key = `${depth}${name}`;
    if (!known.has(key)) {
      const taps = this.taps.get(name) ?? 0;
      const siblings = this.taps.get(kindOf(name)) ?? 0;
      const further = depth ? (this.reveals.get(name) ?? []).map(next => this.worth(next, depth - 1, known)) : [];
      // reduce the value with each tap, because the expected thing may never appear
      const promise = (FURTHER * Math.max(0, ...further)) / (1 + taps / 12);
      const novelty = this.likes?.test(name) ? 1.5 / (1 + taps / 2) : 1 / (1 + 2 * taps + siblings / 20);
      known.set(key, CLOSES.test(name) ? Math.min(0.3, 0.1 + promise) : Math.max(novelty, promise));
    }
    return known.get(key)!;
  }
}

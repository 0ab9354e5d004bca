import type { Chance } from './chance.ts';
import type { Target } from './sight.ts';

/** What a thing one tap further on is worth, against one at hand. */
const FURTHER = 0.7;
const FORESIGHT = 4;
/** Buttons that close something are tried last. */
const CLOSES = /close|exit|取消|退出/i;

/** The rows of a list are of one kind. */
const kindOf = (name: string): string => name.split(' ')[0]!;

/** Chooses what to tap: what is new, and then what has led to things that are still new. */
export class Curiosity {
  private taps = new Map<string, number>();
  /** What came into reach after the last tap on a thing. */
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
      // what a tap seems to lead to may never come, so the hope fades with each tap
      const promise = (FURTHER * Math.max(0, ...further)) / (1 + taps / 12);
      const novelty = this.likes?.test(name) ? 1.5 / (1 + taps / 2) : 1 / (1 + 2 * taps + siblings / 20);
      known.set(key, CLOSES.test(name) ? Math.min(0.3, 0.1 + promise) : Math.max(novelty, promise));
    }
    return known.get(key)!;
  }
}

import { expect, test } from 'vitest';
import { MEMBERS, NEW_GLOBALS } from '../tools/newer.ts';

/** Checks that the client only uses features that the oldest supported browsers have. After `?.`, newer ones are allowed. */

const sources = import.meta.glob<string>(['./**/*.{ts,tsx}', '!./**/*.test.{ts,tsx}', '!./gallery/**'], {
  query: '?raw',
  import: 'default',
  eager: true,
});
const code = Object.entries(sources).map(([file, text]) => [file, text.replace(/\/\*[\s\S]*?\*\/|(?<!:)\/\/.*/g, '')] as const);

const wordsOf = (pattern: RegExp, texts: string[]): Set<string> =>
  new Set(texts.flatMap(text => [...text.matchAll(pattern)].map(([, word]) => word)));
const texts = code.map(([, text]) => text);
const declared = wordsOf(/\b(?:class|interface|type|enum|const|function) ([\w$]+)/g, texts);
/** Words that are also used without a dot before them. They are treated as names of our own, not as browser features. */
const own = wordsOf(/(?<![\w$.])([A-Za-z_$][\w$]*)/g, texts);
const old = new Set(MEMBERS.flatMap(({ name, newer }) => (newer ? [] : name)));

const globals = new Set(NEW_GLOBALS.filter(name => !declared.has(name)));
const owned = new Set(MEMBERS.flatMap(({ owner, name, newer }) => (newer ? `${owner}.${name}` : [])));
const members = new Set(MEMBERS.flatMap(({ name, newer }) => (newer && !old.has(name) && !own.has(name) ? name : [])));

function newerIn(text: string): string[] {
  const found = (pattern: RegExp, isNewer: (...match: string[]) => boolean): string[] =>
    [...text.matchAll(pattern)].flatMap(match => (isNewer(...match) ? match[0] : []));
  return [
    ...found(/(?<![\w$.'"`])[A-Z][\w$]*/g, name => globals.has(name)),
    ...found(/(?<![\w$.'"`])[A-Z][\w$]*\.[\w$]+/g, member => owned.has(member)),
    ...found(/\bnew ([A-Z][\w$]*)/g, (_, name) => owned.has(`${name}.${name}`)),
    ...found(/(?<!\?)\.([A-Za-z_$][\w$]*)\b(?!\s*=[^=])/g, (_, name) => members.has(name)),
    ...found(/\(\?<[=!]/g, () => true),
  ];
}

test('the client only uses features of the oldest supported browsers', () => {
  expect(code.flatMap(([file, text]) => newerIn(text).map(what => `${file}: ${what}`))).toEqual([]);
});

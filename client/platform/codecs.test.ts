/*
 * Compares the codecs with fixed results and, where a codec can be reversed, also turns the result
 * back. The last test changes a deep copy and then looks at its source, which shows what the two
 * share.
 */
import { expect, test } from 'vitest';
import { byReference, decodeBase64url, deepCopy, encodeBase64url, parseJson, rot47, sha256, xor } from './codecs.ts';

test('JSON errors don’t contain the text, because they are logged', () => {
  expect(() => parseJson('{"password":"hunter2"')).toThrow(/^Text is not JSON$/);
});

test.each([
  ['', ''],
  ['a', 'YQ'],
  ['k=1&v=海底?', 'az0xJnY95rW35bqVPw'],
  ['🐟>>>???', '8J-Qnz4-Pj8_Pw'],
])('Base64url encodes and decodes %j', (text, encoded) => {
  expect(encodeBase64url(text)).toBe(encoded);
  // "YQ" has length 2 and gets two "="; the outer remainder keeps a length divisible by 4 from
  // getting four.
  const padded = encoded + '='.repeat((4 - (encoded.length % 4)) % 4);
  for (const form of [encoded, padded, padded.replaceAll('-', '+').replaceAll('_', '/')])
    expect(decodeBase64url(form)).toBe(text);
});

// `atob` skips white space and the decoder strips "=" itself, so only its own pattern refuses
// "YQ\n" and "YQ===".
test.each(['a b', 'YQ\n', 'Y=Q', '海', 'YQ==='])('Base64url refuses %j', text => {
  expect(() => decodeBase64url(text)).toThrow();
});

test.each([
  ['Hello, World!', 'w6==@[ (@C=5P'],
  ['!O~P', 'P~O!'],
  ['鱼 é\n', '鱼 é\n'],
])('ROT47 encodes and decodes %j', (text, turned) => {
  expect(rot47(text)).toBe(turned);
  expect(rot47(turned)).toBe(text);
});

test('XOR works on UTF-16 code units and repeats its key', () => {
  // 0x61 ^ 0x20 is 0x41, "A", and 0x61 ^ 0x21 is 0x40, "@"; the third character uses the start of
  // the key again.
  expect(xor('aaa', ' !')).toBe('A@A');
  expect(xor(xor('鱼🐟|vars', 'anemones'), 'anemones')).toBe('鱼🐟|vars');
});

test('SHA-256 digest', async () => {
  expect(await sha256(new TextEncoder().encode('abc'))).toBe('ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad');
});

test('a deep copy only shares functions and marked objects', () => {
  class Award {
    count = 1;
    get double() {
      return this.count * 2;
    }
  }
  class Marked {
    [byReference] = true;
  }
  const source = {
    award: new Award(),
    list: [{ n: 1 }],
    seats: new Map([[7, { n: 2 }]]),
    node: new Marked(),
    fn: () => 1,
    self: null as unknown,
  };
  // The copier records each target before it fills it, or this cycle would never end.
  source.self = source;
  const copy = deepCopy(source);
  copy.award.count = 5;
  copy.list[0].n = 5;
  copy.seats.get(7)!.n = 5;
  expect([source.award.count, source.list[0].n, source.seats.get(7)!.n]).toEqual([1, 1, 2]);
  expect(copy.award.double).toBe(10);
  expect(copy.node).toBe(source.node);
  expect(copy.fn).toBe(source.fn);
  expect(copy.self).toBe(copy);
});

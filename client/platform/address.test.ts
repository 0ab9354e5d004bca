import { expect, test } from 'vitest';
import { askedServer } from './address.ts';

test.each([
  ['http://127.0.0.1:5173/?server=http://127.0.0.1:9000', 'http://127.0.0.1:9000'],
  ['http://localhost/game/?account=a&server=http://[::1]:9000/', 'http://[::1]:9000'],
  ['http://127.0.0.1:5173/', null],
  ['http://127.0.0.1:5173/?server=https://evil.example', null],
  ['http://127.0.0.1:5173/?server=http://127.0.0.1.evil.example', null],
  ['http://127.0.0.1:5173/?server=http://127.0.0.1@evil.example', null],
  ['http://127.0.0.1:5173/?server=ftp://127.0.0.1', null],
  ['https://game.example/?server=http://127.0.0.1:9000', null],
])('the page %s may talk to %s', (page, server) => {
  expect(askedServer(page)).toBe(server);
});

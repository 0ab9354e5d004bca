import { expect, test } from 'vitest';
import { askedServer, builtServer } from './address.ts';

test.each([
  ['http://127.0.0.1:5173/?server=http://127.0.0.1:9000', 'http://127.0.0.1:9000'],
  ['http://localhost/game/?account=a&server=http://[::1]:9000/', 'http://[::1]:9000'],
  ['http://127.0.0.1:5173/', null],
  ['http://127.0.0.1:5173/?server=https://evil.example', null],
  ['http://127.0.0.1:5173/?server=http://127.0.0.1.evil.example', null],
  ['http://127.0.0.1:5173/?server=http://127.0.0.1@evil.example', null],
  ['http://127.0.0.1:5173/?server=ftp://127.0.0.1', null],
  ['https://game.example/?server=http://127.0.0.1:9000', null],
])('the page %s selects the game server %s', (page, server) => {
  expect(askedServer(page)).toBe(server);
});

test.each([
  [undefined, 'http://192.168.7.7:5173/?account=a', 'http://192.168.7.7:8080'],
  ['https://sea.example', 'http://192.168.7.7:5173/', 'https://sea.example'],
  [':8443', 'https://sea.example/game/', 'https://sea.example:8443'],
])('a build for the server %s on the page %s connects to %s', (named, page, server) => {
  expect(builtServer(page, named)).toBe(server);
});

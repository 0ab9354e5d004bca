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
  [undefined, 'http://192.168.7.7:8080'],
  ['https://sea.example', 'https://sea.example'],
  [':8081', 'http://192.168.7.7:8081'],
])('a build for the server %s connects to %s', (named, server) => {
  expect(builtServer('http://192.168.7.7:5173/?account=a', named)).toBe(server);
});

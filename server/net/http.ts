/*
 * Turns a path, verb, raw query and raw body into a `Reply`. Paths below `/__enc/` are game
 * requests: a simulated fault may step in, the parameters are decoded, the matching row of
 * `world.requests` runs, and the JSON answer is encoded again. Other paths lead to the developer
 * page and its commands, to pages, pictures, the font or update files. Game errors travel as a
 * code inside a reply with status 200, whereas plain paths use the HTTP status.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { FACES } from '#main/Config/Faces';
import { decodeBase64url, parseJson, rot47 } from '#platform/codecs';
import type { World } from '../world.ts';
import { runCommand } from './dev.ts';
import { devPage } from './devPage.ts';
import { takeFault } from './faults.ts';
import { FONT, PAGES } from './pages.ts';
import { pictureAt } from './pictures.ts';
import { portrait } from './portraits.ts';
import { namedFor } from './reach.ts';
import { BAD_INPUT, refuse, runRequest } from './requests.ts';
import { offeredApp, servedFile } from './updates.ts';

/** Path prefix of encoded requests. */
const SCRAMBLED = '/__enc';

/** These headers prevent clickjacking: other pages can't embed the developer page in a frame. */
const NO_FRAME = { 'X-Frame-Options': 'DENY', 'Content-Security-Policy': "frame-ancestors 'none'" };

/**
 * Nothing here waits or closes a connection. `delay` and `refused` are instructions for the code
 * that sends the reply.
 */
export interface Reply {
  status: number;
  type: string;
  text: string;
  headers?: Record<string, string>;
  /** If set, this is sent instead of `text`. */
  bytes?: Uint8Array;
  /** Delay in milliseconds. */
  delay?: number;
  /** If true, the connection is closed without a response. */
  refused?: boolean;
}

const plain = (status: number, text: string, type = 'text/plain; charset=utf-8'): Reply => ({ status, type, text });
/**
 * Status 0 is just a filler, because `refused` means that no response is sent.
 */
const BROKEN: Reply = { ...plain(0, ''), refused: true };
/**
 * Decoding this works, but the result is HTML, so the client fails when it parses the JSON.
 */
const UNREADABLE = plain(200, rot47('<html>502 Bad Gateway</html>'));

/** Answers a request. `query` and `body` are not decoded yet. `root` is the address by which the client has reached the server. */
export function serve(world: World, path: string, verb: string, query: string, body: string, root = ''): Reply {
  // The slice keeps the slash: `/__enc/app/login` becomes `/app/login`, the form used by the
  // request table and the faults.
  if (path.startsWith(`${SCRAMBLED}/`)) return serveGame(world, path.slice(SCRAMBLED.length), verb, query, body, root);
  const reply = servePlain(world, path, verb, query, body);
  return { ...reply, text: namedFor(root, reply.text) };
}

function servePlain(world: World, path: string, verb: string, query: string, body: string): Reply {
  if (path.startsWith('/dev/')) return serveCommand(world, path.slice('/dev/'.length), verb, query, body);
  if (path === '/dev') return { ...plain(200, devPage(world), 'text/html; charset=utf-8'), headers: NO_FRAME };
  if (Object.hasOwn(PAGES, path)) return plain(200, PAGES[path], 'text/html; charset=utf-8');
  const page = Object.hasOwn(world.pages, path) && world.pages[path];
  if (page) {
    // `posted` stays undefined for other verbs, so a page can tell a submitted form from a plain
    // visit.
    const posted = verb === 'POST' ? new URLSearchParams(body) : undefined;
    const text = world.store.atomically(() => page(world, new URLSearchParams(query), posted));
    return { ...plain(200, text, 'text/html; charset=utf-8'), headers: { 'Cache-Control': 'no-store' } };
  }
  if (path === FONT) return { status: 200, type: 'font/ttf', text: '', bytes: readFileSync(fontFile()) };
  // A known face is mapped to its picture by its position in `FACES`, so the third one is read
  // from `/served/face/2.webp`. For any other 32 hex digits a portrait is generated.
  const face = path.match(/^\/([0-9a-f]{32})\.jpg$/)?.[1];
  if (face && !FACES.includes(face)) return { status: 200, type: 'image/jpeg', text: '', bytes: portrait(face) };
  // portraits of the client also have a URL here
  const picture = pictureAt(face ? `/served/face/${FACES.indexOf(face)}.webp` : path);
  if (picture) return { status: 200, type: 'image/webp', text: '', bytes: picture };
  if (path === '/app-update.json') return plain(200, JSON.stringify(offeredApp(world)), 'application/json');
  const file = servedFile(world, path);
  if (file) return { status: 200, type: 'application/octet-stream', text: '', bytes: file };
  return plain(404, 'Not found');
}

/**
 * ES modules have no `require`, so one is created to find the font wherever the package is
 * installed. As a function, it does this only when the font is requested.
 */
const fontFile = () =>
  createRequire(import.meta.url).resolve('@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf');

/** Runs a developer command. Only POST is allowed, so that links and pictures on other pages can't do this. */
function serveCommand(world: World, name: string, verb: string, query: string, body: string): Reply {
  if (verb !== 'POST') return { ...plain(405, 'Commands come by POST.'), headers: { Allow: 'POST' } };
  const args = devArguments(query, body);
  const { ok, text } = args ? runCommand(world, name, args) : { ok: false, text: 'The arguments are neither a form nor JSON.' };
  return plain(ok ? 200 : 400, text);
}

/**
 * Accepts a form or a JSON object. The body wins over the query for the same key, because it is
 * spread last. Commands expect strings, so `{"amount":5}` yields `5` as text.
 */
function devArguments(query: string, body: string): Record<string, string> | undefined {
  try {
    const sent = body.startsWith('{') ? parseJson(body) : Object.fromEntries(new URLSearchParams(body));
    const all = { ...Object.fromEntries(new URLSearchParams(query)), ...sent };
    return Object.fromEntries(Object.entries(all).map(([key, value]) => [key, String(value)]));
  } catch {
    return undefined;
  }
}

function serveGame(world: World, path: string, verb: string, query: string, body: string, root: string): Reply {
  // Taking the fault uses up one of its `times`, whatever the verb is and even if the path has no
  // request.
  const { kind, value = 0 } = takeFault(world.faults, path) ?? {};
  if (kind === 'refuse') return BROKEN;
  if (kind === 'status') return plain(value, '');
  if (kind === 'empty') return plain(200, '');
  if (kind === 'text') return UNREADABLE;
  // The kinds handled above and `code` skip `answerGame`. `lost` and `garbled` are checked after
  // it, so the client misses the answer although the changes were made.
  const answer = kind === 'code' ? refuse(value, '服务器开小差啦，请稍后再试') : answerGame(world, path, verb, query, body);
  if (kind === 'lost') return BROKEN;
  if (kind === 'garbled') return UNREADABLE;
  // The address has to be inserted before encoding, because `namedFor` works on readable text.
  const reply = plain(200, rot47(namedFor(root, JSON.stringify(answer))));
  return kind === 'slow' ? { ...reply, delay: value } : reply;
}

function answerGame(world: World, path: string, verb: string, query: string, body: string): object {
  const name = `${verb} ${path}`;
  const row = Object.hasOwn(world.requests, name) ? world.requests[name] : undefined;
  if (!row) return refuse(404, '未知的请求');
  // Matches `/app/login` and also `/app/login/guest`. Other requests continue to work during a
  // block.
  if (path.includes('/login') && world.now() < world.faults.blockedUntil) return refuse(503, '服务器维护中，请稍后再试');
  const keys = readKeys(query, body);
  if (!keys) return BAD_INPUT;
  try {
    return runRequest(world, row, keys);
  } catch (error) {
    world.log(`${name} failed: ${(error as Error).stack}`);
    return refuse(500, '服务器开小差啦，请稍后再试');
  }
}

/** Decodes the parameters of a request. Returns undefined if they are invalid. */
function readKeys(query: string, body: string): Map<string, string> | undefined {
  try {
    // Later entries of a Map replace earlier ones, so a parameter in the body wins over the same
    // one in the query.
    return new Map([...readQuery(query), ...readForm(rot47(body))]);
  } catch {
    return undefined;
  }
}

/** The parameter `k` contains the whole encoded query. */
function readQuery(query: string): [string, string][] {
  const packed = query.startsWith('k=') ? query.slice(2) : '';
  return readForm(decodeBase64url(packed));
}

function readForm(text: string): [string, string][] {
  // Splitting an empty text would give one empty pair, hence the check.
  const pairs = text ? text.split('&') : [];
  return pairs.map(pair => {
    // Only the first `=` separates, so `a=b=c` gives `a` the value `b=c`. A broken escape such as
    // `%E0%A4%A` makes `decodeURIComponent` throw, which `readKeys` turns into undefined.
    const at = pair.indexOf('=');
    return at < 0 ? [pair, ''] : [pair.slice(0, at), decodeURIComponent(pair.slice(at + 1))];
  });
}

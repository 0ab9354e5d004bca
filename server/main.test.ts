/*
 * Runs the server on free ports and talks to it over HTTP and WebSocket, including broken input,
 * aborted requests and foreign host names. Most tests share one server, so whatever a test breaks
 * there must work again afterwards. Tests that need another address, host names or store start
 * their own server and close it at the end. Since all connections come from this machine, other
 * machines are imitated with different loopback addresses and headers.
 */
import { once } from 'node:events';
import { request as httpRequest } from 'node:http';
import { connect } from 'node:net';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { rot47 } from '#platform/codecs';
import { enter } from './caller.ts';
import { askedHosts, openServer, type RunningServer, startServer } from './main.ts';
import { NO_FILE } from './store/file.ts';

/** Tests with real network connections. No input may stop the server. */

let server: RunningServer;
let root: string;
/**
 * Log of the shared server. The test of the aborted request looks at its last line.
 */
const lines: string[] = [];

beforeAll(async () => {
  server = await startServer({ port: 0, log: line => lines.push(line) });
  // Port 0 lets the system choose, so the address is only known after the start.
  root = `http://127.0.0.1:${server.port}`;
});
afterAll(() => server.close());

test('the store is closed at once with the server, since the process may end before the network does', async () => {
  const close = vi.fn();
  const other = await startServer({ port: 0, data: { ...NO_FILE, close }, log: () => {} });
  // Not awaited yet: an async function runs up to its first `await` during the call, so the store
  // must already be closed when the promise is returned. Awaiting first would hide a store that is
  // closed too late.
  const closing = other.close();
  expect(close).toHaveBeenCalledOnce();
  await closing;
});

test.each(['', 'abc', '70000', '-1'])('the message for a wrong port names the setting: PORT=%j', async port => {
  vi.stubEnv('PORT', port);
  onTestFinished(() => void vi.unstubAllEnvs());
  // The port is read in a default parameter of an async function, so the error arrives as a
  // rejected promise. 70000 consists of digits but isn't below 65536; -1 fails because of its
  // sign.
  await expect(openServer()).rejects.toThrow(`PORT must be a number up to 65535, but is "${port}"`);
});

test.each([
  ['the log', 'Play.test:8443, https://page.test', ['play.test', 'page.test']],
  ['an address bar', 'https://Play.test:8443/ http://page.test/fish/?account=anna', ['play.test', 'page.test']],
  ['an address bar that shows Chinese names', 'https://捕鱼.test/', ['xn--5wu358j.test']],
])('host names can be copied from %s', (_, hosts, names) => {
  // The list is split at commas and white space. Protocol, port and path are dropped, and names
  // come out in lower case, or as `xn--` names if they aren't ASCII.
  vi.stubEnv('HOSTS', hosts);
  onTestFinished(() => void vi.unstubAllEnvs());
  expect(askedHosts()).toEqual(names);
});

const post = (path: string, body = '', origin?: string) =>
  fetch(root + path, { method: 'POST', body, headers: origin ? { origin } : {} }).then(({ status }) => status);

test('a request that is aborted in the middle only causes a log line', async () => {
  const socket = connect(server.port, '127.0.0.1');
  socket.write(
    'POST /__enc/app/login?k=secret HTTP/1.1\r\nHost: 127.0.0.1\r\nContent-Length: 50\r\nExpect: 100-continue\r\n\r\n',
  );
  // Because of the `Expect` header, Node answers before the body is sent. This shows that the
  // server has read the headers and is waiting for the 50 bytes, which never come.
  await once(socket, 'data');
  socket.resetAndDestroy();
  // The query is missing from the line, so keys in it don't get into the log.
  await vi.waitFor(() => expect(lines.at(-1)).toBe('POST /__enc/app/login failed: aborted'), 10_000);
  expect(await post('/dev/mend')).toBe(200);
});

// The second body is valid JSON, but its amount can't be converted to a string or a number. The
// third asks for a status that HTTP doesn't have. All must be refused as bad input, not end as an
// error 500.
test.each([
  ['/dev/money', '{"amount":'],
  ['/dev/money', '{"amount":{"toString":0,"valueOf":0}}'],
  ['/dev/fault', 'path=/smallgame/refresh&kind=status&value=50'],
])('a POST to %s with the body %s is refused', async (path, body) => {
  expect(await post(path, body)).toBe(400);
});

test('a response that can’t be sent is replaced by an error', async () => {
  // Set directly, because the command for faults refuses this value. `writeHead` throws for the
  // status 50 before any header is sent, so a 500 can still take its place.
  server.game.world.faults.paths.set('/smallgame/refresh', { kind: 'status', value: 50, times: 1 });
  expect(await post('/__enc/smallgame/refresh')).toBe(500);
});

async function firstAnswer(text: string): Promise<string> {
  const socket = new WebSocket(root);
  await once(socket, 'open');
  socket.send(text);
  const [data] = await once(socket, 'message');
  socket.terminate();
  return String(data);
}

test('every login message gets an answer, also if it causes an error in a feature', async () => {
  expect(await firstAnswer('65537{"userid":{"toString":0,"valueOf":0},"session":"x"}')).toContain('"result_id":-1');
  const { who } = enter(server.game);
  const broken = vi.spyOn(server.game.world.accounts, 'get').mockImplementation(() => {
    throw new Error('broken');
  });
  expect(await firstAnswer(`65537${JSON.stringify(who)}`)).toContain('"result_id":-1');
  // The server is shared, so the accounts have to work again. The same login then succeeds, which
  // shows that the failure came from the mock and left nothing behind.
  broken.mockRestore();
  expect(await firstAnswer(`65537${JSON.stringify(who)}`)).toContain('"result_id":0');
});

test('commands only work as POST from the server’s own page, which can’t be embedded in a frame', async () => {
  const game = 'http://127.0.0.1:5173';
  expect((await fetch(`${root}/dev/mend`)).status).toBe(405);
  // The game's page has the same host but another port, which makes it a different origin.
  // Browsers send `null` for pages without an origin of their own, such as sandboxed frames.
  expect([await post('/dev/mend', '', root), await post('/dev/mend', '', game), await post('/dev/mend', '', 'null')]).toEqual([
    200, 403, 403,
  ]);
  // the order doesn't exist, but the request from the game was accepted
  expect([await post('/dev/order-paid', '', game), await post('/dev/order-paid', '', 'https://evil.example')]).toEqual([
    400, 403,
  ]);
  // Requests from a framed developer page would carry the server's own origin, so the check of the
  // origin couldn't tell them apart.
  expect((await fetch(`${root}/dev`)).headers.get('Content-Security-Policy')).toBe("frame-ancestors 'none'");
});

/** Sends a request from an address of this machine, with certain headers. */
const ask = (to: [host: string, port: number], from: string, path: string, headers: Record<string, string>, method = 'POST') =>
  new Promise<{ status?: number; text: string }>((done, failed) => {
    const [host, port] = to;
    // `httpRequest` lets the test choose both the source address and the `Host` header.
    const request = httpRequest({ host, port, localAddress: from, method, path, headers }, response => {
      let text = '';
      response.on('data', part => (text += part));
      response.on('end', () => done({ status: response.statusCode, text }));
    });
    request.on('error', failed);
    request.end();
  });
/**
 * Both are loopback addresses of this machine. The second one plays the part of another device, so
 * the system has to accept it as a source address.
 */
const [HERE, PHONE] = ['127.0.0.1', '127.0.0.3'];
const GAME = '/__enc/remoteconfig';
const LOGIN = '/__enc/app/login/guest?k=ZGV2aWNlSWQ9NzEx';

test('a server that is open to the network can be played from other machines, but commands only work from this one', async () => {
  const open = await startServer({ port: 0, listen: '127.0.0.2', log: () => {} });
  const { port } = open;
  const status = async (from: string, path: string, host: string, origin?: string) =>
    (await ask(['127.0.0.2', port], from, path, { host: `${host}:${port}`, ...(origin && { origin }) })).status;

  expect(await status(PHONE, GAME, '192.168.7.7', 'http://192.168.7.7:5173')).toBe(200);
  expect(await status(PHONE, GAME, '192.168.7.7', 'http://evil.example')).toBe(403);
  // It isn't enough that host and origin match. The name itself must be known, and this server was
  // started without names.
  expect(await status(PHONE, GAME, 'evil.example', 'http://evil.example')).toBe(403);
  for (const path of ['/dev', '/dev/mend', '/__enc/upload']) {
    expect([path, await status(PHONE, path, '127.0.0.1')]).toEqual([path, 403]);
    // Both requests name the same host, so only the address they come from decides.
    expect([path, await status(HERE, path, '127.0.0.1')]).toEqual([path, 200]);
  }
  // the order doesn't exist, but the request was accepted
  expect(await status(PHONE, '/dev/order-paid', '192.168.7.7', 'http://192.168.7.7:5173')).toBe(400);
  await open.close();
});

test.each([
  ['a host name', 'play.test:8080', {}, 'http://play.test:8080', 8080],
  ['a proxy with TLS', 'play.test', { 'x-forwarded-proto': 'https' }, 'https://play.test', 443],
  ['a forwarded port', 'localhost:9001', {}, 'http://localhost:9001', 9001],
])('players who come through %s get addresses that lead there, too', async (_, host, more, root, port) => {
  const log = vi.fn();
  const named = await startServer({ port: 0, names: ['play.test', 'page.test'], log });
  const send = (path: string, headers: object = {}, method?: string) =>
    ask([HERE, named.port], HERE, path, { host, ...more, ...headers }, method);
  // Answers under this path are encoded with ROT47 and must be decoded before parsing. The page
  // has another host than the server, but is among the names.
  const { user_info: user, ...login } = JSON.parse(rot47((await send(LOGIN, { origin: 'https://page.test' })).text));
  // Without a port in the host, the port follows from the protocol: 443 for the proxy with TLS.
  expect(login).toMatchObject({ code: 0, servers: [{ host: new URL(root).hostname, port }] });
  expect(user.avatarurl).toMatch(new RegExp(`^//${host}/\\w+\\.jpg$`));
  const updates = JSON.parse(rot47((await send('/__enc/app/update/fish/h5', {}, 'GET')).text));
  expect(updates.update_info.packageUrl).toBe(`${root}/updates/`);
  // the proxy runs on this machine, so everyone's requests seem to come from here
  expect((await send('/dev/mend', { host: '127.0.0.1' })).status).toBe(403);
  // The refused command isn't logged, because the request was admitted by its host and only turned
  // away later, by its path.
  expect(log).not.toHaveBeenCalled();
  for (let i = 0; i < 3; i++) expect((await send(GAME, { host: 'other.test' })).status).toBe(403);
  // Three refusals of the same host give one line, because the server remembers the names it has
  // already logged.
  expect(log.mock.calls).toEqual([[expect.stringContaining('other.test')]]);
  await named.close();
});

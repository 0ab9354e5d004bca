import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';
import { isLoopback } from '#platform/address';

/** Checks who may use this server, and which addresses responses contain. */

/** The server's address in stored data. */
export const HERE = '127.0.0.1';

export const hostOf = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');

/** The address by which the client has reached this server. A proxy with TLS tells it in the headers. */
export function rootUsed({ headers }: IncomingMessage): string {
  const root = `${/^https/.test(String(headers['x-forwarded-proto'])) ? 'https' : 'http'}://${headers.host}`;
  return URL.canParse(root) ? new URL(root).origin : '';
}

/** Whether the request comes from this machine. This checks the connection, because headers can be forged. */
const isHere = ({ socket }: IncomingMessage): boolean => /^((::ffff:)?127\.0\.0\.1|::1)$/.test(socket.remoteAddress ?? '');

/** Whether a proxy has passed on the request. Then all players seem to come from the machine of the proxy. */
const isPassedOn = ({ headers }: IncomingMessage): boolean =>
  ['forwarded', 'via', 'x-forwarded-for', 'x-forwarded-proto'].some(name => headers[name]);

/**
 * Refuses requests from other websites, and those that reach this server through DNS rebinding. The given names are allowed,
 * and its IP addresses if it is open to the network.
 */
export function mayCome(request: IncomingMessage, open: boolean, names: string[] = []): boolean {
  const { origin } = request.headers;
  const name = hostOf(rootUsed(request));
  const here = isLoopback(`http://${name}`);
  if (!here && !names.includes(name) && !(open && isIP(name.replace(/[[\]]/g, '')))) return false;
  return !origin || hostOf(origin) === name || names.includes(hostOf(origin)) || (here && isLoopback(origin));
}

/** Paths for developers only. A phone in the network may only report payments. */
const DEVELOPERS = /^\/dev(?!\/order-paid$)(\/|$)|^\/__enc\/upload$/;

/**
 * Commands are only allowed from this machine, and only from the developer page or a terminal. A server with names may have a
 * proxy that doesn't say so, so it has no commands.
 */
export function mayCommand(request: IncomingMessage, path: string, names: string[] = []): boolean {
  if (!DEVELOPERS.test(path)) return true;
  const { host, origin } = request.headers;
  if (names.length > 0 || isPassedOn(request) || !isHere(request)) return false;
  return !path.startsWith('/dev/') || !origin || origin === `http://${host}`;
}

/** Replaces the server's address in a response with the one that the client has used. */
export function namedFor(root: string, text: string): string {
  if (!root) return text;
  const { protocol, host, hostname, port } = new URL(root);
  return text
    .replace(/(http:)?\/\/127\.0\.0\.1:\d+/g, (_, scheme) => `${scheme ? protocol : ''}//${host}`)
    .replace(/"host":"127\.0\.0\.1","port":\d+/g, `"host":"${hostname}","port":${port || (protocol === 'https:' ? 443 : 80)}`);
}

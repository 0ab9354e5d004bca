import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';
import { isLoopback } from '#platform/address';

/** Checks who may use this server, and which host name responses contain. */

/** The server's address in stored data. */
export const HERE = '127.0.0.1';

const hostOf = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');

/** The host name that the client has used. */
export const nameUsed = ({ headers: { host } }: IncomingMessage): string => hostOf(`http://${host}`);

/** Whether the request comes from this machine. This checks the connection, because headers can be forged. */
const isHere = ({ socket }: IncomingMessage): boolean => /^((::ffff:)?127\.0\.0\.1|::1)$/.test(socket.remoteAddress ?? '');

/**
 * Refuses requests from other websites, and those that reach this server through DNS rebinding. If the server is open to the
 * network, its IP addresses and the given names are allowed, too.
 */
export function mayCome(request: IncomingMessage, open: boolean, names: string[] = []): boolean {
  const { origin } = request.headers;
  const name = nameUsed(request);
  const here = isLoopback(`http://${name}`);
  if (!here && !(open && (isIP(name.replace(/[[\]]/g, '')) || names.includes(name)))) return false;
  return !origin || hostOf(origin) === name || (here && isLoopback(origin));
}

/** Paths for developers only. A phone in the network may only report payments. */
const DEVELOPERS = /^\/dev(?!\/order-paid$)(\/|$)|^\/__enc\/upload$/;

/** Commands are only allowed from this machine, and only from the developer page or a terminal. */
export function mayCommand(request: IncomingMessage, path: string): boolean {
  if (!DEVELOPERS.test(path)) return true;
  const { host, origin } = request.headers;
  return isHere(request) && (!path.startsWith('/dev/') || !origin || origin === `http://${host}`);
}

/** Replaces the server's address in a response with the host name that the client has used. */
export const namedFor = (name: string, text: string): string =>
  isLoopback(`http://${name}`) ? text : text.replace(/(\/\/|"host":")127\.0\.0\.1/g, `$1${name}`);

import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';
import { isLoopback } from '#platform/address';

/** Who may come to this server, and by which name it tells them of itself. */

/** The world knows itself by this address. */
export const HERE = '127.0.0.1';

const hostOf = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');

/** The name by which a client came. */
export const nameUsed = ({ headers: { host } }: IncomingMessage): string => hostOf(`http://${host}`);

/** The own machine, by its connection: any client can write a header. */
const isHere = ({ socket }: IncomingMessage): boolean => /^((::ffff:)?127\.0\.0\.1|::1)$/.test(socket.remoteAddress ?? '');

/**
 * Pages of other sites, and names that lead here by a trick, have no business with this server. Once it is open to the
 * network, its numeric addresses and the names that it was given count as its own.
 */
export function mayCome(request: IncomingMessage, open: boolean, names: string[] = []): boolean {
  const { origin } = request.headers;
  const name = nameUsed(request);
  const here = isLoopback(`http://${name}`);
  if (!here && !(open && (isIP(name.replace(/[[\]]/g, '')) || names.includes(name)))) return false;
  return !origin || hostOf(origin) === name || (here && isLoopback(origin));
}

/** The developer's page, its commands and the editor's uploads; a phone only reports payments there. */
const DEVELOPERS = /^\/dev(?!\/order-paid$)(\/|$)|^\/__enc\/upload$/;

/** Orders come from this machine, and there from the developer's own page or a terminal. */
export function mayCommand(request: IncomingMessage, path: string): boolean {
  if (!DEVELOPERS.test(path)) return true;
  const { host, origin } = request.headers;
  return isHere(request) && (!path.startsWith('/dev/') || !origin || origin === `http://${host}`);
}

/** Answers name the server as its own machine does; a client elsewhere is told the name that brought it here. */
export const namedFor = (name: string, text: string): string =>
  isLoopback(`http://${name}`) ? text : text.replace(/(\/\/|"host":")127\.0\.0\.1/g, `$1${name}`);

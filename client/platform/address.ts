/** Null for what is no absolute address. */
export function parseAddress(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

/** The address in its full form when it is an absolute http or https one, else null. */
export const webAddress = (text: string): string | null =>
  /^https?:\/\//i.test(text) ? (parseAddress(text)?.href ?? null) : null;

/** An address without its query, for the log. */
export const withoutQuery = (address: string): string => address.replace(/[?#].*$/s, '');

/** Whether an address names this very machine. */
export const isLoopback = (address: string): boolean =>
  /^(localhost|127\.0\.0\.1|\[::1\])$/.test(parseAddress(address)?.hostname ?? '');

/** The game server that a build names: an address, or with ":" a port of the host that served the page. */
export const builtServer = (pageAddress: string, named = ':8080'): string =>
  named.startsWith(':') ? `http://${new URL(pageAddress).hostname}${named}` : named;

/**
 * The game server that a page's `?server=` asks for. That server gets the player's login and hands out updates, so a
 * link may choose it only among the developer's own: page and server must both be on this machine.
 */
export function askedServer(pageAddress: string): string | null {
  const server = webAddress(new URL(pageAddress).searchParams.get('server') ?? '');
  return server && isLoopback(server) && isLoopback(pageAddress) ? new URL(server).origin : null;
}

/** Parses an absolute URL. Returns null for anything else. */
export function parseAddress(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

/** The normalised URL if the text is an absolute HTTP or HTTPS URL, otherwise null. */
export const webAddress = (text: string): string | null =>
  /^https?:\/\//i.test(text) ? (parseAddress(text)?.href ?? null) : null;

/** The URL without its query, for the log. */
export const withoutQuery = (address: string): string => address.replace(/[?#].*$/s, '');

/** Whether a URL refers to this machine. */
export const isLoopback = (address: string): boolean =>
  /^(localhost|127\.0\.0\.1|\[::1\])$/.test(parseAddress(address)?.hostname ?? '');

/** The game server that the build was made for. ":8080" means port 8080 on the host that serves the page, also with HTTPS. */
export function builtServer(pageAddress: string, named = ':8080'): string {
  const { protocol, hostname } = new URL(pageAddress);
  return named.startsWith(':') ? `${protocol}//${hostname}${named}` : named;
}

/**
 * The game server from the page's `?server=` parameter. This server gets the player's login and provides updates, so a
 * malicious link must not be able to select one. Therefore, both the page and the server must be on this machine.
 */
export function askedServer(pageAddress: string): string | null {
  const server = webAddress(new URL(pageAddress).searchParams.get('server') ?? '');
  return server && isLoopback(server) && isLoopback(pageAddress) ? new URL(server).origin : null;
}

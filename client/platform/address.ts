/** The address in its full form when it is an absolute http or https one, else null. */
export function webAddress(text: string): string | null {
  if (!/^https?:\/\//i.test(text)) return null;
  return URL.canParse(text) ? new URL(text).href : null;
}

/** An address without its query, for the log. */
export const withoutQuery = (address: string): string => address.replace(/[?#].*$/s, '');

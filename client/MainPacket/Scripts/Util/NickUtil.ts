const width = (char: string): number => (char.codePointAt(0)! < 128 ? 1 : 2);

/**
 * Shortens a text to a width of 2 × `unit`, where ASCII characters count 1 and others 2. The suffix replaces the last character.
 */
function strClamp(text: string | null | undefined, unit: number, suffix = '...'): string {
  if (!text) return '';
  // a variation selector belongs to the character before it and has no width
  const chars = text.match(/(?!\uFE0F).\uFE0F*/gsu) ?? [];
  let room = 2 * unit;
  let fits = 0;
  while (fits < chars.length && (room -= width(chars[fits])) >= 0) fits++;
  if (fits === chars.length || chars.length === 1) return text;
  const last = Math.max(fits - 1, 0);
  return suffix ? chars.slice(0, last).join('') + suffix : chars.slice(0, last + 1).join('');
}

export const NickUtil = {
  strClamp,
  updateNickLabel(label: { text: string }, nick: string, unit: number): void {
    label.text = strClamp(nick, unit);
  },
  /** @unused */
  updateNickFormat(..._label: unknown[]): void {},
};

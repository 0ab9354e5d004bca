/** Only the number at the end of a text is grouped, and only if it has at least five digits. */
const LONG = /\d{5,}$/;
/** Gap between groups of digits, as a fraction of their height. */
export const GROUP_GAP = 0.2;

/** Whether a new group of three digits begins at this character. */
export function beginsGroup(text: string, index: number): boolean {
  const from = text.search(LONG);
  return from >= 0 && index > from && (text.length - index) % 3 === 0;
}

/** The text with thin spaces between the groups, for fonts that can't be spaced digit by digit. */
export const inGroups = (text: string): string =>
  [...text].map((char, i) => (beginsGroup(text, i) ? `\u2009${char}` : char)).join('');

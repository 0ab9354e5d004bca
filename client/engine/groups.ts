/** Numbers are grouped if they have at least five digits, at the end of a text and in fractions such as "12000/50000". */
const LONG = /\d{5,}(?=\/|$)/g;
/** Gap between groups of digits, as a fraction of their height. */
export const GROUP_GAP = 0.2;

/** Whether a new group of three digits begins at this character. */
export function beginsGroup(text: string, index: number): boolean {
  for (const { 0: digits, index: from } of text.matchAll(LONG)) {
    const rest = from + digits.length - index;
    if (index > from && rest > 0) return rest % 3 === 0;
  }
  return false;
}

/** The text with thin spaces between the groups, for fonts that can't be spaced digit by digit. */
export const inGroups = (text: string): string =>
  [...text].map((char, i) => (beginsGroup(text, i) ? `\u2009${char}` : char)).join('');

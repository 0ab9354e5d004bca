import { escapeRich } from '#engine';

/** A name or number that stands out of a rich text on pearl. */
export const inBlue = (text: string | number): string => `<color=#1270D4>${escapeRich(String(text))}</color>`;

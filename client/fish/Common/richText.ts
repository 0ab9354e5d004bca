import { escapeRich } from '#engine';

/** Highlights a name or number in a rich text on a light background. */
export const inBlue = (text: string | number): string => `<color=#1270D4>${escapeRich(String(text))}</color>`;

import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

export const clipboard = {
  /** Call this inside an input event, or the browser refuses to copy. */
  copy(text: string, done: (ok: boolean) => void): void {
    surroundings.copy(text).then(
      () => guard('clipboard.copy', () => done(true)),
      () => guard('clipboard.copy', () => done(false)),
    );
  },
};

export async function browserCopy(text: string): Promise<void> {
  try {
    return await navigator.clipboard.writeText(text);
  } catch {
    // The API needs HTTPS and, in a frame of another site, a permission. The old command needs neither.
  }
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  if (!copied) throw new Error('Copy refused');
}

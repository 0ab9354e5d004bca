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
  if (navigator.clipboard) return navigator.clipboard.writeText(text);
  // The clipboard API needs HTTPS, but the old command still works for a selected text field.
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  if (!copied) throw new Error('Copy refused');
}

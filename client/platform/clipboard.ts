import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

export const clipboard = {
  /** To be called inside an input event, or the browser refuses. */
  copy(text: string, done: (ok: boolean) => void): void {
    surroundings.copy(text).then(
      () => guard('clipboard.copy', () => done(true)),
      () => guard('clipboard.copy', () => done(false)),
    );
  },
};

export async function browserCopy(text: string): Promise<void> {
  if (navigator.clipboard) return navigator.clipboard.writeText(text);
  // Plain http has no clipboard object; the old command still works from a selected field.
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  if (!copied) throw new Error('Copy refused');
}

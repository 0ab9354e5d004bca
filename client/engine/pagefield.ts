import { ABOVE, SIDE, type TextField } from './editbox.ts';
import { fonts } from './fonts.ts';
import { page, toPage } from './view.ts';

/** If the page gets higher by this many pixels, an on-screen keyboard has closed. */
const KEYBOARD = 100;

/** Calls back when the player hides the on-screen keyboard. On Android, the field keeps the focus then. */
function onKeyboardHidden(hidden: () => void): () => void {
  const { visualViewport: visible } = window;
  if (!visible) return () => {};
  let { width, height } = visible;
  const compare = (): void => {
    const turned = visible.width !== width;
    if (!turned && visible.height > height + KEYBOARD) return hidden();
    height = turned ? visible.height : Math.min(height, visible.height);
    width = visible.width;
  };
  visible.addEventListener('resize', compare);
  return () => visible.removeEventListener('resize', compare);
}

/** The HTML field above a text field of the game while the player types. */
export function pageField(host: HTMLElement): TextField {
  let input: HTMLInputElement | HTMLTextAreaElement | null = null;
  let following = 0;
  let handOver = (): void => {};
  let ignoreKeyboard = (): void => {};
  let touched = false;
  /** The previous field, until the finger that has ended the typing is lifted. */
  let left: HTMLElement | null = null;
  const lifted = (): void => {
    touched = false;
    left?.remove();
    left = null;
  };
  window.addEventListener('pointerdown', () => (touched = true), true);
  for (const type of ['pointerup', 'pointercancel']) window.addEventListener(type, lifted);
  return {
    open(box, area) {
      const field = document.createElement(box.multiline ? 'textarea' : 'input');
      if (field instanceof HTMLInputElement) {
        field.type = box.password ? 'password' : 'text';
        if (box.numeric) field.inputMode = 'numeric';
      }
      field.value = box.text;
      field.autocomplete = 'off';
      // otherwise phones begin a user name with a capital
      field.autocapitalize = 'off';
      field.spellcheck = false;
      field.style.cssText =
        'position:absolute;box-sizing:border-box;border:0;outline:0;background:transparent;resize:none;margin:0;line-height:1.45';
      field.style.fontFamily = fonts.own;
      field.style.color = `#${box.fill.toString(16).padStart(6, '0')}`;
      const follow = (): void => {
        const p = toPage(area());
        Object.assign(field.style, {
          left: `${p.left}px`,
          top: `${p.top}px`,
          width: `${Math.max(20, p.width)}px`,
          height: `${p.height}px`,
          padding: `${(box.multiline ? ABOVE : 0) * page.unit}px ${SIDE * page.unit}px`,
          fontSize: `${box.size * page.unit}px`,
        });
        following = requestAnimationFrame(follow);
      };
      follow();
      let composing = false;
      handOver = () => {
        box.typed(field.value);
        // the text field may have shortened the text
        if (field.value !== box.text) field.value = box.text;
      };
      field.addEventListener('compositionstart', () => {
        composing = true;
      });
      field.addEventListener('compositionend', () => {
        composing = false;
        if (input === field) handOver();
      });
      field.addEventListener('input', () => {
        if (!composing && input === field) handOver();
      });
      const finish = (): void => {
        if (input === field) box.finish();
      };
      field.addEventListener('blur', finish);
      host.appendChild(field);
      input = field;
      field.focus();
      ignoreKeyboard = onKeyboardHidden(finish);
    },
    close() {
      cancelAnimationFrame(following);
      ignoreKeyboard();
      const old = input;
      if (!old) return;
      // an input method may not have passed on the last characters yet
      handOver();
      input = null;
      if (!touched) return old.remove();
      // phones move the page when the keyboard closes, so a slow tap on a button would miss it
      Object.assign(old.style, { opacity: '0', pointerEvents: 'none' });
      left = old;
    },
  };
}

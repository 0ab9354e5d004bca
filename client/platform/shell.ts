import { log } from './log.ts';
import { surroundings } from './surroundings.ts';
import { sys } from './sys.ts';
import { fault, guard } from './turn.ts';

export type ShellValue = string | number | boolean;
export type ShellAnswer = string | boolean | undefined;
/** Only strings and booleans can be returned. */
export type ShellMethod = (...args: any[]) => unknown;
/** Functions by class path and by method (or iOS selector). */
export type ShellCalls = Record<string, Record<string, ShellMethod>>;

/** Calls functions of the native app around the game. */
export const shell = {
  get available(): boolean {
    return surroundings.shell !== null && sys.os !== 'other';
  },

  /**
   * Android: class path, method, signature, arguments. iOS: class, selector, arguments.
   * An unknown call is logged without its arguments and returns undefined.
   */
  callStatic(classPath: string, method: string, ...rest: ShellValue[]): ShellAnswer {
    const args = sys.os === 'android' ? rest.slice(1) : rest;
    const calls = surroundings.shell?.[classPath];
    const known = calls && Object.hasOwn(calls, method) && (sys.os !== 'android' || fits(String(rest[0]), args));
    if (!known) {
      fault('shell.callStatic', new Error(`unknown call ${classPath}.${method}`));
      return undefined;
    }
    const answer = calls[method](...args);
    return typeof answer === 'string' || typeof answer === 'boolean' ? answer : undefined;
  },
};

const TYPES: Record<string, string> = { I: 'number', Z: 'boolean', 'Ljava/lang/String;': 'string' };

/** Android only finds a method if the types of all arguments match its signature. */
function fits(signature: string, args: ShellValue[]): boolean {
  const types = /^\((.*)\)/.exec(signature)?.[1].match(/L[^;]*;|./g) ?? [];
  return signature.startsWith('(') && types.length === args.length && types.every((type, i) => TYPES[type] === typeof args[i]);
}

/** The native app uses this to call a method of the global object `platform`. The call is asynchronous. */
export function callGame(entry: string, texts: string[] = [], delay = 0): void {
  surroundings.after(delay, () =>
    guard(`platform.${entry}`, () => {
      const game = (globalThis as any).platform;
      if (typeof game?.[entry] === 'function') game[entry](...texts);
      else log(`shell.callGame: platform has no ${entry}`);
    }),
  );
}

import { type ShellAnswer, type ShellValue, shell, sys } from '#platform';

export const isAndroid = (): boolean => sys.os === 'android';
export const isIos = (): boolean => sys.os === 'ios';

const GAME = 'com/tamsu/jniutil/PlatformFunction';

/** Java's name for the types of some arguments. */
const types = (args: ShellValue[]): string =>
  args.map(a => (typeof a === 'string' ? 'Ljava/lang/String;' : typeof a === 'number' ? 'I' : 'Z')).join('');

/** Android only; the result is a text, a flag or nothing. */
export function callAndroid(classPath: string, method: string, args: ShellValue[] = [], result = 'V'): ShellAnswer {
  return isAndroid() && shell.available ? shell.callStatic(classPath, method, `(${types(args)})${result}`, ...args) : undefined;
}

/** A selector names its arguments by a colon. */
export function callIos(method: string, ...args: ShellValue[]): ShellAnswer {
  return isIos() && shell.available
    ? shell.callStatic('PlatformFunction', args.length ? `${method}:` : method, ...args)
    : undefined;
}

/** Methods that both systems have under one name. */
export function callBoth(method: string, ...args: ShellValue[]): void {
  callAndroid(GAME, method, args);
  callIos(method, ...args);
}

export const TEXT = 'Ljava/lang/String;';
export const FLAG = 'Z';

import { type ShellAnswer, type ShellValue, shell, sys } from '#platform';

export const isAndroid = (): boolean => sys.os === 'android';
export const isIos = (): boolean => sys.os === 'ios';

const GAME = 'com/tamsu/jniutil/PlatformFunction';

/** The Java type signature of the arguments. */
const types = (args: ShellValue[]): string =>
  args.map(a => (typeof a === 'string' ? 'Ljava/lang/String;' : typeof a === 'number' ? 'I' : 'Z')).join('');

/** Calls a native method on Android only. `result` is the Java signature of its return type. */
export function callAndroid(classPath: string, method: string, args: ShellValue[] = [], result = 'V'): ShellAnswer {
  return isAndroid() && shell.available ? shell.callStatic(classPath, method, `(${types(args)})${result}`, ...args) : undefined;
}

/** Calls a native method on iOS only. The name of a method with arguments ends with a colon. */
export function callIos(method: string, ...args: ShellValue[]): ShellAnswer {
  return isIos() && shell.available
    ? shell.callStatic('PlatformFunction', args.length ? `${method}:` : method, ...args)
    : undefined;
}

/** Calls a method that has the same name on both systems. */
export function callBoth(method: string, ...args: ShellValue[]): void {
  callAndroid(GAME, method, args);
  callIos(method, ...args);
}

export const TEXT = 'Ljava/lang/String;';
export const FLAG = 'Z';

const ID_WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const ID_CHECKS = '10X98765432';

type Text = string | null | undefined;

/** A missing text matches nothing. Without this check, a pattern would be tested with the text "null". */
const matches = (text: Text, pattern: RegExp): boolean => !!text && pattern.test(text);

const isValidMobile = (text: Text): boolean => matches(text, /^1\d{10}$/);

export const CharsetUtil = {
  /** @unused */
  getUTF8CharVector: (text: string): string[] => [...text],

  /** @unused */
  getUTF8ByteNum(char: string): number {
    const code = char.codePointAt(0)!;
    return code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
  },

  /** Whether the text contains spaces or control characters. */
  hasSpecialChars: (text: Text): boolean => !!text && [...text].some(char => char <= ' ' || char === '\x7F'),

  validateStrictUserName: (text: Text): boolean => matches(text, /^[A-Za-z][A-Za-z0-9]{5,17}$/),
  isNumberAndChars: (text: Text): boolean => matches(text, /^[A-Za-z0-9]+$/),
  isInAlphabet: (code: number): boolean => (code >= 65 && code <= 90) || (code >= 97 && code <= 122),

  /** Despite its name, this returns true if the text has NO Chinese characters. */
  isInChinese: (text: Text): boolean => !!text && !/[\u4E00-\u9FA5]/.test(text),

  /** Whether this is an identity number: 18 characters, the last of which is a checksum (ISO 7064 MOD 11-2). */
  isVaildId(text: string): boolean {
    if (!/^\d{17}[\dXx]$/.test(text)) return false;
    const sum = ID_WEIGHTS.reduce((total, weight, i) => total + weight * Number(text[i]), 0);
    return text[17].toUpperCase() === ID_CHECKS[sum % 11];
  },

  /** @unused */
  isNumbers: (text: Text): boolean => matches(text, /^\d+$/),
  isValidMobile,
  /** Whether the text contains an email address. */
  checkEmail: (text: Text): boolean => matches(text, /[A-Za-z0-9.%+-]+@[A-Za-z0-9.%+-]+\.[A-Za-z0-9]{2,4}/),
  showUserPhoneNum: (text: string): string => (isValidMobile(text) ? `${text.slice(0, 3)}****${text.slice(7)}` : text),
};

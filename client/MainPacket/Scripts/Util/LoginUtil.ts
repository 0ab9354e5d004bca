/*
 * Checks what players type into the account forms and tells them what is wrong. Each form field
 * has an ordered list of faults, and passes looks for the first one that applies, sends its
 * message as a prompt and returns false. The order therefore decides which message appears, and
 * later rules can rely on the earlier ones.
 */
import { BaseEvent } from '../Core/BaseEvent.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { CharsetUtil } from './CharsetUtil.ts';

type Text = string | null | undefined;
/**
 * The test returns true if the text is wrong, so rules that are written as "is valid" have to be
 * negated in the lists.
 */
type Fault = [applies: (text: string) => boolean, message: string];

const isEmpty = (text: string): boolean => !text;
const isSpecial = (text: string): boolean => CharsetUtil.hasSpecialChars(text);
const isShorter = (than: number) => (text: string) => text.length < than;
const isLonger = (than: number) => (text: string) => text.length > than;

const TEL_NUM: Fault[] = [
  [isEmpty, '手机号不能为空'],
  [isSpecial, '手机号不能包含空格或特殊字符'],
];
const NEW_PASSWORD: Fault[] = [
  [isEmpty, '密码不能为空'],
  [isShorter(6), '密码长度不能少于6位'],
  [isLonger(16), '密码长度不能大于16位'],
  [isSpecial, '密码不能包含空格或特殊字符'],
];
const VERIFY_CODE: Fault[] = [
  [isEmpty, '验证码不能为空！'],
  [isSpecial, '验证码不能包含空格或特殊字符'],
];
const EMAIL: Fault[] = [
  [isEmpty, '邮箱不能为空'],
  [text => !CharsetUtil.checkEmail(text), '邮箱格式不正确'],
];
/**
 * isInChinese is used without negation because it returns true for a text that has no Chinese
 * characters.
 */
const REAL_NAME: Fault[] = [
  [isEmpty, '真实姓名不能为空！'],
  [isSpecial, '真实姓名不能包含特殊字符！'],
  [text => CharsetUtil.isInChinese(text), '请输入真实姓名！'],
  [isShorter(2), '姓名不能少于2个汉字！'],
  [isLonger(10), '姓名不能多于10个汉字！'],
];
/**
 * The length comes before the checksum, so that a number with a missing digit gets the more
 * precise message.
 */
const IDENTITY: Fault[] = [
  [isEmpty, '身份证号不能为空！'],
  [text => text.length !== 18, '身份证号长度不正确！'],
  [isSpecial, '身份证号不能包含特殊字符！'],
  [text => !CharsetUtil.isVaildId(text), '请输入正确的身份证号！'],
];
/**
 * The lists for logging in have no rules for length or for letters and digits. Those apply when a
 * name or password is chosen.
 */
const USER_NAME: Fault[] = [
  [isEmpty, '用户名不能为空'],
  [isSpecial, '用户名不能包含空格或特殊字符'],
];
/**
 * "1abcde" passes the first four rules and fails the last, which looks at the first character and
 * so needs a text that is not empty.
 */
const NEW_USER_NAME: Fault[] = [
  [isEmpty, '用户名不能为空'],
  [isShorter(6), '用户名长度不能少于6位'],
  [isLonger(18), '用户名长度不能大于18位'],
  [text => !CharsetUtil.isNumberAndChars(text), '用户名只能是数字字母组合'],
  [text => !CharsetUtil.isInAlphabet(text.charCodeAt(0)), '用户名必须以字母开头'],
];
const PASSWORD: Fault[] = [
  [isEmpty, '密码不能为空'],
  [isSpecial, '密码不能包含空格或特殊字符'],
];

/** Returns whether the text is valid. Otherwise shows the first mistake. */
function passes(text: Text, faults: Fault[]): boolean {
  // A missing text is treated as an empty one, so it gets the message of isEmpty and the other
  // tests never receive null.
  const fault = faults.find(([applies]) => applies(text ?? ''));
  if (fault) dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: fault[1] });
  return !fault;
}

/** Validates the fields of the account forms. */
export const LoginUtil = {
  validateTelNum: (text: Text): boolean => passes(text, TEL_NUM),
  /** Validates a new password. */
  validatePassword: (text: Text): boolean => passes(text, NEW_PASSWORD),
  validateVerifyCode: (text: Text): boolean => passes(text, VERIFY_CODE),
  validateModifyEmail: (text: Text): boolean => passes(text, EMAIL),
  isVaildRealName: (text: Text): boolean => passes(text, REAL_NAME),
  isVaildId: (text: Text): boolean => passes(text, IDENTITY),
  validateNewUserName: (text: Text): boolean => passes(text, NEW_USER_NAME),
  // The password is not checked while the name is wrong, so at most one prompt appears.
  validateLogin: (userName: Text, password: Text): boolean => passes(userName, USER_NAME) && passes(password, PASSWORD),

  /** Width of a text. Characters that are not ASCII count twice. */
  getStringLength: (text: string): number => [...text].reduce((sum, char) => sum + (char > '\x7F' ? 2 : 1), 0),
};

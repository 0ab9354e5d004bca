/*
 * Runs the form rules with sample texts and listens for the prompts they send. The samples pin
 * down the order of the rules as well as the rules themselves, since a text with several mistakes
 * must report just the first.
 */
import { expect, test } from 'vitest';
import { hear } from '../testing.ts';
import { LoginUtil } from './LoginUtil.ts';

// "ab cd" is both too short and has a space, but the length is reported. For the identity numbers
// of 18 characters the weighted sum is 167, and 167 % 11 = 2 selects "X" as the check character,
// so a final 1 fails and a small x passes.
test.each<[rule: keyof typeof LoginUtil, text: string, told: string]>([
  ['validatePassword', '', '密码不能为空'],
  ['validatePassword', 'ab cd', '密码长度不能少于6位'],
  ['validatePassword', 'abcd efg', '密码不能包含空格或特殊字符'],
  ['validatePassword', 'a'.repeat(17), '密码长度不能大于16位'],
  ['validatePassword', 'a'.repeat(16), ''],
  ['validateTelNum', '138 0000', '手机号不能包含空格或特殊字符'],
  ['validateVerifyCode', '', '验证码不能为空！'],
  ['validateModifyEmail', 'me@home', '邮箱格式不正确'],
  ['validateModifyEmail', 'me@home.cn', ''],
  ['isVaildRealName', 'Tom', '请输入真实姓名！'],
  ['isVaildRealName', '王', '姓名不能少于2个汉字！'],
  ['isVaildRealName', '王'.repeat(11), '姓名不能多于10个汉字！'],
  ['isVaildRealName', '王小海', ''],
  ['isVaildId', '11010519491231002', '身份证号长度不正确！'],
  ['isVaildId', '110105194912310021', '请输入正确的身份证号！'],
  ['isVaildId', '11010519491231002x', ''],
])('%s with "%s" shows the message "%s"', (rule, text, told) => {
  const prompts = hear('NTF_SHOW_PROMPT');
  expect((LoginUtil[rule] as (text: string) => boolean)(text)).toBe(!told);
  // Joining all prompts also reveals a second one, which would add a comma and more text.
  expect(prompts.map(([, prompt]) => prompt.text).join()).toBe(told);
});

test('the login form reports one mistake at a time, first that of the name', () => {
  const prompts = hear('NTF_SHOW_PROMPT');
  const results = [
    ['', ''],
    ['my name', ''],
    ['name', ''],
    ['name', 'pass word'],
    ['name', 'x'],
  ].map(([name, password]) => LoginUtil.validateLogin(name, password));
  // The password "x" passes, because a login has no rule for the length.
  expect(results).toEqual([false, false, false, false, true]);
  expect(prompts.map(([, { text }]) => text)).toEqual([
    '用户名不能为空',
    '用户名不能包含空格或特殊字符',
    '密码不能为空',
    '密码不能包含空格或特殊字符',
  ]);
});

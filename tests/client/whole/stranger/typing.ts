import { EditBox } from '#engine';
import { advance, tap, type } from '#engine/testing';
import { codesFor } from '#server/account/tickets';
import type { World } from '#server/world';
import { ADULT, MINOR } from '../../account/forms';
import type { Chance } from './chance';
import { targets, within } from './sight';

const HOSTILE = ['', ' ', '0', '-1', '1e99', '<color=#ff0000>%&=?', '</b>[x]', "'; --", '__proto__', '🐟\u202e\n\0', '海'.repeat(400)];
const PHONES = ['13800138000', '13900139000'];
const MAIL = 'hai@example.com';

/** Types nonsense into one field, or fills the whole form as it is meant. */
export function writer(world: World, { random, pick }: Chance, minor: boolean): (box: EditBox) => string {
  const code = () => [...PHONES, MAIL].flatMap(to => codesFor(world.tickets, to)).at(-1) ?? '123456';
  const meant: [RegExp, () => string][] = [
    [/验证码/, code],
    [/身份证/, () => (minor ? MINOR : ADULT)],
    [/password|密码/, () => 'secret1'],
    [/mail|邮箱/, () => MAIL],
    [/phone|手机|账号/i, () => PHONES[random() < 0.8 ? 0 : 1]!],
    [/userName/, () => 'captain7'],
    [/姓名|nick/, () => '王小海'],
    [/./, () => '海滨路一百二十八号三单元'],
  ];

  return box => {
    if (random() < 0.25) {
      const text = pick(HOSTILE);
      type(box, text);
      return JSON.stringify(text);
    }
    for (const { node } of targets()) {
      const field = node.valid && node.get(EditBox);
      if (!field) continue;
      const [, text] = meant.find(([hint]) => hint.test(`${node.parent?.name} ${node.name} ${field.placeholder}`))!;
      const ask = text === code && within('getCode');
      if (ask) {
        tap(ask.at);
        advance(600);
      }
      if (node.valid) type(field, text());
    }
    return 'the form';
  };
}

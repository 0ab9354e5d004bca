/*
 * Fills visible input fields by typing and then presses buttons, working only through what is on
 * the screen as targets() and within() report it. writer() binds the server world, the random
 * source and a wait function once, and both methods it returns share the helpers code, press and
 * submit. The world is only read, to look up the verification code that a form asks for.
 */
import { Button, EditBox, ScrollView } from '#engine';
import { tap, texts, type } from '#engine/testing';
import { codesFor } from '#server/account/tickets';
import type { World } from '#server/world';
import { ADULT, MINOR } from '../../account/forms.ts';
import type { Chance } from './chance.ts';
import { type Target, targets, within } from './sight.ts';

const HOSTILE = [
  '',
  ' ',
  '0',
  '-1',
  '1e99',
  '<color=#ff0000>%&=?',
  '</b>[x]',
  "'; --",
  '__proto__',
  '🐟\u202e\n\0',
  '海'.repeat(400),
];
const PHONES = ['13800138000', '13900139000'];
const MAIL = 'hai@example.com';
const SUBMITS = /提 ?交|下一步|确 ?[认定]|验 证|绑 定|保 ?存|登 ?录|修 ?改/;

/** Fills forms with valid data, because random input would never be accepted. */
export function writer(world: World, { random, pick }: Chance, minor: boolean, wait: (ms: number) => Promise<void>) {
  // The addresses are searched in list order and the last code wins, so one sent by mail comes
  // before any sent to the phones.
  const code = () => [...PHONES, MAIL].flatMap(to => codesFor(world.tickets, to)).at(-1) ?? '123456';
  // The first matching hint decides, so the order matters. The last pattern accepts any text,
  // which is why the lookup in write always finds an entry.
  const meant: [RegExp, () => string][] = [
    [/验证码/, code],
    [/身份证/, () => (minor ? MINOR : ADULT)],
    [/password/, () => 'secret1'],
    [/mail|邮箱/, () => MAIL],
    [/phone|手机|账号/i, () => PHONES[random() < 0.8 ? 0 : 1]!],
    [/userName/, () => 'captain7'],
    [/姓名|nick/, () => '王小海'],
    [/./, () => '海滨路一百二十八号三单元'],
  ];

  async function press(target: Target | undefined): Promise<void> {
    if (!target) return;
    tap(target.at);
    await wait(600);
  }
  const submit = () => press(targets().findLast(({ node }) => node.get(Button) && SUBMITS.test(texts(node).join())));

  return {
    /** Types random text into a field, or fills the whole form with valid data. */
    async write(box: EditBox): Promise<string> {
      if (random() < 0.25) {
        const text = pick(HOSTILE);
        type(box, text);
        if (random() < 0.5) await submit();
        return JSON.stringify(text);
      }
      // The list is made once, before the loop. Typing or pressing may remove nodes from it, so
      // validity is tested before the field is read and again before typing.
      for (const { node } of targets()) {
        const field = node.valid && node.get(EditBox);
        if (!field) continue;
        const [, text] = meant.find(([hint]) => hint.test(`${node.parent?.name} ${node.name} ${field.placeholder}`))!;
        // The code has to be requested first, because text() looks it up only afterwards.
        if (text === code) await press(within('getCode'));
        if (node.valid) type(field, text());
      }
      const agree = within('agree');
      if (!agree?.node.child('tick')?.active) await press(agree);
      if (random() < 0.7) await submit();
      return 'the form';
    },

    /** Selects province, city and district. */
    async chooseRegion(): Promise<void> {
      for (const wheel of targets().filter(({ node }) => node.get(ScrollView))) {
        const rows = targets().filter(({ node, at }) => node.get(Button) && at.x === wheel.at.x && texts(node).length);
        await press(pick(rows.slice(1)));
      }
      await submit();
    },
  };
}

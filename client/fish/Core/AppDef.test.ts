import { expect, test } from 'vitest';
import * as BaseDef from '#main/Core/BaseDef';
import * as AppDef from './AppDef.ts';

test.each([
  [AppDef.ENUM_BATTERY_STATUS[3], 'needPack'],
  [AppDef.STYPE_TAG[4], 'DISCOUNT'],
  [AppDef.STYPE_TAG_RES[6], 'LIMIT'],
  [AppDef.ENUM_ROBOT_ACTION[-2], 'kBankrupt'],
  [AppDef.ENYM_INNER_TYPE[5], undefined],
])('a value has the name declared last: %s', (name, expected) => {
  expect(name).toBe(expected);
});

test('records share no list, map or record', () => {
  for (const [name, Type] of Object.entries({ ...BaseDef, ...AppDef })) {
    if (typeof Type !== 'function') continue;
    const make = () => new (Type as new () => Record<string, unknown>)();
    const other = make();
    for (const [key, value] of Object.entries(make())) {
      if (value instanceof Object) expect(value, `${name}.${key}`).not.toBe(other[key]);
    }
  }
});

test('a bullet goes on the wire whole and in order', () => {
  const bullet = Object.assign(new AppDef.KKSHOTBULLETINFO(), { s: 900, a: 12.5, i: null });
  expect(JSON.stringify(bullet)).toBe(
    '{"a":12.5,"b":-1,"i":null,"x":-1,"y":-1,"aoe":0,"s":900,"other":-1,"d":-1,"penetration":0}',
  );
});

test('the status of a mail holds only what the server sent', () => {
  expect(Object.keys(new AppDef.KKMAILSTATUS())).toEqual([]);
});

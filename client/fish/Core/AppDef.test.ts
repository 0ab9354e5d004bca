import { expect, test } from 'vitest';
import * as BaseDef from '#main/Core/BaseDef';
import * as AppDef from './AppDef.ts';

test.each([
  [AppDef.ENUM_BATTERY_STATUS[3], 'needPack'],
  [AppDef.STYPE_TAG[4], 'DISCOUNT'],
  [AppDef.STYPE_TAG_RES[6], 'LIMIT'],
  [AppDef.ENUM_ROBOT_ACTION[-2], 'kBankrupt'],
  [AppDef.ENYM_INNER_TYPE[5], undefined],
])('if several names have the same value, the last one is returned: %s', (name, expected) => {
  expect(name).toBe(expected);
});

test('two records never share a list, map or object', () => {
  for (const [name, Type] of Object.entries({ ...BaseDef, ...AppDef })) {
    // arrow functions have no prototype
    if (typeof Type !== 'function' || !Type.prototype) continue;
    const make = () => new (Type as new () => Record<string, unknown>)();
    const other = make();
    for (const [key, value] of Object.entries(make())) {
      if (value instanceof Object) expect(value, `${name}.${key}`).not.toBe(other[key]);
    }
  }
});

test('a bullet is sent with all its fields, in the right order', () => {
  const bullet = Object.assign(new AppDef.KKSHOTBULLETINFO(), { s: 900, a: 12.5, i: null });
  expect(JSON.stringify(bullet)).toBe(
    '{"a":12.5,"b":-1,"i":null,"x":-1,"y":-1,"aoe":0,"s":900,"other":-1,"d":-1,"penetration":0}',
  );
});

test('the status of a mail contains only what the server has sent', () => {
  expect(Object.keys(new AppDef.KKMAILSTATUS())).toEqual([]);
});

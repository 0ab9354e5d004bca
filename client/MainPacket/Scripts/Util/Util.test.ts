import { afterEach, describe, expect, it } from 'vitest';
import { localDate, setClock } from '#engine';
import { CharsetUtil } from './CharsetUtil.ts';
import { DateUtil } from './DateUtil.ts';
import { MathUtil } from './MathUtil.ts';
import { MoneyUtil } from './MoneyUtil.ts';
import { NickUtil } from './NickUtil.ts';
import { TimeUtil } from './TimeUtil.ts';

afterEach(() => setClock(null));

/** Returns the timestamp of a date in local time. */
function at(year: number, month: number, day: number, h = 0, m = 0, s = 0): number {
  const date = localDate(0);
  date.setFullYear(year, month, day);
  return date.setHours(h, m, s, 0);
}

describe('money', () => {
  it.each([
    [0, '0'],
    [9999, '9999'],
    [9999.5, '9999.5'],
    [-50000, '-50000'],
    [10000, '1万'],
    [10050, '1万'],
    [12345, '1.23万'],
    [19999, '1.99万'],
    [12340000, '1234万'],
    [99999999, '9999.99万'],
    [1e8, '1亿'],
    [123456789, '1.2345亿'],
    [1.5e8, '1.5亿'],
    [1e12, '10000亿'],
    ['12345', '1.23万'],
  ])('shortens %s to %s', (amount, text) => {
    expect(MoneyUtil.getCalculateMoney(amount)).toBe(text);
  });

  it('never rounds up', () => {
    for (let amount = 10007; amount < 3e9; amount = Math.floor(amount * 1.37)) {
      const text = MoneyUtil.getCalculateMoney(amount);
      const [unit, step] = text.endsWith('亿') ? [1e8, 1e4] : [1e4, 100];
      expect(Math.round(Number.parseFloat(text) * unit), text).toBe(Math.floor(amount / step) * step);
    }
  });

  it.each([
    [999, '999'],
    [1000, '1,000'],
    [-1234567, '-1,234,567'],
    [1234.5, '1234.5'],
  ])('formats %s as %s', (amount, text) => {
    expect(MoneyUtil.thousandFormat(amount)).toBe(text);
  });

  it('splits numbers into digits and fills in placeholders', () => {
    expect(MoneyUtil.getSplitMoney(1203)).toEqual([3, 0, 2, 1]);
    expect(MoneyUtil.getSplitMoney(0)).toEqual([]);
    expect(MoneyUtil.getSplitMoney(-5)).toEqual([]);
    expect(MoneyUtil.formatString('icon_{0}_{11}_{0}{x}.png', ['a'])).toBe('icon_a_{11}_a{x}.png');
    expect(MoneyUtil.formatString('fish_score{0}', '0')).toBe('fish_score0');
  });
});

describe('dates and countdowns', () => {
  it('writes dates in local time with two digits', () => {
    const ms = at(2024, 0, 5, 7, 8, 9);
    expect(DateUtil.getYearMonthDayString(ms)).toBe('2024年01月05日');
    expect(DateUtil.getDateSepByDotString(ms)).toBe('2024.01.05');
    expect(DateUtil.getDateYMDHMString(ms)).toBe('2024.01.05-07:08');
    expect(DateUtil.getDateWholeString(ms)).toBe('2024.01.05 07:08:09');
    expect(DateUtil.getWholeTimeNOSString(ms)).toBe('2024-01-05 07:08');
    expect(DateUtil.getWholeTimeSString(ms)).toBe('2024-01-05 07:08:09');
  });

  it.each([
    ['getLeftTimeString', 90061000, '1天,1小时,1分钟,1秒'],
    ['getLeftTimeString', 3600000, '1小时'],
    ['getLeftTimeString', 0, ''],
    ['getLeftTimeString', -1000, '23小时,59分钟,59秒'],
    ['getHHORSSTimeString', 90061000, '1天1时'],
    ['getHHORSSTimeString', 3661999, '01:01:01'],
    ['getHHORSSTimeString', 86400000, '1天0时'],
    ['getHHMMSSBySec', 3661, '01:01:01'],
    ['getHHMMSSBySec', 59.5, '00:00:59.5'],
    ['getHHMMSSBySec', 86399, '23:59:59'],
    ['getHHMMSSBySec', 86400, '00:00:00'],
    ['getHHMMSSBySec', -1, '00:00:00'],
    ['getMMSSTimeString', 125.9, '02:05'],
    ['getMMSSTimeString', 3600, '00:00'],
    ['getFormatLeftTimeString', 125, '02:05'],
    ['getFormatLeftTimeString', 3600, '01:00:00'],
    ['getMMSSBySec', 3725, '02:05'],
    ['getMMSSBySec', 0, '00:00'],
    ['getDHSBySec', 90061, '01日01时01分01秒'],
    ['getDHSBySec', 0, '00日00时00分00秒'],
  ] as const)('%s(%s) is "%s"', (name, value, text) => {
    expect(DateUtil[name](value)).toBe(text);
  });

  it('returns zeros for an invalid countdown', () => {
    const zero = { d: '00', h: '00', m: '00', s: '00' };
    for (const value of ['100', Number.NaN, 0, -5, undefined]) expect(DateUtil.getTimeTabDHMSString(value)).toEqual(zero);
    expect(DateUtil.getTimeTabDHMSString(100 * 86400)).toEqual({ ...zero, d: '100' });
    expect(DateUtil.getTimeTabString('60')).toEqual({ ...zero, m: '01' });
  });

  it.each([
    ['never', 0, at(2024, 4, 2), true],
    ['a few minutes apart, with midnight between them', at(2024, 4, 2, 23, 59), at(2024, 4, 3, 0, 1), true],
    ['on the same day', at(2024, 4, 2, 8), at(2024, 4, 2, 20), false],
    ['24 hours apart', at(2024, 4, 2, 8), at(2024, 4, 3, 8), true],
    ['a month apart', at(2024, 4, 2, 8), at(2024, 5, 2, 8), true],
    ['the timestamp is in the future', at(2024, 4, 3, 1), at(2024, 4, 2, 23), true],
  ])('compares the days of two times: %s', (_, stamp, other, differ) => {
    expect(DateUtil.getIsDiffDay(stamp, other)).toBe(differ);
    setClock({ now: () => other });
    expect(DateUtil.getIsDiffDay(stamp)).toBe(differ);
  });

  it.each([
    [2000, 2, 29],
    [1900, 2, 28],
    [2024, 2, 29],
    [2023, 9, 30],
    [2023, 13, 31],
  ])('%s-%s has %s days', (year, month, days) => {
    expect(TimeUtil.getDaysByYearAndMonth(year, month)).toBe(days);
  });
});

describe('random numbers and decimals', () => {
  it('includes both ends of a range, and keeps all entries when it shuffles a list', () => {
    setClock({ random: () => 0 });
    expect(MathUtil.getRandomNumber(3, 7)).toBe(3);
    setClock({ random: () => 1 - Number.EPSILON });
    expect(MathUtil.getRandomNumber(3, 7)).toBe(7);
    const list = [1, 2, 3, 4, 5];
    expect(MathUtil.randomArray(list)).toBe(list);
    expect(list).toEqual([5, 1, 2, 3, 4]);
  });

  it.each([
    [15, [5, 1, 0, 3, 2, 10, 4, 7, 6, 9, 8, 11]],
    [25, [5, 1, 0, 3, 2, 10, 4, 7, 6, 9, 8, 11]],
    [20, [10, 1, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11]],
    [1, [1, 10, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11]],
  ])('reorders a list of twelve by day %s of the month', (day, order) => {
    expect(MathUtil.randomArrayByDate([...Array(12).keys()], day)).toEqual(order);
  });

  it('does not change a list that is too short', () => {
    expect(MathUtil.randomArrayByDate([1, 2, 3], 9)).toEqual([1, 2, 3]);
  });

  it.each([
    [1.25, 1, 1.3],
    [2.449, 1, 2.4],
    [0.04, 1, 0],
    [0.5, undefined, 1],
    [1.26, -2, 1],
    ['1.26', 1, '1.26'],
  ])('rounds %s to %s decimals', (value, decimals, result) => {
    expect(MathUtil.getPreciseDecimal(value, decimals)).toBe(result);
  });
});

describe('nicknames', () => {
  it.each([
    ['abcdefgh', 4, 'abcdefgh'],
    ['abcdefghij', 4, 'abcdefg...'],
    ['一二三四', 4, '一二三四'],
    ['一二三四五', 4, '一二三...'],
    ['ab一二三', 2, 'ab...'],
    ['玩家12345678', 5, '玩家12345...'],
    ['🐟🐟🐟🐟', 4, '🐟🐟🐟🐟'],
    ['🐟🐟🐟🐟🐟', 4, '🐟🐟🐟...'],
    ['❤\uFE0F❤\uFE0F❤\uFE0F❤\uFE0F', 4, '❤\uFE0F❤\uFE0F❤\uFE0F❤\uFE0F'],
    ['', 4, ''],
    [undefined, 4, ''],
  ])('shortens %s to %s units: %s', (text, unit, result) => {
    expect(NickUtil.strClamp(text, unit)).toBe(result);
  });

  it('keeps one more character if the suffix is empty', () => {
    expect(NickUtil.strClamp('一二三四五', 4, '')).toBe('一二三四');
  });
});

describe('checks of what the player types', () => {
  // two invented numbers with checksums that were calculated by hand
  const id = '110101199003070011';
  const idX = '11010119900307010X';
  const cases: [keyof typeof CharsetUtil, unknown, unknown][] = [
    ['hasSpecialChars', 'a b', true],
    ['hasSpecialChars', 'a\n', true],
    ['hasSpecialChars', '\x7F', true],
    ['hasSpecialChars', '你好，鱼！', false],
    ['hasSpecialChars', undefined, false],
    ['validateStrictUserName', 'fish12', true],
    ['validateStrictUserName', 'fish1', false],
    ['validateStrictUserName', 'f'.repeat(19), false],
    ['validateStrictUserName', '1fishes', false],
    ['validateStrictUserName', 'fish_12', false],
    ['validateStrictUserName', undefined, false],
    ['isNumberAndChars', null, false],
    ['isInChinese', '李雷', false],
    ['isInChinese', 'Li雷', false],
    ['isInChinese', 'LiLei', true],
    ['isInChinese', '', false],
    ['isVaildId', id, true],
    ['isVaildId', idX, true],
    ['isVaildId', idX.toLowerCase(), true],
    ['isVaildId', id.slice(1), false],
    ['isVaildId', `${id}1`, false],
    ['isVaildId', `a${id.slice(1)}`, false],
    ['isValidMobile', '13800138000', true],
    ['isValidMobile', '23800138000', false],
    ['showUserPhoneNum', '13800138000', '138****8000'],
    ['showUserPhoneNum', '1380013800', '1380013800'],
    ['checkEmail', 'a+b%c@sea.example', true],
    ['checkEmail', 'me@sea.museum', true],
    ['checkEmail', 'me@sea.m', false],
    ['checkEmail', 'sea.example', false],
    ['checkEmail', '', false],
    ['getUTF8ByteNum', 'a', 1],
    ['getUTF8ByteNum', 'é', 2],
    ['getUTF8ByteNum', '鱼', 3],
    ['getUTF8ByteNum', '🐟', 4],
  ];
  it.each(cases)('%s of %j is %j', (name, value, result) => {
    expect((CharsetUtil[name] as (value: unknown) => unknown)(value)).toBe(result);
  });

  it('an identity number with one changed digit is invalid', () => {
    for (let i = 0; i < 17; i++) {
      const changed = id.slice(0, i) + ((Number(id[i]) + 1) % 10) + id.slice(i + 1);
      expect(CharsetUtil.isVaildId(changed), changed).toBe(false);
    }
  });
});

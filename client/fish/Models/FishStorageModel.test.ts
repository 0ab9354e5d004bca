/*
 * Checks what the fish package keeps on the device, using a `Map` as the store so that the raw
 * texts can be inspected and changed. Calling `init` again on the same singleton acts as a
 * restart, because it reads the shared values anew. Player values are read on each access instead,
 * under a key that ends in the current user id.
 */
import { beforeEach, expect, test } from 'vitest';
import { AccountModel } from '#main/Models/AccountModel';
import { install, memoryTexts } from '#platform';
import { KKEXCHANGETELINFO } from '../Core/AppDef.ts';
import { FishStorageModel as stored } from './FishStorageModel.ts';

let texts: Map<string, string>;
const restart = () => stored.init();

beforeEach(() => {
  texts = new Map();
  // Must come before `restart`, because `init` reads and fills the store.
  install({ store: memoryTexts(texts) });
  AccountModel.myId = 7;
  restart();
});

test('two values are different in the first run', () => {
  const read = () => [stored.prizePoolType, stored.isGuestEnabled(), stored.telePhoneNumTab, stored.showReSeekDlg];
  expect(read()).toEqual([1, true, [], true]);
  expect([texts.get('TELE_PHONE_NUM'), texts.get('KEY_ALI_NAME'), texts.get('PROP_LIST_VERSION')]).toEqual([
    '',
    '""',
    '"20200330"',
  ]);
  // The first run returned the defaults but stored other texts for two rows, so only now do 2 and
  // false appear.
  restart();
  expect(read()).toEqual([2, false, [], true]);
});

test.each([
  ['0', 0],
  ['1700000000000', 1700000000000],
  ['', 0],
  ['{"broken', 0],
  ['undefined', 0],
])('the stored text %j is read as %i', (text, value) => {
  texts.set('POINT_LOTTEY_TIME', text);
  texts.set('goGameTime7', text);
  restart();
  expect(stored.pointLotteryTipTime).toBe(value);
  // Damaged text gives the default, which is 0 for the shared row but null for the player's value.
  expect(stored.goToGameTime ?? 0).toBe(value);
});

test('values are kept after a restart', () => {
  stored.telePhoneNumTab = [Object.assign(new KKEXCHANGETELINFO(), { telePhoneNum: '123' })];
  stored.personalizeRecommend = false;
  stored.setBattertSpeedTipSelect(5, true);
  stored.addRPTipTimes();
  stored.setHaveRankActiveAdvice(9, 2);
  // The same activity again: 3 joins the existing `indexList` instead of creating a second entry.
  stored.setHaveRankActiveAdvice(9, 3);
  stored.bGetAwardRedPacket = true;
  expect(stored.bGetAwardRedPacket).toBe(true);
  restart();
  expect(stored.telePhoneNumTab[0].telePhoneNum).toBe('123');
  expect([stored.personalizeRecommend, stored.redPacketTipTimes]).toEqual([false, 1]);
  expect([stored.getBattertSpeedTipSelect(5), stored.getBattertSpeedTipSelect(6)]).toEqual([true, undefined]);
  expect([2, 3, 4].map(index => stored.getHaveRankActiveAdvice(9, index))).toEqual([true, true, false]);
  expect(stored.getHaveRankActiveAdvice(8, 2)).toBe(false);
  // This row is `passing`, so true was held in memory only.
  expect(stored.bGetAwardRedPacket).toBe(false);
});

test('each player has separate values', () => {
  // 0 has to come back as 0 and not as the null that means nothing is stored.
  stored.autoFireLeftTime = 0;
  stored.lightTreaMapIndex = [3];
  AccountModel.myId = 8;
  expect([stored.autoFireLeftTime, stored.lightTreaMapIndex]).toEqual([null, []]);
  AccountModel.myId = 7;
  expect([stored.autoFireLeftTime, stored.lightTreaMapIndex]).toEqual([0, [3]]);
});

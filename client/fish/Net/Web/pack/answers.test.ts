import { beforeEach, expect, test } from 'vitest';
import { bootMain } from '#main/testing';
import { HallModel } from '../../../Models/HallModel.ts';
import { ParseWebMsgPack } from './answers.ts';

beforeEach(() => {
  bootMain();
  HallModel.reset();
});

test('a recycled amount is subtracted once, even if the list was reloaded before the response', () => {
  ParseWebMsgPack.getRecyclePropList({ code: 0, barters: [], props: [{ key: 'pwb', num: 6, recv: 1 }] });
  ParseWebMsgPack.recycleAward({ code: 0, award: {}, final: { pwb: { final: 6 } } }, { key: 'pwb', num: 4 });
  expect(HallModel.recycleList.props).toEqual([{ key: 'pwb', num: 6, recv: 1 }]);
});

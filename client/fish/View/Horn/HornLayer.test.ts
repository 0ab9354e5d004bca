/*
 * Checks when and how the news strip shows its messages, on a clock that moves only by advance.
 * Each test starts with a strip built by hand and an empty model. Messages are queued with say,
 * and shown reads the visible texts without their markup.
 */
import { beforeEach, expect, test } from 'vitest';
import { Node, RichText, scene } from '#engine';
import { advance, texts } from '#engine/testing';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { bootMain } from '#main/testing';
import { ENUM_HORN_TYPE } from '../../Core/AppDef.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { HornItem } from './HornItem.ts';
import { HornLayer } from './HornLayer.ts';

const { SYSTEM_NOTICE, PP_AWARD, STOP_SERVER, CATCH_FISH } = ENUM_HORN_TYPE;

let strip: HornLayer;
beforeEach(() => {
  bootMain();
  // The queue is in a shared model, so messages left by one test would otherwise appear in the
  // next.
  HallModel.reset();
  strip = new HornLayer();
  strip.item = () => {
    const line = new Node();
    const item = line.addComponent(new HornItem());
    item.richTxt = line.addComponent(new RichText());
    return line;
  };
  strip.pBg = new Node();
  const node = new Node();
  node.addComponent(strip);
  node.add(strip.pBg);
  const root = new Node();
  root.add(node);
  scene.show(root);
});

/**
 * The event carries only the type, so the message must be in the model before the event is sent.
 */
const say = (type: ENUM_HORN_TYPE, content: object) => {
  HallModel.addHorn(type, { type, interval: 1, content });
  dispatchEvent('NTF_UPDATE_HORN', type);
};
const shown = () => texts().map(text => text.replace(/<[^>]*>/g, ''));

test('the bar is visible while there are messages, and the next message starts before the previous one has left', () => {
  advance(100);
  expect(strip.node.active).toBe(false);
  say(SYSTEM_NOTICE, { news: '一' });
  say(SYSTEM_NOTICE, { news: '二' });
  // Counted from the two messages, the strip shows the first at 600, both at 3800, only the second
  // at 6800 and none at 10800.
  advance(600);
  expect(shown()).toEqual(['一']);
  advance(3200);
  expect(shown()).toEqual(['一', '二']);
  advance(3000);
  expect(shown()).toEqual(['二']);
  advance(4000);
  expect([shown(), strip.node.active]).toEqual([[], false]);
});

test('a win in the prize pool is shown after 2 s, even if another one follows', () => {
  advance(100);
  const win = { t: 0, u: { nick: '甲', battery: 1, bnick: '火炮' }, f: { rname: '深海' }, p: { chip: 50_000 } };
  say(PP_AWARD, win);
  advance(1500);
  say(PP_AWARD, win);
  expect(strip.node.active).toBe(false);
  // Now 2500 ms have passed since the first win and 1000 since the second. A delay that began
  // again with each win would still hide the bar.
  advance(1000);
  // Any date and time is accepted, so the result doesn't depend on the time zone. The digits of
  // the amount are grouped with a thin space.
  expect(shown()[0]).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d 恭喜 甲 在 深海 中使用 火炮 捕获黄金鱼瓜分奖池 50\u2009000$/);
});

test('empty messages are skipped, server shutdowns come first, and player names can’t contain markup', () => {
  advance(100);
  // These are queued without an event, so the strip first hears of them with the catch below.
  for (const content of ['', {}]) HallModel.addHorn(STOP_SERVER, { type: STOP_SERVER, interval: 1, content });
  const u = { nick: '<size=99>乙', multi: 50 };
  say(CATCH_FISH, { t: 1, u, f: { rid: 3, score: 120, name: '鲨鱼' }, g: { chip: 900 } });
  advance(600);
  expect(texts()[0]).toContain('恭喜 </color><color=#f48707>&lt;size=99>乙 </color>');
  // The name is matched loosely here, because its escaped tag isn't removed by shown.
  expect(shown()[0]).toMatch(/^[-\d]{10} [:\d]{8} 恭喜 .+ 在 未知房间 中使用 50倍 未知炮台 捕获 120分鲨鱼 获得 900 鱼币$/);
});

test('messages from the server can contain colours', () => {
  advance(100);
  say(SYSTEM_NOTICE, { news: '<color=#ff0000>维护</color>通知' });
  advance(600);
  // Only real tags are removed by shown. If the colour had been escaped, its tag would remain in
  // the text and the comparison would fail.
  expect(shown()).toEqual(['维护通知']);
});

/*
 * Checks how the base controller sorts responses by their code, and how it registers for events
 * and logs them. Events go through the real event wrapper, so the second test covers the whole
 * path from dispatch to execute. The log lines come from the booted app and start afresh for each
 * test.
 */
import { beforeEach, expect, test } from 'vitest';
import { BaseEvent } from '../Core/BaseEvent.ts';
import type { EventName } from '../Event/EventTable.ts';
import { dispatchEvent, removeAllListeners } from '../Event/EventWrapper.ts';
import { bootMain, hear } from '../testing.ts';
import { Controller } from './Controller.ts';

let lines: string[];
beforeEach(() => {
  ({ lines } = bootMain());
});

// Only the number 0 is a success. The text '0' and a missing code are neither 0 nor negative
// numbers, so they end in a prompt with the reason.
test.each([
  [{ code: 0, reason: 'fine' }, false, []],
  [{ code: -101, reason: 'gone' }, true, [['EVT_COMMON_ERROR', { code: -101, reason: 'gone', resPath: '' }]]],
  [{ code: 5, reason: 'no' }, true, [['NTF_SHOW_PROMPT', { text: 'no' }]]],
  [{ reason: 'what' }, true, [['NTF_SHOW_PROMPT', { text: 'what' }]]],
  [{ code: '0', reason: 'text' }, true, [['NTF_SHOW_PROMPT', { text: 'text' }]]],
])('the code of the response %j decides whether an error is shown', (answer, isError, expected) => {
  const heard = hear('EVT_COMMON_ERROR', 'NTF_SHOW_PROMPT');
  expect(new Controller().isError(answer)).toBe(isError);
  expect(heard).toEqual(expected);
});

test('a controller gets each event once, and private data is not logged', () => {
  const got: unknown[] = [];
  class Post extends Controller {
    override getEventList(): EventName[] {
      // One event is listed twice and register is called twice below. Since register doesn't look
      // for duplicates itself, this relies on addListener to keep one listener for each event and
      // target.
      return [BaseEvent.EVT_REGISTER_VERIFYCODR, BaseEvent.WEB_MI_ORDER, BaseEvent.NTF_UPDATE_PROGRESS, BaseEvent.WEB_MI_ORDER];
    }
    override execute(name: EventName, data: unknown): void {
      super.execute(name, data);
      got.push([name, data]);
    }
  }
  const post = new Post();
  post.register();
  post.register();
  dispatchEvent(BaseEvent.EVT_REGISTER_VERIFYCODR, '13800001111');
  dispatchEvent(BaseEvent.WEB_MI_ORDER, { productId: 'dou6' });
  dispatchEvent(BaseEvent.NTF_UPDATE_PROGRESS, 40);
  removeAllListeners(post);
  expect(got).toEqual([
    [BaseEvent.EVT_REGISTER_VERIFYCODR, '13800001111'],
    [BaseEvent.WEB_MI_ORDER, { productId: 'dou6' }],
    [BaseEvent.NTF_UPDATE_PROGRESS, 40],
  ]);
  expect(lines.join('\n')).toContain('NTF_UPDATE_PROGRESS, data=40');
  expect(lines.join('\n')).toContain('EVT_REGISTER_VERIFYCODR');
  // A phone number is plain text, which would be logged in full if the event's name didn't match
  // PRIVATE.
  expect(lines.join('\n')).not.toMatch(/13800001111|dou6/);
});

import { afterEach, expect, test } from 'vitest';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { addListener, dispatchEvent, removeAllListeners, removeListener } from './EventWrapper.ts';

const { NTF_UPDATE_PROGRESS: NAME, NTF_UPDATE_FINISH: OTHER } = BaseEvent;

const targets = new Map<string, object>();
const target = (id: string) => targets.get(id) ?? targets.set(id, { id }).get(id)!;
let calls: string[] = [];

/** Target `id` notes each call, then does `then`. */
const listen = (id: string, then = () => {}) =>
  addListener(
    NAME,
    event => {
      calls.push(`${id}${event.getUserData()}`);
      then();
    },
    target(id),
  );

afterEach(() => {
  for (const each of targets.values()) removeAllListeners(each);
  calls = [];
});

test('a target keeps its first callback, listeners are called in order of registration', () => {
  listen('a', () => calls.push('first'));
  listen('b');
  listen('a', () => calls.push('second'));
  listen('c');
  removeListener(NAME, target('b'));
  listen('b');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(['a1', 'first', 'c1', 'b1']);
});

test('a target can come back after all its listeners were removed', () => {
  listen('a');
  addListener(OTHER, event => calls.push(`other ${event.getUserData()}`), target('a'));
  listen('b');
  removeAllListeners(target('a'));
  dispatchEvent(OTHER);
  listen('a');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(['b1', 'a1']);
});

test('data left out arrives as null', () => {
  addListener(OTHER, event => calls.push(`${event.name} ${event.getUserData()}`), target('a'));
  dispatchEvent(OTHER);
  expect(calls).toEqual(['NTF_UPDATE_FINISH null']);
});

test.each([
  ['adds d', () => listen('d'), ['a1', 'b1', 'c1', 'd1']],
  ['removes itself', () => removeListener(NAME, target('b')), ['a1', 'b1', 'c1']],
  ['removes one that was called', () => removeAllListeners(target('a')), ['a1', 'b1', 'c1']],
  ['removes one to come', () => removeListener(NAME, target('c')), ['a1', 'b1']],
])('a listener that %s during a delivery', (_, act, expected) => {
  listen('a');
  listen('b', act);
  listen('c');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(expected);
});

test('an event raised by a listener is delivered in full before the outer one goes on', () => {
  let inner = false;
  listen('a', () => {
    if (inner) return;
    inner = true;
    dispatchEvent(NAME, 2);
  });
  listen('b');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(['a1', 'a2', 'b2', 'b1']);
});

test('a failing listener ends its delivery only', () => {
  let fails = true;
  listen('a', () => {
    if (fails) throw new Error('broken');
  });
  listen('b');
  expect(() => dispatchEvent(NAME, 1)).toThrow('broken');
  fails = false;
  dispatchEvent(NAME, 2);
  expect(calls).toEqual(['a1', 'a2', 'b2']);
});

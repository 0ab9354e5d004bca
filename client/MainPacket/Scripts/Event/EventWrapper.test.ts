/*
 * Tests how events reach their listeners: order, removal, nested events and exceptions. Listeners
 * append short strings to a shared array, and each test compares that array with the expected
 * sequence. The targets outlive a single test, so the cleanup after each one has to remove their
 * listeners.
 */
import { afterEach, expect, test } from 'vitest';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { addListener, dispatchEvent, removeAllListeners, removeListener } from './EventWrapper.ts';

const { NTF_UPDATE_PROGRESS: NAME, NTF_UPDATE_FINISH: OTHER } = BaseEvent;

const targets = new Map<string, object>();
/**
 * Returns the same object for the same id, so a test can remove a listener by naming its target
 * again.
 */
const target = (id: string) => targets.get(id) ?? targets.set(id, { id }).get(id)!;
let calls: string[] = [];

/** Adds a listener that records its calls, then calls `then`. */
const listen = (id: string, then = () => {}) =>
  addListener(
    NAME,
    event => {
      // Records before `then` runs, so entries from nested events come after this one. Target 'a'
      // with data 1 gives 'a1'.
      calls.push(`${id}${event.getUserData()}`);
      then();
    },
    target(id),
  );

afterEach(() => {
  for (const each of targets.values()) removeAllListeners(each);
  calls = [];
});

test('each target has one callback, and they are called in order of registration', () => {
  listen('a', () => calls.push('first'));
  listen('b');
  // Has no effect: 'a' keeps its first callback, so 'second' is missing from the result.
  listen('a', () => calls.push('second'));
  listen('c');
  removeListener(NAME, target('b'));
  // After its removal, 'b' joins at the end, behind 'c'.
  listen('b');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(['a1', 'first', 'c1', 'b1']);
});

test('a target can listen again after all its listeners were removed', () => {
  listen('a');
  addListener(OTHER, event => calls.push(`other ${event.getUserData()}`), target('a'));
  listen('b');
  removeAllListeners(target('a'));
  dispatchEvent(OTHER);
  listen('a');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(['b1', 'a1']);
});

test('omitted data is passed as null', () => {
  addListener(OTHER, event => calls.push(`${event.name} ${event.getUserData()}`), target('a'));
  dispatchEvent(OTHER);
  expect(calls).toEqual(['NTF_UPDATE_FINISH null']);
});

// The listeners run in the order a, b, c, and `act` runs inside b. A listener added then still
// gets the current event, and removing an earlier one doesn't make c miss its turn.
test.each([
  ['adds another', () => listen('d'), ['a1', 'b1', 'c1', 'd1']],
  ['removes itself', () => removeListener(NAME, target('b')), ['a1', 'b1', 'c1']],
  ['removes an earlier one', () => removeAllListeners(target('a')), ['a1', 'b1', 'c1']],
  ['removes a later one', () => removeListener(NAME, target('c')), ['a1', 'b1']],
])('the right listeners are called if one of them %s during an event', (_, act, expected) => {
  listen('a');
  listen('b', act);
  listen('c');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(expected);
});

test('an event that a listener raises reaches all listeners before the first event continues', () => {
  let inner = false;
  listen('a', () => {
    // Stops the recursion, because the nested event calls this listener again.
    if (inner) return;
    inner = true;
    dispatchEvent(NAME, 2);
  });
  listen('b');
  dispatchEvent(NAME, 1);
  expect(calls).toEqual(['a1', 'a2', 'b2', 'b1']);
});

test('an exception in a listener stops the current event, but not later ones', () => {
  let fails = true;
  listen('a', () => {
    if (fails) throw new Error('broken');
  });
  listen('b');
  // 'b' never gets data 1, as the exception from 'a' reaches the caller first.
  expect(() => dispatchEvent(NAME, 1)).toThrow('broken');
  fails = false;
  dispatchEvent(NAME, 2);
  expect(calls).toEqual(['a1', 'a2', 'b2']);
});

/*
 * Guards the event tables against shared names, since spreading them into one object keeps only
 * the last row.
 */
import { expect, test } from 'vitest';
import { BaseEvent } from '#main/Core/BaseEvent';
import { notices } from './Event/notices.ts';
import { requests } from './Event/requests.ts';
import { views } from './Event/views.ts';

test('each event name is used in only one table, so that events are not mixed up', () => {
  const names = [BaseEvent, requests, notices, views].flatMap(Object.keys);
  // For a, b, a the filter keeps the second a, so a failure lists the repeated names.
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
});

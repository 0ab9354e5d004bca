import type { Feature } from './feature.ts';
import { NOT_OPEN, type Requests, refuse, request } from './net/requests.ts';

/** Asked silently on the way into the hall: empty, but in form. */
const EMPTY: Record<string, object> = {};

/** Functions that have not opened yet, by the common beginning of their paths. */
const CLOSED: Record<string, string> = {
  'POST /smallgame/': 'pprecord',
};

/** A code that no answer handler gives a meaning of its own, so that the reason is what the player reads. */
const notOpen = () => refuse(99, NOT_OPEN);

const requests: Requests = {
  ...Object.fromEntries(Object.entries(EMPTY).map(([path, answer]) => [path, request({}, () => ({ ...answer }))])),
  ...Object.fromEntries(
    Object.entries(CLOSED).flatMap(([start, ends]) => ends.split(' ').map(end => [start + end, request({}, notOpen)])),
  ),
};

export const closed: Feature = { name: 'Not open yet', requests };

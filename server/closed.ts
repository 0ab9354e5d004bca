import type { Feature } from './feature.ts';
import { NOT_OPEN, type Requests, refuse, request } from './net/requests.ts';

/** Asked silently on the way into the hall: empty, but in form. */
const EMPTY: Record<string, object> = {
  'GET /smallgame/activity/list': { activitys: [], notices: [] },
  'GET /smallgame/activity/beginerlist': { activitys: [] },
  'GET /smallgame/popup/showlist': { data: [] },
  'POST /smallgame/addressget': { address: { name: '', mobile: '', address: '', other: '' } },
  'POST /smallgame/exchangerecord/v1': { records: [] },
  'GET /smallgame/records/gold': { lists: [] },
  'POST /smallgame/activity/read': {},
};

/** Functions that have not opened yet, by the common beginning of their paths. */
const CLOSED: Record<string, string> = {
  'GET /smallgame/': 'phoneinfo ' + 'rank/pirate ' + '',
  'GET /smallgame/activity/':
    'annual-nafu/info annual-nafu/pool annual-nafu/record annual-score/info annual-score/record annual-wish/info annual-wish/list ' +
    'beginner/info collection/info feedbackinfo feedbackrecord fundinfo info luckynumber/info mystery/info rankawards rankinfo ' +
    'rankpool taskinfo welcome/info',
  'POST /smallgame/activity/':
    'annual-nafu/reward annual-score/battle annual-wish/reward annual-wish/wish beginner/rewardtask buyfund collection/exchange ' +
    'luckynumber/draw mystery/buy rewardfeedback rewardfund rewardtask welcome/reward',
  'POST /smallgame/':
    '7day/100yuan/cash/v1 7day/100yuan/online addressset ' + '' + 'exchangerecommend gold/claim ' + 'pprecord ' + '',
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

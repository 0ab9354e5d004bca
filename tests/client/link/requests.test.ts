/*
 * Sends the web requests of the game and of the main package to a server in memory and examines
 * the codes it answers. The setup routes the client's HTTP calls to that server, records each
 * decoded answer and signs in an account for the requests to use. Two tests call all senders with
 * one universal argument, and the third follows a typed text to the server and through the log.
 */
import { beforeEach, expect, test } from 'vitest';
import { now } from '#engine';
import { advance } from '#engine/testing';
import { FishController } from '#fish/Controllers/FishController';
import { requests } from '#fish/Net/Web/requests/index';
import { WebManager } from '#fish/Net/Web/WebManager';
import { feedback } from '#server/hall/hall';
import '#fish/index';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseWebManager } from '#main/Net/Web/BaseWebManager';
import { bootMain } from '#main/testing';
import { parseJson, rot47 } from '#platform/codecs';
import { enter } from '#server/caller';
import type { Game } from '#server/game';
import { testGame } from '#server/testing';

/** Tests all web requests with the real server in the same process. */

let game: Game;
/**
 * Keeps the method and path next to the answer, so that a failed check names the request.
 */
let answers: { asked: string; answer: any }[];
let lines: string[];

new FishController().register();

beforeEach(() => {
  answers = [];
  // The handler reads `game` when a request arrives. It may therefore be set up before the new
  // server exists, but no request may be sent until then.
  ({ lines } = bootMain(({ method, url, body }) => {
    const { pathname, search } = new URL(url);
    const reply = game.http(pathname, method, search.slice(1), body ?? '');
    answers.push({ asked: `${method} ${pathname}`, answer: parseJson(rot47(reply.text)) });
    return reply;
  }));
  game = testGame({ now }).game;
  const { who } = enter(game);
  AccountModel.myId = who.userid;
  AccountModel.session = who.session;
  WebManager.clear();
});

/** An argument that works for every request, as a number, a text and an object. */
const anything: any = Object.assign(new Number(1), {
  activeId: 1,
  id: 1,
  taskId: 1,
  taskid: 1,
  type: 1,
  index: 1,
  page: 1,
  category: 1,
  multiple: 1,
  wishid: 1,
  count: 1,
  nafu: { issue: 1 },
  activityid: 1,
  amount: 1,
  propId: 1,
  giftid: 1,
  productid: 1,
  product_id: 1,
  productId: 1,
  nPage: 1,
  name: 'a',
  mobile: '1',
  address: 'a',
  citySelect: 'a',
  content: 'a',
  stage: 1,
  gid: 1,
  num: 1,
  pid: 1,
  rod: 'frb',
  wid: 1,
  key: 'a',
  value: 1,
  uniqueid: 1,
  receipt: 'a',
  openId: 'a',
  refreshToken: 'a',
  telNum: '1',
  emailNum: 'a',
  verifyCode: '1',
  viewType: 1,
});

test('the server knows every request of the game and gets all parameters', () => {
  for (const send of Object.values<any>(WebManager.getInstance())) send(anything, anything, anything);
  // Each sender must cause exactly one answer, and without any time passing, because the count is
  // compared right after the loop.
  expect(answers).toHaveLength(Object.keys(requests).length);
  // Other codes are accepted, since the server may understand a request and still refuse it.
  const misunderstood = answers.filter(({ answer }) => [400, 401, 404, 500].includes(answer.code));
  expect(misunderstood).toEqual([]);
});

test('the server knows every request of the main package', () => {
  const senders = BaseWebManager.getInstance();
  for (const send of Object.values<any>(senders)) send(anything, anything, anything);
  expect(answers).toHaveLength(Object.keys(senders).length);
  // Here, 400 and 401 are allowed as well: the made-up login data may be refused, but the path has
  // to exist.
  expect(answers.filter(({ answer }) => [404, 500].includes(answer.code))).toEqual([]);
});

test('a typed text is sent unchanged and never logged', () => {
  // The characters %, &, =, # and + have a meaning in URLs and forms. Unencoded, the & would end
  // the text and the + could turn into a space.
  dispatchEvent('WEB_FEEDBACK', { content: '50% & more=#1+1?', contact: '13800001111' });
  advance(100);
  expect(feedback(game.world).notes.at(-1)).toMatchObject({ content: '50% & more=#1+1?', contact: '13800001111' });
  // The word "more" is part of the text and looks the same when encoded, so the pattern finds both
  // forms.
  expect(lines.join()).not.toMatch(/13800001111|more/);
});

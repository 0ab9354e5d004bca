import { now } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '#main/Net/Web/Account/refusal';
import type { Request } from '#main/Net/Web/request';
import { createSender, type Sender } from '#main/Net/Web/sender';
import { isUnanswered } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { answerTo, askedAt, onSettled, whenFailed } from '../asked.ts';
import { type AnswerName, answers } from './answers.ts';
import { requests } from './requests/index.ts';

export type WebSender = Sender<typeof requests>;

/** A group of requests, including those that were sent by the handlers of their responses. */
interface Round {
  open: number;
  ended(): void;
}
let round: Round | null = null;

function within(mine: Round | null, asked: number, step: () => void): void {
  const outer = round;
  round = mine;
  try {
    answerTo(asked, step);
  } finally {
    round = outer;
    if (mine && --mine.open === 0) mine.ended();
  }
}

/** Adds the request to the current group, and returns the function that handles its response. */
function listen({ answer: name, acts }: Request, sent: unknown): (answer: Heard) => void {
  const mine = round;
  if (mine) mine.open++;
  const asked = askedAt();
  const sentAt = now();
  const failed = whenFailed();
  return answer =>
    within(mine, asked, () => {
      // after a login on another device the server refuses all requests, and the player already knows why
      if (AccountModel.repeatLoginStauts) return;
      // tell the player here that a payment or claim got no response, so that its handler only has to enable the buttons
      const isTold = acts && isUnanswered(answer);
      if (isTold) prompt(answer.reason);
      if (answer.code) failed();
      answers()[name as AnswerName]((isTold ? { code: answer.code } : answer) as never, sent as never);
      if (acts && !answer.code) onSettled(sentAt);
    });
}

/** Sends the requests of the fish package to the web server. */
export const WebManager = {
  singleInstance: null as WebSender | null,

  getInstance(): WebSender {
    WebManager.singleInstance ??= createSender(requests, listen, () => round !== null);
    return WebManager.singleInstance;
  },
  /** Calls `ended` when there is a response to all requests that `ask` has sent. */
  together(ask: () => void, ended: () => void): void {
    within({ open: 1, ended }, askedAt(), ask);
  },
  /** Whether the current response belongs to a request from `together`, and not to a tap of the player. */
  get isTogether(): boolean {
    return round !== null;
  },
  /** Makes the next request read the server's address again. */
  clear(): void {
    WebManager.singleInstance = null;
  },
};

import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '#main/Net/Web/Account/refusal';
import type { Request } from '#main/Net/Web/request';
import { createSender, type Sender } from '#main/Net/Web/sender';
import { isUnanswered } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { type AnswerName, answers } from './answers.ts';
import { requests } from './requests/index.ts';

export type WebSender = Sender<typeof requests>;

/** Requests that were asked together, with all that their answers asked for in turn. */
interface Round {
  open: number;
  ended(): void;
}
let round: Round | null = null;

function within(mine: Round | null, step: () => void): void {
  const outer = round;
  round = mine;
  try {
    step();
  } finally {
    round = outer;
    if (mine && --mine.open === 0) mine.ended();
  }
}

/** Counts the request into its round, and takes its answer. */
function listen({ answer: name, acts }: Request, sent: unknown): (answer: Heard) => void {
  const mine = round;
  if (mine) mine.open++;
  return answer =>
    within(mine, () => {
      // another login threw the player out: the server refuses all that was asked, and they know why
      if (AccountModel.repeatLoginStauts) return;
      // the player hears here that a payment or claim got no answer: its handler only frees the controls
      const isTold = acts && isUnanswered(answer);
      if (isTold) prompt(answer.reason);
      answers()[name as AnswerName]((isTold ? { code: answer.code } : answer) as never, sent as never);
    });
}

/** The way to the game web server. */
export const WebManager = {
  singleInstance: null as WebSender | null,

  getInstance(): WebSender {
    WebManager.singleInstance ??= createSender(requests, listen);
    return WebManager.singleInstance;
  },
  /** Calls `ended` when all that `ask` sends has been answered. */
  together(ask: () => void, ended: () => void): void {
    within({ open: 1, ended }, ask);
  },
  /** Whether the answer that is being taken was asked for by `together`, and not by a tap. */
  get isTogether(): boolean {
    return round !== null;
  },
  /** The next request asks anew where the server is. */
  clear(): void {
    WebManager.singleInstance = null;
  },
};

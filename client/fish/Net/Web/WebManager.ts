import { AppVersion } from '#main/Core/AppVersion';
import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '#main/Net/Web/Account/refusal';
import { isUnanswered, sendIfSound } from '#main/Net/Web/unanswered';
import { WebCommand } from '#main/Net/Web/WebCommand';
import { WebProxy } from '#main/Net/Web/WebProxy';
import { WebVariables } from '#main/Net/Web/WebVariables';
import type { Heard } from '#main/Net/wire';
import { type AnswerName, answers } from './answers.ts';
import { requests } from './requests/index.ts';
import type { Request } from './requests/row.ts';

type Requests = typeof requests;

/** Every request as a method that sends it and returns at once. */
export type WebSender = { [M in keyof Requests]: Requests[M] extends Request<infer A> ? (...args: A) => void : never };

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

function send(proxy: WebProxy, request: Request, args: unknown[]): void {
  const loading = typeof request.loading === 'function' ? request.loading(...args) : request.loading;
  const sent = request.sent(...args);
  const keys = Object.entries(request.keys(...args)).filter(([, value]) => value != null);
  const query = WebVariables.create();
  if (request.inAddress) for (const [name, value] of keys) query.input(name, value!);
  const path = request.inAddress ? `${request.path}?${query.toURLEncodedString()}` : request.path;
  const mine = round;
  if (mine) mine.open++;
  const answered = (answer: Heard): void => within(mine, () => take(request, answer, sent));
  const command = new WebCommand(path, answered);
  if (!request.inAddress) for (const [name, value] of keys) command.getVariables().input(name, value!);
  const go = (): void => (request.verb === 'GET' ? proxy.get(command, loading) : proxy.post(command, loading));
  if (request.acts) sendIfSound(go, answered);
  else go();
}

function take({ answer: name, acts }: Request, answer: Heard, sent: unknown): void {
  // another login threw the player out: the server refuses all that was asked, and they know why
  if (AccountModel.repeatLoginStauts) return;
  // said here for all who pay or claim: their handlers only have to let go of what waits
  const isTold = acts && isUnanswered(answer);
  if (isTold) prompt(answer.reason);
  answers()[name as AnswerName]((isTold ? { code: answer.code } : answer) as never, sent as never);
}

function createSender(): WebSender {
  const proxy = new WebProxy();
  proxy.init(AppVersion.getEncryptServerHost(), AppVersion.COOKIE_NAME_REGEX);
  const methods = Object.entries<Request>(requests).map(([name, request]) => [
    name,
    (...args: unknown[]) => send(proxy, request, args),
  ]);
  return Object.fromEntries(methods);
}

/** The way to the game web server. */
export const WebManager = {
  singleInstance: null as WebSender | null,

  getInstance(): WebSender {
    WebManager.singleInstance ??= createSender();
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

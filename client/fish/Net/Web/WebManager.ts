import { AppVersion } from '#main/Core/AppVersion';
import { AccountModel } from '#main/Models/AccountModel';
import { WebCommand } from '#main/Net/Web/WebCommand';
import { NO_ANSWER, WebProxy } from '#main/Net/Web/WebProxy';
import { WebVariables } from '#main/Net/Web/WebVariables';
import type { Heard } from '#main/Net/wire';
import { type AnswerName, answers } from './answers.ts';
import { requests } from './requests/index.ts';
import type { Request } from './requests/row.ts';

type Requests = typeof requests;

/** Every request as a method that sends it and returns at once. */
export type WebSender = { [M in keyof Requests]: Requests[M] extends Request<infer A> ? (...args: A) => void : never };

/** The answer that leads out of a room: without it the player would stay there for ever. */
const WAY_OUT = 'onGetUserInfo';

function send(proxy: WebProxy, request: Request, args: unknown[]): void {
  const loading = typeof request.loading === 'function' ? request.loading(...args) : request.loading;
  const sent = request.sent(...args);
  const keys = Object.entries(request.keys(...args)).filter(([, value]) => value != null);
  const query = WebVariables.create();
  if (request.inAddress) for (const [name, value] of keys) query.input(name, value!);
  const path = request.inAddress ? `${request.path}?${query.toURLEncodedString()}` : request.path;
  const answered = (answer: Heard): void => take(request.answer as AnswerName, answer, sent);
  const command = new WebCommand(path, answered, request.answer === WAY_OUT ? () => answered(NO_ANSWER) : undefined);
  if (!request.inAddress) for (const [name, value] of keys) command.getVariables().input(name, value!);
  if (request.verb === 'GET') proxy.get(command, loading);
  else proxy.post(command, loading);
}

function take(name: AnswerName, answer: Heard, sent: unknown): void {
  // another login threw the player out: the server refuses all that was asked, and they know why
  if (!AccountModel.repeatLoginStauts) answers()[name](answer as never, sent as never);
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
  /** The next request asks anew where the server is. */
  clear(): void {
    WebManager.singleInstance = null;
  },
};

import { awaitResult } from '#engine';
import { AppVersion } from '../../Core/AppVersion.ts';
import { ENUM_LOADING_TYPE, ENUM_SELF_LOCATION } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import type { Heard } from '../wire.ts';
import type { Request } from './request.ts';
import { sendUnlessFailed } from './unanswered.ts';
import { WebCommand } from './WebCommand.ts';
import { WebProxy } from './WebProxy.ts';
import { WebVariables } from './WebVariables.ts';

/** A method for each request, which sends it and returns at once. */
export type Sender<R> = { [M in keyof R]: R[M] extends Request<infer A> ? (...args: A) => void : never };

/** Called for each request before it is sent. Returns the function that handles the response. */
type Listen = (request: Request, sent: unknown, name: string) => (answer: Heard) => void;

/** Response code if the session has ended. This can happen while the game server is still connected. */
export const SESSION_ENDED = 401;
const { hall, game } = ENUM_SELF_LOCATION;

/** Offers a new login, unless the player is at a login screen or already knows about a login on another device. */
function offerLogin(): void {
  if (!AccountModel.repeatLoginStauts && [hall, game].includes(BaseModel.myLocation))
    dispatchEvent(BaseEvent.VIEW_SHOW_LOGIN_TIP);
}

/**
 * Creates the methods that send the requests. The server's address is read now, and again before each login. While `isUnasked`
 * returns true, the requests don't come from the player, so they show no waiting layer.
 */
export function createSender<R extends Record<string, Request>>(requests: R, listen: Listen, isUnasked = () => false): Sender<R> {
  const proxy = new WebProxy();
  const readAddress = (): void => proxy.init(AppVersion.getEncryptServerHost(), AppVersion.COOKIE_NAME_REGEX);
  readAddress();

  const methods = Object.entries(requests).map(([name, request]) => {
    const { verb, path, inAddress, acts } = request;
    /** Parameters of the payments and claims that have no response yet. */
    const unanswered = new Set<string>();
    const send = (...args: unknown[]): void => {
      const usual = typeof request.loading === 'function' ? request.loading(...args) : request.loading;
      const loading = isUnasked() ? ENUM_LOADING_TYPE.loading_none : usual;
      const sent = request.sent(...args);
      const variables = WebVariables.create();
      for (const [key, value] of Object.entries(request.keys(...args))) if (value != null) variables.input(key, value);
      const parameters = variables.toURLEncodedString();
      if (acts) {
        // a second tap must not pay twice
        if (unanswered.has(parameters)) return;
        unanswered.add(parameters);
      }
      const resulted = acts && loading === ENUM_LOADING_TYPE.loading_none ? awaitResult() : () => {};
      const take = listen(request, sent, name);
      const { session } = AccountModel;
      const answered = (answer: Heard): void => {
        unanswered.delete(parameters);
        resulted();
        take(answer);
        // a response to the previous session says nothing about the new one
        if (answer.code === SESSION_ENDED && session === AccountModel.session) offerLogin();
      };
      if (/\/login\b/.test(path)) readAddress();
      const command = inAddress ? new WebCommand(`${path}?${parameters}`, answered) : new WebCommand(path, answered, variables);
      const go = (): void => (verb === 'GET' ? proxy.get(command, loading) : proxy.post(command, loading));
      if (acts) sendUnlessFailed(go, answered);
      else go();
    };
    return [name, send];
  });
  return Object.fromEntries(methods);
}

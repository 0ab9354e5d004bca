import { log, withoutQuery } from '#platform';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { JsonUtil } from '../../Util/JsonUtil.ts';
import type { Heard } from '../wire.ts';
import { UNANSWERED } from './unanswered.ts';
import { WebVariables } from './WebVariables.ts';

type Answered = (answer: Heard) => void;

/** A web request with its path, variables and callback. */
export class WebCommand {
  private readonly headers: Record<string, string> = {};

  constructor(
    private readonly actionURI: string,
    private readonly callback?: Answered | null,
    private readonly variables = WebVariables.create(),
  ) {}

  getVariables = (): WebVariables => this.variables;
  getActionURI = (): string => this.actionURI;
  getHearders = (): Record<string, string> => this.headers;

  onRespond(text: string): void {
    log(`WebCommand::onRespond >>> URI: ${withoutQuery(this.actionURI)}`);
    const read = parse(text);
    if (!read) this.commonError();
    const answer = read ?? UNANSWERED.unreadable;
    if (answer.code) dispatchEvent(BaseEvent.NTF_REQUEST_FAILED, answer);
    this.callback?.(answer);
  }

  /** Removes the layer that blocks touches during a request, because there will be no response. */
  commonError(): void {
    dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
  }
}

/** Returns null if the text isn't a response of the server, for example the error page of a proxy. */
function parse(text: string): Heard | null {
  if (!text) return null;
  try {
    const answer = JsonUtil.parse(text);
    return typeof answer === 'object' ? answer : null;
  } catch {
    log('WebCommand::onRespond >>> not JSON');
    return null;
  }
}

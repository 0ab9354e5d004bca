import { log, withoutQuery } from '#platform';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { JsonUtil } from '../../Util/JsonUtil.ts';
import type { Heard } from '../wire.ts';
import { UNANSWERED } from './unanswered.ts';
import { WebVariables } from './WebVariables.ts';

type Answered = (answer: Heard) => void;

/** One web request: path, variables, and who gets the answer. */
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

  /** Nobody will answer the view that waits behind its touch shield. */
  commonError(): void {
    dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
  }
}

/** An error page of some machine on the way counts as no answer at all. */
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

import { log, withoutQuery } from '#platform';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { JsonUtil } from '../../Util/JsonUtil.ts';
import type { Heard } from '../wire.ts';
import { WebVariables } from './WebVariables.ts';

type Answered = (answer: Heard) => void;

/** One web request: path, variables, and who gets the answer; `unheard` is called when there is none to read. */
export class WebCommand {
  private readonly variables = WebVariables.create();
  private readonly headers: Record<string, string> = {};

  constructor(
    private readonly actionURI: string,
    private readonly callback?: Answered | null,
    private readonly unheard?: () => void,
  ) {}

  getVariables = (): WebVariables => this.variables;
  getActionURI = (): string => this.actionURI;
  getHearders = (): Record<string, string> => this.headers;

  onRespond(text: string): void {
    log(`WebCommand::onRespond >>> URI: ${withoutQuery(this.actionURI)}`);
    const answer = read(text);
    if (answer) this.callback?.(answer);
    else this.commonError();
  }

  /** Nobody will answer the view that waits behind its touch shield. */
  commonError(): void {
    dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
    this.unheard?.();
  }
}

/** An error page of some machine on the way counts as no answer at all. */
function read(text: string): Heard | null {
  if (!text) return null;
  try {
    const answer = JsonUtil.parse(text);
    return typeof answer === 'object' ? answer : null;
  } catch {
    log('WebCommand::onRespond >>> not JSON');
    return null;
  }
}

import { log } from '#platform';
import { KKCOMMONERROR } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import type { EventName } from '../Event/EventTable.ts';
import { addListener, dispatchEvent } from '../Event/EventWrapper.ts';

/** The fields that all responses have. */
export interface Answer {
  code?: unknown;
  reason?: string;
}

/** Events whose data can contain a phone number, a password or an order. Their data is not logged. */
const PRIVATE = /^EVT_|ADDRESS|PHONE|PAY|ORDER|PURCHASE|WECHAT/;

function describe(name: string, data: unknown): string {
  if (PRIVATE.test(name)) return '';
  return `, data=${typeof data === 'object' ? (data ? '[record]' : 'null') : String(data)}`;
}

/** Base class for handling events: `getEventList` returns their names, and `execute` is called for each event. */
export class Controller {
  protected _name = 'Controller';

  /** @unused */
  getName(): string {
    return this._name;
  }

  getEventList(): EventName[] {
    return [];
  }

  register(): void {
    for (const name of this.getEventList()) {
      log(`${this._name}::register >>> ${name}`);
      addListener(name, event => this.execute(name, event.getUserData()), this);
    }
  }

  execute(name: EventName, data: any): void {
    log(`${this._name}::execute >>> ${name}${describe(name, data)}`);
  }

  isCommonError(answer: Answer): boolean {
    const { code, reason } = answer;
    if (typeof code !== 'number' || !(code < 0)) return false;
    dispatchEvent(BaseEvent.EVT_COMMON_ERROR, new KKCOMMONERROR(code, reason));
    return true;
  }

  errorPrompt(text: string): void {
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });
  }

  /** Returns false for code 0. A negative code raises the common error, and any other code shows its reason. @unused */
  isError(answer: Answer): boolean {
    if (answer.code === 0) return false;
    if (!this.isCommonError(answer)) this.errorPrompt(answer.reason ?? '');
    return true;
  }
}

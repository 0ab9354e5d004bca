import { log } from '#platform';
import { KKCOMMONERROR } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import type { EventName } from '../Event/EventTable.ts';
import { addListener, dispatchEvent } from '../Event/EventWrapper.ts';

/** What answers have in common. */
export interface Answer {
  code?: unknown;
  reason?: string;
}

/** Account, address and payment events: their data may hold a phone number, a password or an order. */
const PRIVATE = /^EVT_|ADDRESS|PHONE|PAY|ORDER|PURCHASE|WECHAT/;

function describe(name: string, data: unknown): string {
  if (PRIVATE.test(name)) return '';
  return `, data=${typeof data === 'object' ? (data ? '[record]' : 'null') : String(data)}`;
}

/** Turns events into calls: it names the events it answers and gets each as a call of `execute`. */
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

  /** Code 0 is success, a negative one raises the common error, any other shows its reason. @unused */
  isError(answer: Answer): boolean {
    if (answer.code === 0) return false;
    if (!this.isCommonError(answer)) this.errorPrompt(answer.reason ?? '');
    return true;
  }
}

import { Component, type Label, swallowTouches } from '#engine';
import type { LOADINGINFO } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { raise } from './raise.ts';

/** Blocks touches for a moment before a safety check, then closes itself. */
export class AccountCheckWaiting extends Component {
  tip!: Label;

  override onLoad(): void {
    swallowTouches(this.node);
  }
  updateView({ tip, delay, sEndEvent }: LOADINGINFO): void {
    this.tip.text = tip;
    this.scheduleOnce(() => {
      raise(sEndEvent);
      dispatchEvent(BaseEvent.NTF_CLOSE_ACCOUNT_CHECK_LOADING);
    }, delay);
  }
}

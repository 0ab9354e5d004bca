import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { Model } from '#main/Models/Model';
import { session } from '../Net/Socket/Session.ts';
import { isIn } from './whereabouts.ts';

const PRODUCTS = 12;

class Remote extends Model {
  /** 1 while the first purchase of a bean product still pays double. */
  private _firstPurchases: number[] = new Array(PRODUCTS).fill(0);

  /** In the hall a player without connection is offered a new login. */
  checkOnline(): boolean {
    const online = session.getConnected();
    if (!online && isIn('hall')) dispatchEvent(BaseEvent.VIEW_SHOW_LOGIN_TIP);
    return online;
  }

  getBeanDoubleOpportunity = (): number[] => this._firstPurchases;
  setBeanDoubleOpportunity(flags: number[]): void {
    this._firstPurchases = flags;
  }
  getBeanDoubleOpportunityByIndex = (index: number): boolean => this._firstPurchases[index] === 1;
  /** @unused */
  changeBeanDoubleOpportunityByIndex(index: number): void {
    if (this._firstPurchases[index] === 0) this._firstPurchases[index] = 1;
  }
}

export const RemoteModel = new Remote();

import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { Model } from '#main/Models/Model';
import { session } from '../Net/Socket/Session.ts';
import { isIn } from './whereabouts.ts';

const PRODUCTS = 12;

class Remote extends Model {
  /** For each bean product: 1 if the first purchase still gives twice as much. */
  private _firstPurchases: number[] = new Array(PRODUCTS).fill(0);

  /** Checks the connection. Without one, players in the hall are offered a new login, unless it is just being opened. */
  checkOnline(): boolean {
    const online = session.getConnected();
    if (!online && !session.isArriving && isIn('hall')) dispatchEvent(BaseEvent.VIEW_SHOW_LOGIN_TIP);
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

import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import { toJson } from '#platform';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { AwardMap } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { withFields } from '../fields.ts';
import { GameModel } from '../GameModel.ts';
import { ViewModel } from '../ViewModel.ts';
import { isIn } from '../whereabouts.ts';

/** New totals by prop key. In web responses each total is in an object, in messages of the room it isn't. */
export type Totals = Record<string, number | { final?: number }>;
/** Removes totals that have been replaced by newer ones. */
export type Holding = <T extends Totals>(totals: T) => Partial<T>;

/** Prop keys of the currencies. Tickets have to be last, because a change of them can send a request. */
const CURRENCIES = { o: 'conch', c: 'chip', b: 'bean', s: 'score', g: 'gold', ec: 'exchange_card' } as const;

/** What a request for the player's data remembers, so that a late response overwrites nothing newer. */
export interface Watched {
  holding: Holding;
  isSame: ReturnType<HallAwards['watchPlayer']>;
}

export interface AwardOptions {
  /** When the award dialog opens: before the totals change, after that, or later by the caller. */
  popUp?: 'before' | 'after' | 'later';
}

/** The props of each player. */
export class HallAwards extends withFields(Model, () => ({
  _props: new Map<number, Map<string, number>>(),
})) {
  setPlayerPropNum(userId: number, key: string, count: number): void {
    let props = this._props.get(userId);
    if (!props) this._props.set(userId, (props = new Map()));
    props.set(key, count);
  }
  /** Sets the number of one prop, or of several. Props that the client doesn't know are ignored. */
  setPlayerProp(userId: number, props: string | Record<string, number>, count = -1): void {
    const counts = typeof props === 'string' ? (count >= 0 ? { [props]: count } : {}) : props;
    for (const [key, number] of Object.entries(counts))
      if (Number.isFinite(number) && GameConfig.isPropByKey(key)) this.setPlayerPropNum(userId, key, number);
    dispatchEvent(AppEvent.NTF_UPDATE_PROP);
  }
  /** Called when a player has left. */
  forgetPlayerProps(userId: number): void {
    this._props.delete(userId);
  }
  getPlayerPropNum = (userId: number, key: string): number => this._props.get(userId)?.get(key) ?? 0;
  getMyPropNum = (key: string): number => this.getPlayerPropNum(AccountModel.myId, key);

  /** Call this before a new total is stored. In a room, the recommendation is postponed until the player is in the hall. */
  checkExchangeCardChange(total: number): void {
    if (AccountModel.myUserInfo.exchange_card === total || !AppProfile.isMobileFeeEnabled()) return;
    if (isIn('hall')) dispatchEvent(AppEvent.WEB_GET_EXCHANGE_RECOMMEND);
    else ViewModel.showExRecommend = true;
  }

  /** Applies an award from the server: the amounts to show, the new totals, and the new total of premium coins. */
  applyAward(amounts?: AwardMap | null, totals?: Totals | null, coins?: number | null, options: AwardOptions = {}): void {
    const { popUp = 'before' } = options;
    const { myUserInfo: user, myId } = AccountModel;
    const inRoom = isIn('game');

    if (amounts) GameModel.awardTaskInfo = amounts;
    if (amounts && popUp === 'before') dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);

    const known = finite(totals);
    const seated = inRoom ? GameModel.userList.get(myId)?.userInfo : undefined;
    for (const [key, field] of Object.entries(CURRENCIES)) {
      if (!(key in known)) continue;
      if (field === 'exchange_card') this.checkExchangeCardChange(known[key]);
      user[field] = known[key];
      if (seated) seated[field] = known[key];
    }
    for (const [key, total] of Object.entries(known)) this.setPlayerProp(myId, key, total);

    if (typeof coins === 'number' && Number.isFinite(coins)) user.coin = coins;
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, myId);
    if (amounts && popUp === 'after') dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  }
  /**
   * Remembers the current totals. The returned function removes those totals that have changed since then, because the server has
   * sent newer ones. It does so with every shot, for example.
   */
  watchTotals = (): Holding => {
    const { myId, myUserInfo } = AccountModel;
    const before = { ...myUserInfo };
    const props = new Map(this._props.get(myId));
    const isSame = (key: string): boolean => {
      const field = CURRENCIES[key as keyof typeof CURRENCIES];
      return field ? AccountModel.myUserInfo[field] === before[field] : this.getMyPropNum(key) === (props.get(key) ?? 0);
    };
    return totals => Object.fromEntries(Object.entries(totals).filter(([key]) => isSame(key))) as Partial<typeof totals>;
  };
  /** The same for data that isn't a total. The returned function tells whether a field is unchanged. */
  watchPlayer = () => {
    const read = (field: 'coin' | 'power' | 'nobleInfo') => toJson(AccountModel.myUserInfo[field]);
    const before = { coin: read('coin'), power: read('power'), nobleInfo: read('nobleInfo') };
    return (field: keyof typeof before): boolean => read(field) === before[field];
  };
  /** For draws that are paid now, but shown later. Newer totals already contain the prize. */
  holdTotals(totals: Totals): () => Totals {
    const holding = this.watchTotals();
    return () => holding(totals) as Totals;
  }
  afterGetAwardDeal(amounts?: AwardMap | null, totals?: Totals | null, coins?: number | null): void {
    this.applyAward(amounts, totals, coins);
  }
  afterGetAwardDealInGame(amounts?: AwardMap | null, totals?: Totals | null, coins?: number | null): void {
    this.applyAward(amounts, totals, coins);
  }
}

/** Ignores missing and invalid totals, so that they can't delete what the player owns. */
function finite(totals: Totals | null | undefined): Record<string, number> {
  const known: Record<string, number> = {};
  for (const [key, entry] of Object.entries(totals ?? {})) {
    const total = typeof entry === 'object' ? entry?.final : entry;
    if (typeof total === 'number' && Number.isFinite(total)) known[key] = total;
  }
  return known;
}

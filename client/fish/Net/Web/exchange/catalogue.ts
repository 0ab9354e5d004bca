/*
 * Converts the items of a catalogue response into the client's config objects. An item without
 * limits still gets a `KKEXCLIMIT` with its defaults.
 */
import { KKEXCCFG, KKEXCINFO, KKEXCLIMIT } from '../../../Core/AppDef.ts';
import type { ExchangeItem } from './types.ts';

const itemOf = ({ exc_limit, ...item }: ExchangeItem): KKEXCCFG =>
  Object.assign(new KKEXCCFG(), item, { exc_limit: Object.assign(new KKEXCLIMIT(), exc_limit) });

export const catalogueOf = (items: ExchangeItem[], ec: number | null = null): KKEXCINFO =>
  Object.assign(new KKEXCINFO(), { exc_cfg: items.map(itemOf), ec });

import type { KKEXCHANGERECORD } from '../Core/AppDef.ts';
import { Pages } from './Pages.ts';

/** The player's previous exchanges, while their dialog is open. */
export const exchangeRecords = new Pages<KKEXCHANGERECORD>();

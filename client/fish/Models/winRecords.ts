import type { WinRecord } from '../Net/Web/records/types.ts';
import { Pages } from './Pages.ts';

/** The rows of the dialog with the player's wins. */
export const winRecords = new Pages<WinRecord>();

import type { WinRecord } from '../Net/Web/records/types.ts';
import { Pages } from './Pages.ts';

/** What the record dialog shows. */
export const winRecords = new Pages<WinRecord>();

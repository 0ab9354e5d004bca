/*
 * Joins the rows of the separate programme files into one list and defines the type that they
 * share. Those files import only the type from here, which is erased at run time, so the imports
 * in both directions make no cycle.
 */
import type { CollectionRow } from '../templates/collection.ts';
import type { DuelRow } from '../templates/duel.ts';
import type { FundRow } from '../templates/fund.ts';
import type { LuckyNumberRow } from '../templates/luckyNumber.ts';
import type { MysteryRow } from '../templates/mystery.ts';
import type { NafuRow } from '../templates/nafu.ts';
import type { PlainRow } from '../templates/plain.ts';
import type { RankRow } from '../templates/ranks.ts';
import type { SevenDaysRow } from '../templates/sevenDays.ts';
import type { ShellsRow } from '../templates/shells.ts';
import type { TaskRow } from '../templates/tasks.ts';
import type { WelcomeRow } from '../templates/welcome.ts';
import type { WishRow } from '../templates/wish.ts';
import { ANNIVERSARY } from './anniversary.ts';
import { CARNIVAL } from './carnival.ts';
import { NOTICES } from './notices.ts';
import { REGULAR } from './regular.ts';
import { SEASONS } from './seasons.ts';

/**
 * One member for each template. A row is checked against the member with its `kind`, so a new
 * template must be added here before a row can use it.
 */
export type Activity =
  | PlainRow
  | TaskRow
  | CollectionRow
  | RankRow
  | SevenDaysRow
  | FundRow
  | WelcomeRow
  | LuckyNumberRow
  | ShellsRow
  | NafuRow
  | WishRow
  | DuelRow
  | MysteryRow;

/** All activities, in the order in which they are listed. Add a new activity here. */
export const PROGRAMME: Activity[] = [...SEASONS, ...ANNIVERSARY, ...REGULAR, ...CARNIVAL, ...NOTICES];

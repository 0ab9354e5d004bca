import type { Node } from '#engine';
import type { EventName, Events } from '#main/Event/EventTable';
import { hand } from '#main/Mediators/DialogHost';

/** A dialog that an event opens. */
export interface DialogRow<D = any> {
  /** The dialog's prefab. */
  path: string;
  /** Order among the dialogs of the scene. */
  z?: number;
  /** The waiting layer covers the screen while the prefab loads. */
  wait?: boolean;
  /** Gets the data: a method or field of the dialog's component, or a function of ours. */
  init?: string | ((dialog: Node, data: D) => void);
  /** What the dialog gets instead of the event's data. */
  args?: (data: D) => unknown[];
  /** Hands over only when the event carries data. */
  ifData?: boolean;
  /** An open copy stays: this gets the data. A dialog without it is replaced by a new copy. */
  again?: string | ((dialog: Node, data: D) => void);
  /** Whether an open copy may stay this time. */
  mayStay?: (data: D) => boolean;
  /** The dialog covers the whole window, whatever the window's shape. */
  full?: boolean;
  /** A dialog that was closed while it loads does not come at all. */
  recall?: boolean;
  /** Good news that may come together with others: one is seen at a time. */
  announces?: boolean;
  /** It names a price or a gain. Trouble with the line may have changed it, and takes the dialog away. */
  quotes?: boolean;
  /** After such trouble it asks for its prices and gains anew. When they don't come, it closes, too. */
  renews?: boolean;
  /** The table plays this game, whether it can be seen or not: while this holds, a prefab that didn't come is fetched again. */
  runs?: () => boolean;
  /** It opens by itself: in a room it waits until the player has seen what he is watching. */
  unasked?: boolean;
  close?: EventName;
}

/** Dialogs by the event that opens them. */
export type DialogTable = { [E in EventName]?: DialogRow<Events[E]> };

/** `again` of dialogs of which one copy is enough. */
export const stay = (): void => {};

/** Hands over by a name that a table gives; a test compares the tables with the dialogs. */
export const tell = hand<any>;

export function handOver(dialog: Node, how: DialogRow['init'], row: DialogRow, data: unknown): void {
  if (!how || (row.ifData && data == null)) return;
  if (typeof how === 'function') how(dialog, data);
  else tell(dialog, how, ...(row.args?.(data) ?? [data]));
}

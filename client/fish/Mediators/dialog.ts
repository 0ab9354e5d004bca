import type { Node } from '#engine';
import type { EventName, Events } from '#main/Event/EventTable';
import { hand } from '#main/Mediators/DialogHost';

/** A dialog that is opened by an event. */
export interface DialogRow<D = any> {
  /** The dialog's prefab. */
  path: string;
  /** Position in the stack of dialogs. Higher numbers are in front. */
  z?: number;
  /** Blocks the screen with a loading indicator while the prefab loads. */
  wait?: boolean;
  /** Receives the data: a method or field of the dialog's component, or a function. */
  init?: string | ((dialog: Node, data: D) => void);
  /** Reads the data when the event is raised. It may change before the prefab has loaded. */
  now?: () => unknown;
  /** Changes the data before the dialog gets it. */
  args?: (data: D) => unknown[];
  /** Calls `init` only if the event has data. */
  ifData?: boolean;
  /** Receives the data if the dialog is already open. Without it, the old dialog is replaced by a new one. */
  again?: string | ((dialog: Node, data: D) => void);
  /** Whether the open dialog can be used again, depending on the data. */
  mayStay?: (data: D) => boolean;
  /** The dialog covers the whole window, whatever its proportions. */
  full?: boolean;
  /** If the dialog is closed while it loads, it doesn't open at all. */
  recall?: boolean;
  /**
   * Ignores taps for a moment. For dialogs that can open while the player is firing, and for those that pay or use something up: the
   * second half of a double tap would confirm it.
   */
  sudden?: boolean;
  /** Good news, which can arrive together with others. Only one of these dialogs is visible at a time. They are also sudden. */
  announces?: boolean;
  /**
   * The dialog shows a price or an award. It is closed after network problems, because the value may have changed. It is also
   * sudden.
   */
  quotes?: boolean;
  /** The dialog updates its prices and awards after network problems. If the update fails, it is closed. */
  renews?: boolean;
  /**
   * For mini-games, which run even if they can't be shown. While this returns true, a prefab that didn't load is loaded again.
   */
  runs?: () => boolean;
  /** The dialog opens by itself. In a room it waits until the player has closed other dialogs and seen the current animation. */
  unasked?: boolean;
  close?: EventName;
}

/** Dialogs, by the event that opens them. */
export type DialogTable = { [E in EventName]?: DialogRow<Events[E]> };

/** Value of `again` for dialogs that just stay open. */
export const stay = (): void => {};

/** Calls a member by its name in the table. A test checks that the dialogs have these members. */
export const tell = hand<any>;

export function handOver(dialog: Node, how: DialogRow['init'], row: DialogRow, data: unknown): void {
  if (!how || (row.ifData && data == null)) return;
  if (typeof how === 'function') how(dialog, data);
  else tell(dialog, how, ...(row.args?.(data) ?? [data]));
}

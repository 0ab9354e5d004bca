import type { Listeners } from './happenings.ts';
import type { Commands } from './net/dev.ts';
import type { Link } from './net/links.ts';
import type { Page } from './net/pages.ts';
import type { Requests } from './net/requests.ts';
import type { TableRules } from './room/rules.ts';
import type { MessageHandler, World } from './world.ts';

/** A feature of the server. Add it to the list in `features.ts`. */
export interface Feature {
  /** Heading on the developer page. */
  name: string;
  requests?: Requests;
  /** Web pages by path. Each visit is one transaction. */
  pages?: Record<string, Page>;
  /** Handlers of socket messages by base id. Messages of players at a table belong in `table`. */
  messages?(world: World): Record<number, MessageHandler>;
  /** Handlers that replace those of the rooms. They call `world.rooms.handlers` for messages that aren't their own. */
  replaces?(world: World): Record<number, MessageHandler>;
  table?: TableRules | TableRules[];
  hears?: Listeners;
  /** Called once a second. Each call is one transaction. */
  tick?(world: World): void;
  /** Called once a second for each connected player. `passed` is the time since the last call in ms. Only read the account if you need it. */
  tickPlayer?(world: World, link: Link, passed: number): void;
  /** Called when the server stops, after all players have left the tables. */
  closes?(world: World): void;
  commands?: Commands;
}

/** Merges tables of several features. */
export function merged<T>(parts: (Record<number, T> | undefined)[]): Record<string, T> {
  const all: Record<string, T> = {};
  for (const [name, one] of parts.flatMap(part => Object.entries(part ?? {}))) {
    if (Object.hasOwn(all, name)) throw new Error(`Two features define ${name}.`);
    all[name] = one;
  }
  return all;
}

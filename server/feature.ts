import type { Listeners } from './happenings.ts';
import type { Commands } from './net/dev.ts';
import type { Link } from './net/links.ts';
import type { Page } from './net/pages.ts';
import type { Requests } from './net/requests.ts';
import type { TableRules } from './room/rules.ts';
import type { MessageHandler, World } from './world.ts';

/** All that one subject adds to the server. `features.ts` lists them. */
export interface Feature {
  /** Its heading on the developer's page. */
  name: string;
  requests?: Requests;
  /** Web pages by their path; each visit is one transaction. */
  pages?: Record<string, Page>;
  /** Socket messages by base id; those of players at a table stand in `table`. */
  messages?(world: World): Record<number, MessageHandler>;
  table?: TableRules | TableRules[];
  hears?: Listeners;
  /** Runs once a second, as one transaction. */
  tick?(world: World): void;
  /** Once a second for each connected player, `passed` milliseconds after the last time. Take the account only when needed. */
  tickPlayer?(world: World, link: Link, passed: number): void;
  /** The server stops in good order, and everybody has left the tables; one transaction. */
  closes?(world: World): void;
  commands?: Commands;
}

import type { Account, World } from '../world.ts';

export type Args = Record<string, string>;

/** A button of the developer page. */
export interface Command {
  does: string;
  /** Names of the arguments, with an example for each. */
  args: Args;
  /** Returns a text about the result. Errors are shown on the page. */
  run(world: World, args: Args): string;
}

export type Commands = Record<string, Command>;

/** Parses a number and checks its limits. */
export function number(text: string | undefined, standard: number, least = 0, most = 1e12): number {
  if (!text) return standard;
  const value = Number(text);
  if (!(value >= least && value <= most)) throw new Error(`${text} is not a number from ${least} to ${most}.`);
  return value;
}

/** The player with the id `user`, or the one who connected last. */
export function choose(world: World, { user }: Args): Account {
  const id = number(user, world.lastPlayer);
  const player = world.user(id) && world.accounts.get(id);
  if (!player) throw new Error('No such player; give user=<id>.');
  return player;
}

export function runCommand(world: World, name: string, args: Args): { ok: boolean; text: string } {
  const command = Object.hasOwn(world.commands, name) && world.commands[name];
  if (!command) return { ok: false, text: `There is no command ${name}.` };
  try {
    return { ok: true, text: world.store.atomically(() => command.run(world, args)) };
  } catch (error) {
    return { ok: false, text: (error as Error).message };
  }
}

import type { Account, World } from '../world.ts';

export type Args = Record<string, string>;

/** A button of the developer's page. */
export interface Command {
  does: string;
  /** Arguments with an example each. */
  args: Args;
  /** Answers what has happened; what it throws is shown as the reason why not. */
  run(world: World, args: Args): string;
}

export type Commands = Record<string, Command>;

/** What was typed, within bounds: the store keeps what a command writes. */
export function number(text: string | undefined, standard: number, least = 0, most = 1e12): number {
  if (!text) return standard;
  const value = Number(text);
  if (!(value >= least && value <= most)) throw new Error(`${text} is no number from ${least} to ${most}.`);
  return value;
}

/** The player that `user` names, or the one who connected last. */
export function choose(world: World, { user }: Args): Account {
  const id = number(user, world.lastPlayer);
  const player = world.user(id) && world.accounts.get(id);
  if (!player) throw new Error('No such player; give user=<id>.');
  return player;
}

export function runCommand(world: World, name: string, args: Args): { ok: boolean; text: string } {
  const command = world.features.find(({ commands = {} }) => Object.hasOwn(commands, name))?.commands?.[name];
  if (!command) return { ok: false, text: `There is no command ${name}.` };
  try {
    return { ok: true, text: world.store.atomically(() => command.run(world, args)) };
  } catch (error) {
    return { ok: false, text: (error as Error).message };
  }
}

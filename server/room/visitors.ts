import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { pick } from '../chance.ts';
import { inMemory } from './rules.ts';
import { addFish, sourceOf } from './sea/schedule.ts';
import { clock, fishRow } from './sea/sea.ts';
import { type Table, type Tables, tell } from './world.ts';

/** Adds special fish to normal seas at regular intervals. Call the returned function in each tick. */
export function visitors(types: number[], seconds: number) {
  const timetable = inMemory(() => ({ next: 0 }));
  return (world: Tables, table: Table, now: number): void => {
    const plan = timetable(table);
    plan.next ||= now + seconds * 1000;
    if (now < plan.next || !table.sea.boss) return;
    plan.next = 0;
    const fish = addFish(sourceOf(world), table.sea, { type: pick(world.ctx, types), at: clock(table.sea, now) + 1000 });
    if (fish) tell(world, table, Id.MSGID_FISH_GAME_DELTA_SCENE, { fishs: [fishRow(fish)] });
  };
}

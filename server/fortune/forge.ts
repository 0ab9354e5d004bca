import { ENUM_TASK_EVENT_TYPE } from '#fish/Core/Def/activity';
import { type Forged, type ForgeInfo, ForgeRefusal, type ForgeState } from '#fish/Net/Web/forge/types';
import { FUNS } from '../account/funs.ts';
import { give, pay, total } from '../account/money.ts';
import { MULTIPLES, showUnlockAward, unlockMultiple } from '../account/unlocks.ts';
import { WORTH } from '../account/worth.ts';
import { between } from '../chance.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, BAD_INPUT, refuse, request } from '../net/requests.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** For each power: stones for an attempt, experience for the next power, and the range that an attempt adds. */
const POWERS: Record<number, { stones: number; needs: number; adds: [number, number] }> = {
  1: { stones: 5, needs: 300, adds: [10, 50] },
  2: { stones: 10, needs: 900, adds: [15, 75] },
};

/** The player's progress. Failures only count for the multiple `at`, because the player can also unlock the next one with shells. */
const anvils = personal('forge', () => ({ at: 0, failures: 0, experience: 0 }));

interface Craft {
  /** Multiple that unlocks this kind of forging. */
  from: number;
  /** The state for the client. At the maximum, the next value is the current one. */
  state(user: User): Omit<ForgeState, 'my_stone'>;
  /** Makes one attempt. Returns whether it has succeeded. */
  strike(world: World, user: User): boolean;
}

/** The value of a stone. Because success is sure after some failures, it makes forging a little cheaper than shells. */
const SHELLS_A_STONE = WORTH.st / WORTH.o;

/** The next multiple, and the chance of success. */
function nextStep(user: User) {
  const index = MULTIPLES.findIndex(([multiple]) => multiple > user.multiple);
  const [multiple, shells, beans] = MULTIPLES[index] ?? [user.multiple, 0, 0];
  const chance = shells ? Math.max(68 - 2 * index, 25) / 100 : 1;
  const anvil = anvils(user);
  const failures = anvil.at === user.multiple ? anvil.failures : 0;
  return {
    multiple,
    beans,
    stones: Math.round((shells * chance) / SHELLS_A_STONE),
    chance,
    failures,
    sure: Math.ceil(2 / chance),
  };
}

const CRAFTS: Record<number, Craft> = {
  1: {
    from: FUNS.build_battery_multiple,
    state(user) {
      const { multiple, stones, chance, failures, sure } = nextStep(user);
      const odds = { success_rate: chance, fail_times: failures, max_times: sure };
      return { cur_multiple: user.multiple, next_multiple: multiple, need_stone: stones, ...odds };
    },
    strike(world, user) {
      const { multiple, beans, chance, failures, sure } = nextStep(user);
      if (failures + 1 < sure && world.random() >= chance) {
        Object.assign(anvils(user), { at: user.multiple, failures: failures + 1 });
        return false;
      }
      give(world, user, 'unlock', { b: beans });
      showUnlockAward(world, user, beans, ENUM_TASK_EVENT_TYPE.FORGE_MULTIPLE);
      unlockMultiple(world, user, multiple);
      return true;
    },
  },
  2: {
    from: FUNS.build_battery_power,
    state(user) {
      const next = POWERS[user.power];
      return {
        cur_multiple: user.power,
        next_multiple: user.power + (next ? 1 : 0),
        need_stone: next?.stones ?? 0,
        max_value: next?.needs ?? 0,
        curr_value: anvils(user).experience,
        // the panel also shows the range at the maximum
        rand_value: (next ?? POWERS[user.power - 1]).adds,
      };
    },
    strike(world, user) {
      const { needs, adds } = POWERS[user.power];
      const anvil = anvils(user);
      anvil.experience += between(world, ...adds);
      if (anvil.experience < needs) return false;
      anvil.experience -= needs;
      user.power++;
      return true;
    },
  },
};

const cfgOf = (craft: Craft, user: User): ForgeState => ({ ...craft.state(user), my_stone: total(user, 'st') });

export const forge: Feature = {
  name: 'Forge',
  requests: {
    'POST /smallgame/forgecfg': request(
      { type: 'int' },
      (_world, { user }, { type }): Answer<ForgeInfo> => (CRAFTS[type] ? { cfg: cfgOf(CRAFTS[type], user) } : BAD_INPUT),
    ),
    'POST /smallgame/forgebat': request({ type: 'int' }, (world, { user }, { type }): Answer<Forged> => {
      const craft = CRAFTS[type];
      if (!craft) return BAD_INPUT;
      const { cur_multiple, next_multiple, need_stone } = craft.state(user);
      if (user.multiple < craft.from) return refuse(ForgeRefusal.tooLow, '等级不够');
      if (next_multiple === cur_multiple) return refuse(ForgeRefusal.atTheTop, '已经满级');
      if (!pay(world, user, 'forge', { st: need_stone })) return refuse(ForgeRefusal.tooFewStones, '锻造石不足');
      return { success: craft.strike(world, user), cfg: cfgOf(craft, user) };
    }),
  },
  commands: {
    power: {
      does: 'Sets the power that a player has forged, 1 to 3',
      args: { user: '', power: '3' },
      run(world, args) {
        const { user } = choose(world, args);
        user.power = Math.floor(number(args.power, 3, 1, 3));
        return `${user.nick} has the power ${user.power}.`;
      },
    },
  },
};

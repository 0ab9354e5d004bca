import type { PlayInfo, TaskAward } from '#fish/Net/Socket/game/types';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import type { RoomList, Unlocked } from '#fish/Net/Socket/process/types';
import type { Granted } from '#main/Net/wire';
import { trade } from '../account/money.ts';
import { secondsToGo } from '../boss/fight.ts';
import type { Feature } from '../feature.ts';
import { poolChips } from '../prizePool/index.ts';
import type { MessageHandler, World } from '../world.ts';
import { unlockMultiple } from '../world.ts';

/**
 * Prices of the multiples: multiple, shells for the step, beans that the player gets. The first step is paid by the first
 * level-up; the second room, from 100 on, takes about twenty minutes of play. With the gifts of each day, the
 * third room opens in about a week and the fourth in two.
 */
export const MULTIPLES = [
  [50, 0, 0],
  [70, 45, 1000],
  [100, 95, 40_000],
  [150, 100, 3000],
  [200, 110, 4000],
  [300, 120, 6000],
  [400, 130, 8000],
  [500, 140, 10_000],
  [600, 150, 12_000],
  [800, 170, 16_000],
  [1000, 190, 20_000],
  [1200, 210, 24_000],
  [1400, 230, 28_000],
  [1600, 250, 32_000],
  [1800, 270, 36_000],
  [2000, 300, 40_000],
  [2500, 350, 50_000],
  [3000, 400, 60_000],
  [4000, 500, 80_000],
  [5000, 600, 100_000],
  [8000, 900, 160_000],
  [10_000, 1200, 200_000],
];

const stepsBetween = (from: number, to: number) => MULTIPLES.filter(([step]) => step > from && step <= to);
/** The price in shells to unlock all steps up to a multiple. */
export const unlockPrice = (from: number, to: number): number =>
  stepsBetween(from, to).reduce((sum, [, price]) => sum + price, 0);

const FAILED = 1;
const TOO_FEW_SHELLS = 2;
const UNLOCKED_BEFORE = 3;

function messages(world: World): Record<number, MessageHandler> {
  const { wire } = world;
  return {
    [ID.MSGID_SMALL_GAME_QX_ROOM_LIST](userId) {
      wire.reply(userId, ID.MSGID_SMALL_GAME_QX_ROOM_LIST, {
        result_id: 0,
        location: world.rooms.location(userId),
        views: world.rooms.views(world.user(userId)!),
        multiples: MULTIPLES,
      } satisfies Granted<RoomList>);
    },
    [ID.MSGID_SMALL_GAME_QX_PLAY_INFO](userId) {
      wire.reply(userId, ID.MSGID_SMALL_GAME_QX_PLAY_INFO, {
        result_id: 0,
        pool: [{ amount: poolChips(world) }],
        boss: [{ cd: secondsToGo(world.rooms.world) }],
      } satisfies Granted<PlayInfo>);
    },
    [ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE](userId, { multiple }) {
      const user = world.user(userId)!;
      const refuse = (result_id: number) => wire.reply(userId, ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE, { result_id });
      if (!MULTIPLES.some(([step]) => step === multiple)) return refuse(FAILED);
      const steps = stepsBetween(user.multiple, Number(multiple));
      const shells = unlockPrice(user.multiple, Number(multiple));
      if (!steps.length) return refuse(UNLOCKED_BEFORE);
      const beans = steps.reduce((sum, [, , award]) => sum + award, 0);
      if (!trade(world, user, 'unlock', { o: shells }, { b: beans })) return refuse(TOO_FEW_SHELLS);
      wire.reply(userId, ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE, {
        result_id: 0,
        conch_final: user.conch,
        multiple: Number(multiple),
      } satisfies Granted<Unlocked>);
      // the reply has no field for the beans
      wire.push(userId, ID.MSGID_SMALL_GAME_QX_TASK_AWARD, { incr: { b: beans }, final: { b: user.bean } } satisfies TaskAward);
      unlockMultiple(world, user, Number(multiple));
    },
  };
}

export const lobby: Feature = { name: 'Lobby', messages };

/*
 * Answers messages that players send outside a table: the list of rooms, the state of the prize
 * pool and the boss, and the unlocking of higher multiples. Each handler replies under the id of
 * its request, and reads the state afresh from the world.
 */
import { ENUM_UNLOCK_MUL } from '#fish/Core/Def/room';
import type { PlayInfo } from '#fish/Net/Socket/game/types';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import type { RoomList, Unlocked } from '#fish/Net/Socket/process/types';
import type { Granted } from '#main/Net/wire';
import { trade } from '../account/money.ts';
import { MULTIPLES, showUnlockAward, unlockAward, unlockMultiple, unlockPrice } from '../account/unlocks.ts';
import { secondsToGo } from '../boss/fight.ts';
import type { Feature } from '../feature.ts';
import { poolChips } from '../prizePool/index.ts';
import type { MessageHandler, World } from '../world.ts';

function messages(world: World): Record<number, MessageHandler> {
  // Can be taken out here, because the handlers are created after the world has received its wire.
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
      const refuse = (result_id: ENUM_UNLOCK_MUL) => wire.reply(userId, ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE, { result_id });
      // Compared without conversion, so only an exact step of the table passes, and nothing
      // between two steps.
      if (!MULTIPLES.some(([step]) => step === multiple)) return refuse(ENUM_UNLOCK_MUL.kUnlockmultiple_fail);
      const shells = unlockPrice(user.multiple, Number(multiple));
      // No price means that there is nothing left to unlock up to this multiple.
      if (!shells) return refuse(ENUM_UNLOCK_MUL.kUnlockmultiple_has_unlock);
      // Price and award both depend on the player's old multiple, so they must be calculated
      // before `unlockMultiple` changes it.
      const beans = unlockAward(user.multiple, Number(multiple));
      // Takes the shells and pays the beans in one step. If the shells don't suffice, the multiple
      // stays as it is.
      if (!trade(world, user, 'unlock', { o: shells }, { b: beans })) return refuse(ENUM_UNLOCK_MUL.kUnlockmultiple_less_conch);
      // Sent after the trade, so `conch_final` is the balance without the spent shells.
      wire.reply(userId, ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE, {
        result_id: 0,
        conch_final: user.conch,
        multiple: Number(multiple),
      } satisfies Granted<Unlocked>);
      showUnlockAward(world, user, beans);
      unlockMultiple(world, user, Number(multiple));
    },
  };
}

export const lobby: Feature = { name: 'Lobby', messages };

/*
 * Runs the game scene without a server. `room` prepares the player and seat, waits for the scene's
 * request to join, and answers it with a board built from a map of generated fish. After a further
 * 100 steps it calls an optional action that freezes, hits or catches the fish now in the room,
 * shows a guide or changes the scene. Those actions read GameEntityModel at that moment, so they
 * must not run before the fish exist.
 */
import { loop, type Node, now } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { FISH, KKCATCHFISHINFO, KKFISHFROZENINFO, KKSTARTGAMEINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { FishEntity } from '#fish/FishEntity';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import type { WireFish, WireMap } from '#fish/Net/Socket/game/types';
import { onBoardInfo, onNextScene } from '#fish/Net/Socket/ParseTcpMsgGame';
import { mayTalk } from '#fish/View/Game/Fish/speech';
import { KKFISHUSERINFO } from '#main/Core/BaseDef';
import { addListener, dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { Samples } from '../main.ts';

/**
 * The account, the user list, the board and the catches use this one id, so the game treats them
 * as the same player.
 */
const ME = 7;
/** Milliseconds since the room's scene began, so that some fish are already swimming. */
const UPTIME = 60_000;

/** Fish of these types at different positions. */
const shoal = (types: number[], count: number): WireFish[] =>
  Array.from({ length: count }, (_, i): WireFish => {
    // Types repeat in turn. The start time is in tenths of a second: 60,000 ms becomes 600, minus
    // 20 to 169, so fish 0 starts at 580 and fish 1 at 527. Paths run from 601 to 1005, and since
    // 37 and 405 share no factor, none repeats within 405 fish.
    const type = types[i % types.length];
    return [UPTIME / 100 - 20 - ((i * 53) % 150), 100 + i, type, -1, 601 + ((i * 37) % 405), [0, 0]];
  });
/**
 * `ago` is in tenths of a second, so at(30, ...) starts at 570, three seconds before the current
 * uptime. `sub` is -1 unless given.
 */
const at = (ago: number, id: number, type: number, path: number, sub = -1): WireFish => [
  UPTIME / 100 - ago,
  id,
  type,
  sub,
  path,
  [0, 0],
];

const SMALL = [119, 120, 121, 122, 123, 124, 125, 126, 127, 128, 129, 130, 131, 132, 133, 134, 135, 136, 137, 138, 139, 140];
const LARGE = [141, 142, 143, 144, 145, 146, 147, 211, 212, 213, 214, 215, 216, 217, 218, 219];
/**
 * Both shoals number their fish from 100, so the large ones are moved up by 100: small fish have
 * ids 100 to 145, large ones 200 to 208. Without that shift nine ids would occur twice.
 */
const crowd = (): WireFish[] => [
  ...shoal(SMALL, 46),
  ...shoal(LARGE, 9).map(([s, id, ...rest]): WireFish => [s, id + 100, ...rest]),
];
const special = (): WireFish[] => [
  at(30, 1, FISH.TRIO, 601, 121),
  at(45, 2, FISH.QUARTET, 605, 127),
  at(50, 3, FISH.KING, 610, 125),
  at(60, 4, FISH.BUBBLE, 620, 135),
  at(40, 5, FISH.CROWN, 630, 502),
  at(20, 6, 351, 640, 503),
  at(55, 7, FISH.LIGHTNING, 651),
  at(60, 8, FISH.ICE, 660),
  at(45, 9, FISH.BOMB, 670),
  at(35, 10, FISH.TICKET, 680),
  at(65, 11, FISH.TICKET, 601),
  at(35, 12, 380, 700, 129),
  at(45, 13, FISH.ELF, 710),
  at(40, 14, 505, 720),
  at(50, 15, 555, 730),
  at(40, 16, 557, 740),
  at(260, 17, FISH.OCTOPUS_CAPTAIN, 405),
];

/**
 * `timestamp` is read when the board is built, which happens as the join request is answered, so
 * it is current even if the sample was defined much earlier.
 */
const board = (map: WireMap, time = UPTIME) => ({
  timestamp: now(),
  start_ms: 1,
  end_ms: 300_000,
  uptime: time,
  board: [{ u: ME, m: 100, p: 1, b: 0 }],
  map,
});

/** Simulates the server when the room asks to join. */
function room(map: WireMap, then: () => void = () => {}, seat = 0) {
  return (_: Node): void => {
    WindowUtil.init();
    AccountModel.myId = ME;
    AccountModel.myUserInfo.user_id = ME;
    GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100, table_id: 1, seat_no: seat });
    GameModel.userList.set(ME, Object.assign(new KKFISHUSERINFO(), { seatId: seat }));
    // The listener is registered here and answers only when the scene asks to join. The scene
    // change is announced before the board is delivered, and the wait for `then` starts after
    // that.
    addListener(
      AppEvent.REQ_JOIN_TABLE,
      () =>
        GameConfig.init(() => {
          dispatchEvent(AppEvent.NTF_GOTO_GAME);
          onBoardInfo(board(map));
          later(100, then);
        }),
      room,
    );
  };
}
/** Calls `act` after a number of steps. */
function later(steps: number, act: () => void): void {
  // Each level waits for one loop.later callback: later(2, act) passes through two of them before
  // calling `act`. Zero or less calls it at once.
  if (steps > 0) loop.later(() => later(steps - 1, act));
  else act();
}

function catchSome(): void {
  // Copies the ids before any event goes out, since a catch may change the set being read. With
  // fewer than 14 fish on screen it takes those there are.
  const ids = [...GameEntityModel.inScreenFishList].slice(0, 14);
  const hitFall = ids.map(fishId => ({ fishId, hitAward: { c: 100 }, goldPool: 0 }));
  // Sends one event per fish, each listing just that fish, unlike `catchBlast`, which reports its
  // fish in a single event.
  for (const fall of hitFall)
    dispatchEvent(
      AppEvent.NTF_PLAYER_CATCH_FISH,
      Object.assign(new KKCATCHFISHINFO(), {
        userId: ME,
        fishId: fall.fishId,
        wh: undefined,
        fishList: [fall.fishId],
        hitFall: [fall],
      }),
    );
}
function catchBlast(id: number) {
  return (): void => {
    // The blasting fish comes first and is filtered out of the rest, so it is not caught twice. Up
    // to nine others follow, ten in all. The id has to belong to a fish in the map, as 7 and 9 do
    // in the samples.
    const ids = [id, ...[...GameEntityModel.inScreenFishList].filter(other => other !== id).slice(0, 9)];
    const hitFall = ids.map(fishId => ({ fishId, hitAward: { c: 100 }, goldPool: 0 }));
    const caught = { userId: ME, fishId: id, wh: undefined, fishList: ids, hitFall };
    dispatchEvent(AppEvent.NTF_PLAYER_CATCH_FISH, Object.assign(new KKCATCHFISHINFO(), caught));
  };
}
function freeze(): void {
  // Goes through the fish known to the model, not only those on screen. Each freeze starts at the
  // current passTime and has its own info object.
  for (const fishId of GameEntityModel.fishList.keys())
    GameModel.addFrozenFish(Object.assign(new KKFISHFROZENINFO(), { fishId, uptime: GameModel.passTime, duration: 9000 }));
}
function talk(): void {
  for (const node of GameEntityModel.fishList.values()) {
    const fish = node.get(FishEntity)!;
    // Fish without a speech node or data are skipped. `spconfig` is replaced on a copy, so the
    // entity's own data stays as it was.
    if (fish.speakNode && fish.fishData) mayTalk(fish.speakNode, { ...fish.fishData, spconfig: [15, 1, 10] });
  }
}
function hitAll(): void {
  for (const node of GameEntityModel.fishList.values()) node.get(FishEntity)?.playHitEffect();
}
/**
 * The new scene starts at uptime 0 without fish, and its `start_ms` of 2 differs from the 1 that
 * `board` sends.
 */
const next = (id: number) => (): void => onNextScene({ start_ms: 2, end_ms: 300_000, uptime: 0, map: { id, fishs: [] } });

/**
 * `uptime` counts tenths of a second here, like the start times of the fish: 160 gives 600 - 160 =
 * 440, a tide that began 16 seconds ago. The ordinary fish list stays empty.
 */
const tide = (kind: number, groups: [number, number, number][], uptime: number): WireMap => ({
  id: 1,
  fishs: [],
  tide: [[kind, UPTIME / 100 - uptime, 1000, groups], []],
});

export default {
  'scene/game': {
    reef: room({ id: 1, fishs: crowd() }),
    top: room({ id: 1, fishs: crowd() }, undefined, 2),
    newcomer: room({ id: 1, fishs: crowd() }, () => dispatchEvent(AppEvent.NTF_SHOW_GAME_FIRE_GUIDE)),
    handAtTurret: room({ id: 1, fishs: crowd() }, () => dispatchEvent(AppEvent.NTF_UNFORCE_GUIDE, 101)),
    special: room({ id: 4, fishs: special() }),
    specialTop: room({ id: 2, fishs: special() }, undefined, 3),
    frozen: room({ id: 2, fishs: crowd() }, freeze),
    talking: room({ id: 4, fishs: special() }, talk),
    hit: room({ id: 3, fishs: crowd() }, hitAll),
    caught: room({ id: 1, fishs: crowd() }, catchSome),
    lightning: room({ id: 1, fishs: [...crowd(), at(100, 7, FISH.LIGHTNING, 650)] }, catchBlast(7)),
    bomb: room({ id: 1, fishs: [...crowd(), at(100, 9, FISH.BOMB, 650)] }, catchBlast(9)),
    nextSea: room({ id: 1, fishs: crowd() }, next(2)),
    temple: room({ id: 4, fishs: crowd() }, next(5)),
    tide: room(
      tide(
        4,
        [
          [119, 74, -1],
          [121, 102, -1],
          [123, 56, -1],
          [216, 1, -1],
          [219, 1, -1],
          [212, 1, -1],
        ],
        160,
      ),
    ),
  },
} satisfies Samples;

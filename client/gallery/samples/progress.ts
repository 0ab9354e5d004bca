/*
 * Shows room descriptions, room unlocking and the upgrade drawer for players at different stages.
 * `player` writes multiple, shells, upgrade steps and rooms into the shared models, and the
 * samples then refresh their view from that state. It must run first, because it replaces the
 * lists that the views and some samples use.
 */
import { GameConfig } from '#fish/Config/GameConfig';
import { KKROOMINFO, KKUNLOCKMULINFO, NEWPALYERGUIDEINFO } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { GameUpgradeItem } from '#fish/View/Game/FunctionItem/GameUpgradeItem';
import { GameUnlockNewScene } from '#fish/View/Game/Tips/GameUnlockNewScene';
import { FishUnLockRoom } from '#fish/View/Hall/FishUnLockRoom';
import { HallRoomDesView } from '#fish/View/Hall/RoomDes/HallRoomDesView';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Sample, Samples } from '../main.ts';

/**
 * Each row holds a multiple, its shells and its bean award, in rising order of multiple.
 */
const STEPS = [
  [50, 0, 0],
  [70, 45, 18_000],
  [100, 95, 38_000],
  [150, 100, 40_000],
  [1000, 1010, 404_000],
  [8000, 12_000, 160_000],
  [10_000, 25_000, 200_000],
];
/**
 * The entry range comes from the first and last multiples, so [50, 1000] gives 50 to 1000. The
 * array must not be empty, or both limits would be undefined.
 */
const room = (room_id: number, multiple: number[], beanLimit: number[]): KKROOMINFO => {
  const enter_condition = { min_multiple: multiple[0], max_multiple: multiple.at(-1)! };
  return Object.assign(new KKROOMINFO(), { room_id, multiple, beanLimit, enter_condition, power: [1, 2, 3] });
};

/** A player with this multiple and number of shells. */
function player(multiple: number, conch: number): void {
  Object.assign(AccountModel.myUserInfo, { multiple, conch, bean: 60_000 });
  HallModel.multipleInfo = STEPS.map(([step, shells, awardBean]) =>
    Object.assign(new KKUNLOCKMULINFO(), { multiple: step, conch: shells, awardBean }),
  );
  // Room 1103 stands before 1102, so the list is ordered by lowest multiple, not by id. Index 3 is
  // therefore room 1102.
  HallModel.roomList = [
    room(1100, [50, 1000], [0, -1]),
    room(1101, [100, 1000], [80_000, -1]),
    room(1103, [500, 3000], [400_000, -1]),
    room(1102, [1000, 10_000], [800_000, -1]),
  ];
}
const describe =
  (id: number): Sample =>
  node => {
    player(50, 40);
    GameConfig.init(() => node.get(HallRoomDesView)!.refreshView(id));
  };
/**
 * `at` is an index into the room list, not a room id: 1 is room 1101 and 3 is room 1102. Steps 70
 * and 100 list 45 and 95 shells, 140 together; the 150 in `enough` covers both, the 40 in `short`
 * not even the first.
 */
const unlock =
  (conch: number, at = 1): Sample =>
  node => {
    player(50, conch);
    node.get(FishUnLockRoom)!.updateView(HallModel.roomList[at]);
  };
/** The player has 60,000 beans. */
const unlocked =
  (multiple: number, least: number): Sample =>
  node => {
    player(multiple, 40);
    // Has to follow `player`, which would otherwise overwrite this single room. With `least` at
    // 60,000 the player's beans just meet the limit; with 800,000 they fall short.
    HallModel.roomList = [room(1102, [multiple, 10_000], [least, -1])];
    node.get(GameUnlockNewScene)!.refresh({ multiple, room_name: '深海探险' });
  };
const drawer =
  (multiple: number, conch: number, tap = false): Sample =>
  node => {
    player(multiple, conch);
    node.x = 52;
    const item = node.get(GameUpgradeItem)!;
    item.refreshView();
    // The click is delayed by 0.4, so it comes after the drawer has refreshed. From multiple 50
    // the next step lists 45 shells: 12 are too few, 64 are enough.
    if (tap) item.scheduleOnce(item.onClick, 0.4);
  };

export default {
  'prefab/hall/roomDes/prefab_hall_room_des_dlg': { village: describe(1100), coast: describe(1101), deep: describe(1102) },
  'prefab/hall/prefab_unlock_room': { enough: unlock(150), short: unlock(40), deep: unlock(1500, 3) },
  'game/prefabVORN/prefab_unlock_new_scene': { open: unlocked(1000, 60_000), poor: unlocked(1000, 800_000) },
  'game/prefabVORN/prefab_game_upGrade_item': {
    closed: drawer(50, 12),
    short: drawer(50, 12, true),
    payable: drawer(50, 64),
    high: drawer(8000, 123_400),
    waits: drawer(50, 64, true),
    guided(node) {
      // Draws the payable state first, then puts guide 103 into the model, and only then sends the
      // event with the same id.
      drawer(50, 64)(node);
      NewPlayerGuideModel.guideList = [Object.assign(new NEWPALYERGUIDEINFO(), { id: 103, stage: 1 })];
      dispatchEvent('NTF_UNFORCE_GUIDE', 103);
    },
  },
} satisfies Samples;

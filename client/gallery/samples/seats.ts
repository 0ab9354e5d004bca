import { isValid, type Node, type TouchEvent } from '#engine';
import { Battery } from '#fish/Battery';
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_GIFT_PACK_TYPE, FISH, KKGIFTPACKINFO, KKPLAYERBOARDINFO, KKSTARTGAMEINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { MainLayer } from '#fish/MainLayer';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { NavigateLayer } from '#fish/View/Game/NavigateLayer';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { FaceConfig } from '#main/Config/FaceConfig';
import { FACES } from '#main/Config/Faces';
import { KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { Samples } from '../main.ts';

const ME = 7;
/** Skin, chips, shells, multiple, power and face of the players by seat. */
const PLAYERS: [number, number, number, number, number, number][] = [
  [1, 125860, 366, 500, 2, 3],
  [2, 6520, 36, 50, 1, 5],
  [3, 128000000, 9960, 1000, 3, 1],
  [7, 386000, 1208, 200, 2, 0],
];

/** The room without fish, with these players. `then` is called afterwards. */
function table(mine: number, then: (room: MainLayer) => void = () => {}, players = PLAYERS) {
  return (node: Node): void => {
    WindowUtil.init();
    node.setPosition(0, 0);
    const sea = CommonUtil.addSprite('room/reef/water');
    sea.node.setPosition(WindowUtil.DEVICE_W / 2, 360);
    sea.node.scaleX = WindowUtil.SCALE_X;
    node.add(sea.node, -9);
    const room = node.get(MainLayer)!;
    FaceConfig.init();
    GameConfig.init(() => {
      if (!isValid(room)) return;
      AccountModel.myId = ME;
      AccountModel.myUserInfo.multiple = 1000;
      GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100, table_id: 1, seat_no: mine });
      dispatchEvent(AppEvent.NTF_GOTO_GAME);
      for (const [seat, [battery, chip, conch, canon_mul, canon_pow, face]] of players.entries()) {
        const user_id = seat === mine ? ME : 100 + seat;
        const userInfo = Object.assign(new KKUSERINFO(), {
          user_id,
          battery,
          chip,
          conch,
          nick: '深海小霸王',
          tamsu_id: 880021 + seat,
        });
        Object.assign(userInfo, { avatar: FACES[face], avatarurl: 'x' });
        GameModel.userList.set(user_id, Object.assign(new KKFISHUSERINFO(), { seatId: seat, userInfo }));
        GameModel.allPlayerBoardInfo.push(Object.assign(new KKPLAYERBOARDINFO(), { player_id: user_id, canon_mul, canon_pow }));
        room.seats.initPlayerInfo(seat, userInfo);
        dispatchEvent(AppEvent.NTF_UPDATE_PALYER_BOARD_INFO, user_id);
      }
      room.scheduleOnce(() => then(room), 0.4);
    });
  };
}

function fireAll({ seats }: MainLayer): void {
  for (const [seat, angle] of [-6, 64, 215, 145].entries()) seats.turretFire(seat, angle, true);
}

function openControls(): void {
  GameModel.isAutoFire = true;
  ViewModel.autoFireTime = 583;
  dispatchEvent(AppEvent.NTF_AUTO_FIRE);
  dispatchEvent(AppEvent.NTF_SHOW_CHANGE_BATTERY_ITEM);
}
function openDetails({ roleLayer }: MainLayer): void {
  for (const node of roleLayer!.children) {
    const info = node.get(RoleInfo);
    info?.onClickHead({} as TouchEvent, node.name.replace('role_', ''));
  }
}
function openMenu({ navigateLayer }: MainLayer): void {
  const pack = { type: ENUM_GIFT_PACK_TYPE.rechargeOffer, subposition: 100, red: 1 };
  HallModel.setGiftPackList([Object.assign(new KKGIFTPACKINFO(), pack)]);
  dispatchEvent(AppEvent.NTF_UPDATE_GIFT_PACK_LIST);
  navigateLayer!.get(NavigateLayer)!.onClickSelectBtn();
}
function marks({ seats }: MainLayer): void {
  seats.onPlayerAntiAddict(1, Object.assign(new KKPLAYERBOARDINFO(), { rest: true }));
  seats.onPlayerAntiAddict(2, Object.assign(new KKPLAYERBOARDINFO(), { antia: true }));
  seats.onPlayerUnlockMul(0, 500);
  seats.onPlayerMultiple(3, 1000, true);
  GameModel.showBossTime = { type: FISH.KING, time: GameModel.passTime / 100 + 950 };
  dispatchEvent(AppEvent.NTF_OPEN_BOSS_COME_TIME);
  dispatchEvent(AppEvent.NTF_OPEN_FISH_MORATORIUM, { remain: 20 });
}

/** Shows a turret skin with all its barrels. */
function skin(node: Node): void {
  const battery = node.get(Battery)!;
  node.scale = 3;
  battery.setShadowVisible(true);
  battery.setOthersVisible(true);
  battery.cannonRotation(20, 1);
  battery.scheduleOnce(() => [0, 1, 2].forEach(barrel => void battery.fire(barrel)), 1.25);
}

export default {
  ...Object.fromEntries(Array.from({ length: 12 }, (_, i) => [`prefab/cannon/prefab_cannon_${i + 1}`, skin])),
  'game/prefab_game': {
    controls: table(0, openControls),
    controlsRight: table(3, openControls),
    details: table(0, openDetails),
    marks: table(0, marks),
    menu: table(0, openMenu),
    bottom: table(0, fireAll),
    top: table(2, ({ seats }) => seats.rotateMyTurret({ x: 640, y: 360 })),
    empty: table(1, undefined, []),
  },
} satisfies Samples;

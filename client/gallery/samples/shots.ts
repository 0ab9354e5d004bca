import { type Component, loop, type Node, now } from '#engine';
import { touch } from '#engine/touch';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKRECEICEBULLETINFO, KKSHOTBULLETINFO, KKSTARTGAMEINFO, type SKILL_ID } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { MainLayer } from '#fish/MainLayer';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import type { WireFish } from '#fish/Net/Socket/game/types';
import { onBoardInfo } from '#fish/Net/Socket/ParseTcpMsgGame';
import type { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import { KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { addListener, dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Samples } from '../main.ts';

const ME = 7;
const UPTIME = 60_000;
const idOf = (seat: number): number => (seat === GameModel.myRealSeat ? ME : 100 + seat);

const shoal = (count: number): WireFish[] =>
  Array.from({ length: count }, (_, i) => [
    UPTIME / 100 - 30 - ((i * 53) % 140),
    100 + i,
    i % 7 ? 119 + (i % 29) : 211 + (i % 9),
    -1,
    601 + ((i * 37) % 405),
    [0, 0],
  ]);

interface Setting {
  seat?: number;
  /** Turret skins by seat. */
  skins?: number[];
  power?: number;
  play: (room: MainLayer) => void;
}

function table({ seat: mine = 0, skins = [1, 2, 3, 6], power = 1, play }: Setting) {
  return (page: Node): void => {
    page.setPosition(0, 0);
    const room = page.children[1].get(MainLayer)!;
    GameConfig.init(() => {
      AccountModel.myId = ME;
      GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100, table_id: 1, seat_no: mine });
      dispatchEvent(AppEvent.NTF_GOTO_GAME);
      for (const [seatId, battery] of skins.entries()) {
        const userInfo = Object.assign(new KKUSERINFO(), { user_id: idOf(seatId), battery, chip: 125_860, conch: 366 });
        GameModel.userList.set(idOf(seatId), Object.assign(new KKFISHUSERINFO(), { seatId, userInfo }));
        room.seats.initPlayerInfo(seatId, userInfo);
      }
      const board = skins.map((_, seat) => ({ u: idOf(seat), m: 100, p: power, b: 0 }));
      const map = { id: 1, fishs: shoal(54) };
      onBoardInfo({ timestamp: now(), start_ms: 1, end_ms: 300_000, uptime: UPTIME, board, map });
      ViewModel.myCurShowChip = 125_860;
      addListener(AppEvent.REQ_LOCK_FISH, event => echo(room, event.getUserData()), table);
      later(60, () => play(room));
    });
  };
}
/** Calls `act` after a number of steps. */
function later(steps: number, act: () => void): void {
  if (steps > 0) loop.later(() => later(steps - 1, act));
  else act();
}
function echo(room: MainLayer, { fishIds, ty, u }: { fishIds: number[]; ty: number; u: number }): void {
  later(2, () => room.field.lockFish(GameModel.userList.get(u)!.seatId, fishIds, 0, ty, u));
}

/** All players fire in different directions. */
function burst(room: MainLayer): void {
  let bid = 0;
  const others = (): void => {
    bid++;
    for (const seat of [0, 1, 2, 3]) {
      if (seat === GameModel.myRealSeat) continue;
      const a = (seat < 2 ? 0 : 180) + 50 * Math.sin(bid / 5 + seat * 2);
      const bullet = Object.assign(new KKSHOTBULLETINFO(), { a, b: bid, s: 1000, x: 0, i: -1 });
      room.field.onPlayerShot(Object.assign(new KKRECEICEBULLETINFO(), { playerId: idOf(seat), bullets: [bullet] }));
    }
    later(11, others);
  };
  others();
  touch.start(0, { x: 700, y: 500 });
}
const speed = (mc: number) => (room: MainLayer) =>
  room.field.speedSkill({ player: 0, userId: ME, time: GameModel.passTime, total: 20_000, remain: 20_000, mc, ghost: 0 });

const skill =
  (id: SKILL_ID, act: (button: RoleSkill) => void = () => {}) =>
  (node: Node) => {
    GameConfig.init(() => {
      const button = node.components.find((c): c is Component & RoleSkill => 'skillId' in c)!;
      AccountModel.myId = ME;
      node.scale = 3;
      button.setSkillId(id);
      act(button);
    });
  };

export default {
  'gallery/shots': {
    burst: table({ play: burst }),
    top: table({ seat: 2, play: burst }),
    strong: table({ skins: [8, 9, 10, 12], power: 3, play: burst }),
    lock: table({ play: room => room.field.lockSkill(0, GameModel.passTime, 20_000, 20_000, ME) }),
    twin: table({ skins: [4, 1, 1, 1], play: speed(1) }),
    spread: table({ skins: [9, 1, 1, 1], play: speed(3) }),
    blast: table({ skins: [8, 1, 1, 1], play: speed(10) }),
    freeze: table({
      play(room) {
        room.field.frozenSkill(0, 0, 10_000, 10_000);
        room.field.allScreenFrozen();
      },
    }),
    short: table({
      play(room) {
        ViewModel.myCurShowChip = 10;
        GameModel.myBoardInfo.canon_mul = 1000;
        HallModel.roomList = [{ room_id: 1100, multiple: [1, 10, 1000], power: [1] } as never];
        room.field._fire([{ x: 600, y: 600 }]);
      },
    }),
  },
  'game/prefabVORN/prefab_skill': {
    cards: skill(0, () => HallModel.setPlayerProp(ME, { ac: 12 })),
    price: skill(3),
    running: skill(3, button => button.skillLocking(20_000, 12_000)),
    disabled: skill(0, button => button.setEnable(false)),
    frozen: skill(1, button => button.showFreeze(6000, 10_000)),
  },
} satisfies Samples;

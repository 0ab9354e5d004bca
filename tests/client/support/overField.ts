import { type Node, resources, scene } from '#engine';
import { advance } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKSTARTGAMEINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { ActionLayer } from '#fish/View/Game/ActionLayer';
import { ENUM_SELF_LOCATION, KKFISHUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { bootMain } from '#main/testing';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Effects } from '#res/game/room/effects';
import { modules } from '../../../client/resources';

/** The effects layer over a table whose seats are scripted. */

const NEEDED = /game\/(prefabVORN\/prefab|prefabVORN\/harpoon|particleVORN)|common\/dataVORN/;
export const idOf = (seat: number): number => 100 + seat;

export async function playOver({ seat: own = 0, players = [0, 1, 2, 3] } = {}) {
  const { lines } = bootMain();
  resources.add({ modules });
  await resources.importAll(path => NEEDED.test(path));
  WindowUtil.init();
  for (const model of [GameModel, ViewModel, HallModel]) model.reset();
  GameConfig.init(() => {});
  advance(100);
  AccountModel.myId = idOf(own);
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100, table_id: 1, seat_no: own });
  for (const seatId of players) GameModel.userList.set(idOf(seatId), Object.assign(new KKFISHUSERINFO(), { seatId }));

  const node = Effects({});
  const layer = node.get(ActionLayer)!;
  const turret = (seat: number) => ({ ...GameConfig.posTurrets[GameConfig.getTopoSeat(seat)] });
  layer.setDelegate({
    getTurretPos: turret,
    getHeadWordPos: seat => ({ x: turret(seat).x < 640 ? 118 : 1162, y: turret(seat).y < 360 ? 36 : 684 }),
  });
  scene.root.add(node);
  layer.refreshView();

  const sounds: string[] = [];
  MusicUtil.playEffectMusic = path => void sounds.push(path);
  return {
    layer,
    node,
    lines,
    sounds,
    turret,
    /** Effects that are there now, by name. */
    shown: (name: string): Node[] => node.children.filter(child => child.name === name),
  };
}

/** Where it was last, before it went. */
export function follow(node: Node): { x: number; y: number } {
  let last = { x: node.x, y: node.y };
  for (let step = 0; step < 450 && node.valid && node.parent; step++) {
    last = { x: node.x, y: node.y };
    advance(1000 / 45);
  }
  return last;
}

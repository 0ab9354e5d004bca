import { Node, scene } from '#engine';
import { advance } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { ActionLayer } from '#fish/View/Game/ActionLayer';
import type { RoleLayer } from '#fish/View/Game/RoleLayer';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseModel } from '#main/Models/BaseModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { Effects } from '#res/game/effects/effects';
import { preload, type Seating, setTable } from './seating.ts';

/** Opens only the effects layer, with fake seats. */

const NEEDED = /game\/(prefabVORN\/(prefab|harpoon|pirateShip)|particleVORN)/;

export async function playOver(seating?: Seating) {
  await preload(NEEDED);
  const { lines } = setTable(seating);
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;

  const flights = scene.root.add(new Node());
  const node = Effects({ flights });
  const layer = node.get(ActionLayer)!;
  const turret = (seat: number) => ({ ...GameConfig.posTurrets[GameConfig.getTopoSeat(seat)] });
  const seats: Partial<RoleLayer> = {
    top: { offersTreasure: false } as RoleLayer['top'],
    getTurretPos: turret,
    getHeadWordPos: seat => ({ x: turret(seat).x < 640 ? 118 : 1162, y: turret(seat).y < 360 ? 36 : 684 }),
  };
  layer.setDelegate({ seats: seats as RoleLayer, effects: layer });
  scene.root.add(node);
  layer.refreshView();

  const sounds: string[] = [];
  MusicUtil.playEffectMusic = path => void sounds.push(path);
  return {
    layer,
    node,
    flights,
    lines,
    sounds,
    turret,
    /** The nodes of current effects with this name. */
    shown: (name: string): Node[] => [...flights.children, ...node.children].filter(child => child.name === name),
  };
}

/** Waits until a node is removed. Returns its last position. */
export function follow(node: Node): { x: number; y: number } {
  let last = { x: node.x, y: node.y };
  for (let step = 0; step < 450 && node.valid && node.parent; step++) {
    last = { x: node.x, y: node.y };
    advance(1000 / 45);
  }
  return last;
}

import { type Node, type Point, Prefab, scene } from '#engine';
import { advance } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKPLAYERBOARDINFO, KKROOMINFO } from '#fish/Core/AppDef';
import { FishEntity } from '#fish/FishEntity';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import type { ActionLayer } from '#fish/View/Game/ActionLayer';
import { GameLayer } from '#fish/View/Game/GameLayer';
import { holderAim } from '#fish/View/Game/positions';
import type { RoleLayer } from '#fish/View/Game/RoleLayer';
import Shot from '#res/game/room/bullet';
import { Field } from '#res/game/room/field';
import Fish from '#res/game/sea/fish';
import { idOf, preload, ROOM, type Seating, setTable } from './seating.ts';

/** Opens the real play field alone, with scripted seats that note what the field tells their turrets. */

const NEEDED = /bullet_|frozen\/|path601/;

export interface Turn {
  seat: number;
  angle: number;
  fire?: boolean;
  barrel?: number;
}

interface Options extends Pick<Seating, 'seat' | 'width'> {
  chips?: number;
  multiple?: number;
  power?: number;
  /** The turret skin of each seat. */
  skins?: number[];
  seats?: Partial<RoleLayer>;
  effects?: Partial<ActionLayer>;
}

/** A fake layer with these functions. All others do nothing. */
const scripted = <T extends object>(operations: Partial<T>): T =>
  new Proxy(operations as T, { get: (known, name) => known[name as keyof T] ?? (() => undefined) });

export async function sitDown({
  seat: own = 0,
  width,
  chips = 100_000,
  multiple = 100,
  power = 1,
  skins = [],
  seats,
  effects = {},
}: Options = {}) {
  await preload(NEEDED);
  setTable({ seat: own, width });
  ViewModel.myCurShowChip = chips;
  const room = { room_id: ROOM, multiple: [100, 500, 1000, 2000], power: [1, 2, 3] };
  HallModel.roomList = [Object.assign(new KKROOMINFO(), room)];
  for (const seatId of [0, 1, 2, 3]) {
    Object.assign(GameModel.userList.get(idOf(seatId))!.userInfo, { battery: skins[seatId] ?? 1, multiple: 2000, chip: chips });
    GameModel.allPlayerBoardInfo.push(
      Object.assign(new KKPLAYERBOARDINFO(), { player_id: idOf(seatId), canon_mul: multiple, canon_pow: power, bullet_num: 0 }),
    );
  }

  const turns: Turn[] = [];
  const heading = [0, 0, 0, 0];
  const turrets: Partial<RoleLayer> = {
    getTurretPos: seat => ({ ...GameConfig.posTurrets[GameConfig.getTopoSeat(seat)] }),
    getTurretRotation: seat => heading[seat],
    turretFire(seat, angle, fire, barrel) {
      if (!barrel) heading[seat] = holderAim(seat, angle);
      turns.push({ seat, angle, fire, barrel });
    },
    getTurretShadowCount: () => 0,
    getTurretOtherCount: () => 0,
    getArmsState: () => -1,
  };
  const root = Field({});
  const field = root.get(GameLayer)!;
  field.setDelegate({ seats: scripted<RoleLayer>({ ...turrets, ...seats }), effects: scripted<ActionLayer>(effects) });
  scene.root.add(root);
  field.refreshView();
  for (const skin of [1, ...skins]) GameEntityModel.setBulletPrefab(skin, new Prefab('shot', () => Shot(skin)));

  return {
    field,
    turns,
    /** Adds a fish that doesn't move. */
    fish(id: number, { x, y }: Point, type = 119): FishEntity {
      const fish = Fish(GameConfig.getFishResByType(type)).get(FishEntity)!;
      Object.assign(fish, { id, type, fishData: GameConfig.fishConfig[type], notMove: true, delegate: field, inScreen: true });
      fish.node.setPosition(x, y);
      field.addFish(fish);
      GameEntityModel.pushInScreenFishList(id);
      return fish;
    },
  };
}

export type Table = Awaited<ReturnType<typeof sitDown>>;

/** Runs a number of steps. */
export const step = (count = 1): void => {
  for (let i = 0; i < count; i++) advance(1000 / 45);
};
export const bullets = (): Node[] => [...GameEntityModel.bulletList.values()];

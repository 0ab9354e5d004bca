import { type Node, now, scene } from '#engine';
import { advance } from '#engine/testing';
import { KKCATCHFISHINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { FishEntity } from '#fish/FishEntity';
import { MainLayer } from '#fish/MainLayer';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import type { WireFish as FullFish } from '#fish/Net/Socket/game/types';
import { onBoardInfo } from '#fish/Net/Socket/ParseTcpMsgGame';
import type { EventName, Events } from '#main/Event/EventTable';
import { addListener, dispatchEvent, removeAllListeners } from '#main/Event/EventWrapper';
import { idOf, preload, type Seating, setTable } from './seating.ts';

/** Opens the real room while the test simulates the server. */

export const STEP = 1000 / 45;
/** A fish as the server sends it. Missing values have defaults. */
export type WireFish = [start: number, id: number, type: number, sub?: number, path?: number, offset?: [number, number]];

const needed = /scene\/game|game\/prefab_game|prefabVORN|bgVORN|fishs|path\/path(4|60|7|1005)/;
/** Loads data and prefabs before the tests, because this takes real time. */
export const getReady = (): Promise<void> => preload(needed);

interface Call {
  name: string;
  args: any[];
  at: number;
}
let ear = {};

export function openRoom(seating?: Seating) {
  removeAllListeners(ear);
  ear = {};
  setTable(seating);
  scene.load('game');
  advance(100);

  const room = find(MainLayer);
  const calls: Call[] = [];
  const start = now();
  const note =
    (name: string) =>
    (...args: any[]) => {
      calls.push({ name, args, at: Math.round(now() - start) });
      return name === 'getTurretPos' ? { x: 350, y: 60 } : undefined;
    };
  const noted = new Proxy<any>({}, { get: (_, name) => note(String(name)) });
  room.field.setDelegate({ seats: noted, effects: noted });
  dispatchEvent(AppEvent.NTF_GOTO_GAME);
  return {
    room,
    calls,
    /** Time since the room was opened in ms, like `at` in calls. */
    now: () => Math.round(now() - start),
    called: (name: string) => calls.filter(call => call.name === name).map(call => call.args),
    hear<K extends EventName>(name: K): Events[K][] {
      const heard: Events[K][] = [];
      addListener(name, event => heard.push(event.getUserData()), ear);
      return heard;
    },
  };
}
export type Room = ReturnType<typeof openRoom>;

const find = (type: typeof MainLayer): MainLayer => {
  const below = (node: Node): MainLayer | null => {
    for (const child of node.children) {
      const found = child.get(type) ?? below(child);
      if (found) return found;
    }
    return null;
  };
  return below(scene.root)!;
};

/** Simulates the server's message about the whole table, `uptime` ms after the start of the scene. */
export function board(fishs: WireFish[], { uptime = 0, map = 1, seats = [0, 1, 2, 3], tide = undefined as any } = {}): void {
  const rows = fishs.map(([at, id, type, sub = -1, path = 601, offset = [0, 0]]): FullFish => [at, id, type, sub, path, offset]);
  onBoardInfo({
    timestamp: now(),
    start_ms: 1,
    end_ms: 300_000,
    uptime,
    board: seats.map(seat => ({ u: idOf(seat), m: 100, p: 1, b: 0 })),
    map: { id: map, fishs: rows, ...(tide && { tide }) },
  });
}

export const fish = (id: number): FishEntity => GameEntityModel.getFishById(id)!.get(FishEntity)!;
export const alive = (): number[] => [...GameEntityModel.fishList.keys()].sort((a, b) => a - b);

/** Simulates a catch. The shot has hit the first fish, and the others are caught with it. */
export function caught(seat: number, ids: number[], more: Partial<KKCATCHFISHINFO> = {}): void {
  const hitFall = ids.map((fishId, i) => ({ fishId, hitAward: { c: 100 + i }, goldPool: 0 }));
  const info = { userId: idOf(seat), fishId: ids[0], fishList: ids, hitFall, wh: undefined, changeHitAward: { c: 500 }, ...more };
  dispatchEvent(AppEvent.NTF_PLAYER_CATCH_FISH, Object.assign(new KKCATCHFISHINFO(), info));
}

/*
 * Reads the timing of a scene and what swims in it: single fish, formations and freezes.
 * `setClock` has to run first, since fish and freezes use the start time it stores. Fish are added
 * to the map, a formation is either stored or announced, and a freeze may extend the scene and
 * replaces the set of frozen fish.
 */
import { now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import {
  KKFISHFROZENINFO,
  KKFISHINFO,
  KKFISHTIDECONFIG,
  KKFISHTIDEDETAILINFO,
  KKFISHTIDEINFO,
  KKSCENETIME,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Freeze, SceneClock, WireFish, WireTide } from './types.ts';

/** Sets the clock of the room. */
export function setClock({ start_ms, end_ms, uptime }: SceneClock): void {
  // The time is read once, so that both stored values match exactly.
  const time = now();
  GameModel.boardNowTime = time;
  GameModel.sceneTime = Object.assign(new KKSCENETIME(), { start_ms, end_ms, uptime });
  GameModel.foreGroundInfo = { uptime, nowTime: time, scenellTime: end_ms - start_ms };
}

/**
 * The wire format is a list, so the position of each value decides its meaning. Without an offset,
 * the fish gets 0, 0.
 */
export function fishOf([start_time, fish_id, fish_type, sub_type, path, offset]: WireFish): KKFISHINFO {
  const [x, y] = offset ?? [0, 0];
  const sceneTime = GameModel.sceneTime.start_ms;
  return Object.assign(new KKFISHINFO(), { start_time, fish_id, fish_type, sub_type, path, offset: { x, y }, sceneTime });
}

export function parseFish(fishs: WireFish[] = []): void {
  // Adds to the fish already on the map; a missing list adds nothing.
  GameModel.mapInfo.fishs.push(...fishs.map(fishOf));
}

/** Reads a formation of fish. It starts immediately, or later if `keep` is true. */
export function parseTide(tide: WireTide | undefined, keep: boolean): void {
  if (!tide) return;
  const [[tide_type, start_time, start_fish_id, groups], gone] = tide;
  // A formation without groups changes nothing, not even the stored time.
  if (!groups?.length) return;
  // The start is multiplied by 100, so a `start_time` of 25 is stored as 2500.
  GameModel.tideTime = 100 * start_time;
  const fish_configs = groups.map(([fish_type, fish_count, sub_type]) =>
    Object.assign(new KKFISHTIDECONFIG(), { fish_type, fish_count, sub_type }),
  );
  const detailInfo = { ...new KKFISHTIDEDETAILINFO(), tide_type, start_time, start_fish_id, fish_configs };
  const info = Object.assign(new KKFISHTIDEINFO(), { detailInfo, fish_id_list: gone ?? [] });
  if (keep) GameModel.mapInfo.tide = info;
  else dispatchEvent(AppEvent.NTF_REFRESH_FISH_TIDE, info);
}

export function onParsFrozenSkill({ u, p, s, f = [], end_ms }: Freeze): void {
  // A new end also changes the length, which must stay the difference to the start: a start of
  // 1000 and an end of 66000 give 65000.
  if (end_ms) {
    GameModel.sceneTime.end_ms = end_ms;
    GameModel.foreGroundInfo.scenellTime = end_ms - GameModel.sceneTime.start_ms;
  }
  // The message replaces the earlier freeze, so fish it does not list are no longer frozen.
  GameModel.removeAllFrozenFish();
  const player = GameModel.seatOf(u ?? -1);
  // The comparison with null lets seat 0 count as a player. The event for the scene below needs no
  // seat.
  if (p?.a && player !== null) dispatchEvent(AppEvent.NTF_FROZEN_SKILL, { a: p.a, r: p.r, t: p.t, player });
  if (s?.a) dispatchEvent(AppEvent.NTF_FROZEN_SCENE_SCHEDULE, { a: s.a, r: s.r, t: s.t });
  // All fish of a group share its times, so a group with fish 1 and 2 gives two entries that
  // differ only in `fishId`.
  for (const { f: fishs, t, d, h } of f)
    for (const fishId of fishs)
      GameModel.addFrozenFish(Object.assign(new KKFISHFROZENINFO(), { fishId, uptime: t, duration: d, historyTime: h }));
}

import { GameConfig } from '../../../Config/GameConfig.ts';
import { KKFISHINFO, type KKFISHTIDEDETAILINFO } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** Type of the wave that doesn't need a data file. */
export const LANES_TIDE = 3;
const SPEED = 80;

/** The path of formations from files, the distance between its points, and the position of the first fish. */
const LANE = 7;
const LANE_STEP = 6;
const HEAD = 40;

/** Positions by "fish_group_member": distance behind the start, and height. */
export type Formation = Record<string, [x: number, y: number]>;

/** Returns the path and the start time of a fish. Group and member are counted from 0. Null means that there is no such fish. */
type Place = (group: number, member: number) => Partial<KKFISHINFO> | null;

function members({ start_fish_id, fish_configs }: KKFISHTIDEDETAILINFO, place: Place): KKFISHINFO[] {
  const { start_ms: sceneTime } = GameModel.sceneTime;
  let fish_id = start_fish_id;
  return fish_configs.flatMap(({ fish_type, fish_count, sub_type }, group) =>
    Array.from({ length: fish_count }, (_, member) => {
      const own = place(group, member);
      const record = { fish_type, sub_type, fish_id: fish_id++, sceneTime, speed: SPEED };
      return own && Object.assign(new KKFISHINFO(), record, own);
    }).filter(record => record !== null),
  );
}

/**
 * The first three groups swim in pairs, each on two lanes. All others swim on the middle lane. Times are in tenths of a second.
 */
export const laneTide = (tide: KKFISHTIDEDETAILINFO): KKFISHINFO[] =>
  members(tide, (group, member) =>
    group < 3
      ? { path: 2 * group + (member % 2), start_time: tide.start_time + 10 * Math.ceil((member + 1) / 2) }
      : { path: 6, start_time: tide.start_time + 60 * (group - 2) },
  );

/** A formation that crosses the field without changing its shape. */
export function figureTide(tide: KKFISHTIDEDETAILINFO, formation: Formation): KKFISHINFO[] {
  const secondsAPoint = (100 * GameConfig.moveTime) / SPEED;
  return members(tide, (group, member) => {
    const at = formation[`fish_${group + 1}_${member + 1}`];
    if (!at) return null;
    const behind = ((at[0] - HEAD) / LANE_STEP) * secondsAPoint * 10;
    return { path: LANE, offset: { x: 0, y: at[1] }, start_time: tide.start_time + behind };
  });
}

import { GameConfig } from '../../../Config/GameConfig.ts';
import { KKFISHINFO, type KKFISHTIDEDETAILINFO } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** Kind of tide that needs no file. */
export const LANES_TIDE = 3;
const SPEED = 80;

/** The lane on which formations from files swim, its points, and the distance of the head. */
const LANE = 7;
const LANE_STEP = 6;
const HEAD = 40;

/** Places by "fish_group_member": distance behind the head's start, and height. */
export type Formation = Record<string, [x: number, y: number]>;

/** Where and when a member swims, group and member counted from 0; nothing for a missing one. */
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

/** Three groups in pairs on two lanes each, the others on the middle one. Times in tenths of a second. */
export const laneTide = (tide: KKFISHTIDEDETAILINFO): KKFISHINFO[] =>
  members(tide, (group, member) =>
    group < 3
      ? { path: 2 * group + (member % 2), start_time: tide.start_time + 10 * Math.ceil((member + 1) / 2) }
      : { path: 6, start_time: tide.start_time + 60 * (group - 2) },
  );

/** A figure that crosses the field in its shape. */
export function figureTide(tide: KKFISHTIDEDETAILINFO, formation: Formation): KKFISHINFO[] {
  const secondsAPoint = (100 * GameConfig.moveTime) / SPEED;
  return members(tide, (group, member) => {
    const at = formation[`fish_${group + 1}_${member + 1}`];
    if (!at) return null;
    const behind = ((at[0] - HEAD) / LANE_STEP) * secondsAPoint * 10;
    return { path: LANE, offset: { x: 0, y: at[1] }, start_time: tide.start_time + behind };
  });
}

/*
 * Turns the description of one wave into fish records, group by group, with the path, height and
 * delay that `placeInTide` gives to each member.
 */
import { KKFISHINFO, type KKFISHTIDEDETAILINFO } from '../../../Core/AppDef.ts';
import { type Formation, placeInTide, TIDE_SPEED } from '../../../Core/Def/tides.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** The fish of a wave. Their ids follow each other, also if the formation has no place for some. */
export function fishOfTide(tide: KKFISHTIDEDETAILINFO, formation: Formation): KKFISHINFO[] {
  const { tide_type, start_time, start_fish_id, fish_configs } = tide;
  const { start_ms: sceneTime } = GameModel.sceneTime;
  let fish_id = start_fish_id;
  return fish_configs.flatMap(({ fish_type, fish_count, sub_type }, group) =>
    Array.from({ length: fish_count }, (_, member) => {
      const place = placeInTide(tide_type, formation, group, member);
      // The id is taken before the check for a place, so a member without one still uses up its
      // id: from 100, with no place for the second, the records get 100 and 102.
      const record = { fish_type, sub_type, fish_id: fish_id++, sceneTime, speed: TIDE_SPEED };
      if (!place) return null;
      const { path, y, delay } = place;
      return Object.assign(new KKFISHINFO(), record, { path, offset: { x: 0, y }, start_time: start_time + delay });
    }).filter(record => record !== null),
  );
}

import { SECONDS } from '#main/Util/DateUtil';
import type { RankAwards, Ranked, RankPrize } from '../../../Net/Web/activities/types.ts';

/** No list is longer, whatever a range of prizes says. */
const MOST_PLACES = 1000;

export type Place = Partial<Ranked & RankPrize>;

/** Every place that has a player or a prize, from the first. */
export function placesOf(players: readonly Ranked[], ranges: RankAwards['list']): Place[] {
  const places: Place[] = [...players];
  for (const { rank: [from, to] = [1, 0], award, ratio } of ranges)
    for (let rank = Math.max(1, from); rank <= Math.min(to, MOST_PLACES); rank++)
      places[rank - 1] = { ...places[rank - 1], award, ratio };
  return Array.from(places, place => place ?? {});
}

/** The largest unit only; a day or an hour that has begun counts. */
export function durationText(seconds: number): string {
  if (seconds >= SECONDS.day) return `${Math.floor(seconds / SECONDS.day) + 1}天`;
  if (seconds >= SECONDS.hour) return `${Math.floor(seconds / SECONDS.hour) + 1}小时`;
  return seconds >= 60 ? `${Math.floor(seconds / 60)}分钟` : `${Math.max(0, Math.floor(seconds))}秒`;
}

export const shareText = (ratio?: number): string => (ratio ? `瓜分奖池${Math.round(ratio * 10_000) / 100}%` : '0%');

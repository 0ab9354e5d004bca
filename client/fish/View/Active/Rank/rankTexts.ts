import { SECONDS } from '#main/Util/DateUtil';
import type { RankAwards, Ranked, RankPrize } from '../../../Net/Web/activities/types.ts';

/** Maximum length of the list, even if the prizes cover more ranks. */
const MOST_PLACES = 1000;

export type Place = Partial<Ranked & RankPrize>;

/** All ranks that have a player or a prize, starting with the first. */
export function placesOf(players: readonly Ranked[], ranges: RankAwards['list']): Place[] {
  const places: Place[] = [...players];
  for (const { rank: [from, to] = [1, 0], award, ratio } of ranges)
    for (let rank = Math.max(1, from); rank <= Math.min(to, MOST_PLACES); rank++)
      places[rank - 1] = { ...places[rank - 1], award, ratio };
  return Array.from(places, place => place ?? {});
}

/** Returns only the largest unit. Days and hours are rounded up. */
export function durationText(seconds: number): string {
  if (seconds >= SECONDS.day) return `${Math.floor(seconds / SECONDS.day) + 1}天`;
  if (seconds >= SECONDS.hour) return `${Math.floor(seconds / SECONDS.hour) + 1}小时`;
  return seconds >= 60 ? `${Math.floor(seconds / 60)}分钟` : `${Math.max(0, Math.floor(seconds))}秒`;
}

export const shareText = (ratio?: number): string => (ratio ? `瓜分奖池${Math.round(ratio * 10_000) / 100}%` : '0%');

import { type Goal, GoalStatus } from '#fish/Net/Web/activities/types';
import { refuse } from '../net/requests.ts';
import type { User } from '../world.ts';
import { Phase } from './activity.ts';
import type { Deed, Deeds } from './deeds.ts';

/** What a goal counts: actions since the activity's start, or the player's highest multiple. */
export type Measure = Deed | 'multiple';

export const measure = (what: Measure, user: User, deeds: Deeds): number =>
  what === 'multiple' ? user.multiple : (deeds[what] ?? 0);

/** The state of a goal. If it was reached in time, the award can still be claimed after the end. */
export function goalOf(id: number, reached: number, target: number, phase: Phase, claimed: number[]): Goal {
  const schedule = phase === Phase.coming ? 0 : Math.min(reached, target);
  const open = { [Phase.coming]: GoalStatus.notBegun, [Phase.running]: GoalStatus.underWay, [Phase.ended]: GoalStatus.over }[
    phase
  ];
  const status = claimed.includes(id) ? GoalStatus.claimed : schedule >= target ? GoalStatus.claimable : open;
  return { id, schedule, target, status };
}

export const isClaimable = ({ status }: { status: number }): boolean => status === GoalStatus.claimable;

export const NOT_CLAIMABLE = refuse(2, '任务尚未完成，或奖励已经领取');

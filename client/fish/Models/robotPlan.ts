import { now, random } from '#engine';
import { log } from '#platform';
import type { RobotPlan, WarheadPlan } from '../Config/rows.ts';
import { ENUM_ROBOT_ACTION, KKROBOTACTIONINFO } from '../Core/AppDef.ts';

const { kFire, kLock, kSpeed, kSilence, kWarhead, kChangeMul } = ENUM_ROBOT_ACTION;

/** Maximum duration of firing, and duration of a skill, in ms. */
const SPELL = 20_000;

/** Chooses an entry at random, according to the weights. */
function byWeight<T>(entries: T[], weight: (entry: T) => number, draw = random()): T | undefined {
  let sum = 0;
  return entries.find(entry => {
    sum += weight(entry);
    return draw <= sum;
  });
}

export const _getPlanByWeight = <T extends { weights: number }>(plans: T[]): T =>
  plans.length === 1 ? plans[0] : (byWeight(plans, plan => plan.weights) ?? plans[plans.length - 1]);

/** A random whole number, starting from the first value of the range. */
export const outOf = ([low, high]: number[]): number => Math.floor(random() * (high - 1)) + low;

const step = (action: ENUM_ROBOT_ACTION, values: Partial<KKROBOTACTIONINFO>): KKROBOTACTIONINFO =>
  Object.assign(new KKROBOTACTIONINFO(action, 10, now()), values);

export interface Drawn {
  action: KKROBOTACTIONINFO;
  /** Type and timing of the warhead, if that is the action. */
  warhead?: WarheadPlan;
}

/** Chooses the next action of a robot. Without a plan, it fires. */
export function drawAction(plan: RobotPlan | null): Drawn {
  const name = plan && byWeight(plan.actions, ([, weight]) => weight)?.[0];
  if (plan && name === 'SKILL1') {
    const skill = _getPlanByWeight(plan.SKILL1);
    const times = outOf(skill.times);
    const [least, most] = skill.interval;
    const interval = Math.floor(1000 * (least + random() * (most - least)));
    const time = SPELL * times + (times - 1) * interval;
    return { action: step(skill.opts[0][0] === 'ac' ? kLock : kSpeed, { times, interval, time }) };
  }
  if (plan && name === 'WARHEAD') {
    const warhead = _getPlanByWeight(plan.WARHEAD);
    return { action: step(kWarhead, { times: outOf(warhead.times) }), warhead };
  }
  if (plan && name === 'WATCH') {
    const [least, most] = _getPlanByWeight(plan.WATCH).waiting;
    return { action: step(kSilence, { time: Math.floor(random() * (most - 1) * 1000) + 1000 * least }) };
  }
  if (plan && name === 'MULTI') {
    const { opts, waiting } = _getPlanByWeight(plan.MULTI);
    const draw = random();
    const [mul] = byWeight(opts, ([, weight]) => weight, draw) ?? opts[0];
    log(`机器人行为>>>>>>: ${JSON.stringify(opts)} ${draw}`);
    return { action: step(kChangeMul, { mul, interval: outOf(waiting) }) };
  }
  return { action: step(kFire, { time: Math.floor(SPELL * random()) }) };
}

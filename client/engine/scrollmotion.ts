/** A movement of the content without a finger. It is called in each step and returns whether it continues. */
export type Motion = (dt: number) => boolean;

/** The position along the scrolling axis, from 0 to a maximum. */
export interface Track {
  at: number;
  readonly max: number;
}

const FRICTION = 3;
const SLOW = 12;
const SPRING = 14;

export const inRange = (track: Track, at: number): number => Math.min(Math.max(at, 0), track.max);

/** Beyond the ends, the content follows the finger at half speed. */
export const soften = (track: Track, pull: number): number => (pull + inRange(track, pull)) / 2;
/** The inverse of `soften`. */
export const harden = (track: Track, at: number): number => 2 * at - inRange(track, at);

/** Moves back to the end, without overshooting it. */
export function springBack(track: Track, speed = 0): Motion {
  const end = speed > 0 || track.at > track.max;
  const from = track.at - (end ? track.max : 0);
  const outwards = end ? Math.max(0, speed) : Math.min(0, speed);
  let t = 0;
  return dt => {
    t += dt;
    const away = (from + (outwards + SPRING * from) * t) * Math.exp(-SPRING * t);
    const going = Math.abs(away) > 0.5;
    track.at = (end ? track.max : 0) + (going ? away : 0);
    return going;
  };
}

/** Continues with the speed of the finger and slows down. */
export function glide(track: Track, startSpeed: number): Motion {
  let speed = startSpeed;
  let back: Motion | null = null;
  return dt => {
    if (back) return back(dt);
    speed *= Math.exp(-FRICTION * dt);
    track.at += speed * dt;
    if (track.at !== inRange(track, track.at)) {
      back = springBack(track, speed);
      return true;
    }
    return Math.abs(speed) > SLOW;
  };
}

/** Moves to a position in a given time, and slows down on the way. */
export function glideTo(track: Track, target: number, seconds: number): Motion {
  const from = track.at;
  let t = 0;
  return dt => {
    t += dt;
    const going = t < seconds - 1e-9;
    const rest = going ? (1 - t / seconds) ** 3 : 0;
    // the content may have become shorter meanwhile
    track.at = inRange(track, target) * (1 - rest) + from * rest;
    return going;
  };
}

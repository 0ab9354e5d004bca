import type { KKPLAYERBOARDINFO } from '../../../Core/AppDef.ts';
import type { PlayerLockLayer } from '../Skills/PlayerLockLayer.ts';

/** How many times the normal price a shot costs. Some skills have stronger bullets, or more of them. */
export const skillFactor = (skill: PlayerLockLayer | undefined): number =>
  skill?.node.active ? skill.mc * (skill.ghost + 1) : 1;

/** The price of a shot in chips, for all its bullets together. */
export const shotCost = ({ canon_mul, canon_pow }: KKPLAYERBOARDINFO, skill: PlayerLockLayer | undefined): number =>
  canon_mul * canon_pow * skillFactor(skill);

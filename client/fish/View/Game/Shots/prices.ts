import type { KKPLAYERBOARDINFO } from '../../../Core/AppDef.ts';
import type { PlayerLockLayer } from '../Skills/PlayerLockLayer.ts';

/** How many times its price a shot costs: a running skill may have stronger or more bullets. */
export const skillFactor = (skill: PlayerLockLayer | undefined): number =>
  skill?.node.active ? skill.mc * (skill.ghost + 1) : 1;

/** Chips for one shot of a turret, however many bullets it has. */
export const shotCost = ({ canon_mul, canon_pow }: KKPLAYERBOARDINFO, skill: PlayerLockLayer | undefined): number =>
  canon_mul * canon_pow * skillFactor(skill);

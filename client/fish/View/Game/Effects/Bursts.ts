/*
 * Shows two effects at the place of a fish, one picked by particle number and one for a seckill.
 * Both methods convert the field position to the screen and leave loading, scaling and adding to
 * the shared stage, which draws them in the layer of the flying coins.
 */
import { WindowUtil } from '#main/Util/WindowUtil';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { FISH_MUSIC_BOMB_1 } from '../../../Core/AppRes.ts';
import { FishSeckill } from '../FishEffect/FishSeckill.ts';
import { fieldToScreen } from '../positions.ts';
import type { EffectStage } from './EffectStage.ts';

const { PARTICLE } = ENUM_ZORDER;

/** Particle effects that are shared by several types of fish. */
const BURSTS: Record<number, number> = {
  1: 20,
  2: 20,
  11: 20,
  12: 20,
  3: 21,
  13: 21,
  4: 23,
  5: 23,
  14: 23,
  15: 23,
  20: 20,
  21: 21,
  22: 22,
  23: 23,
};
/** The effect with shells, which looks the same for all players. */
const SHELLS = 23;

/** Particle effects of fish that were caught. */
export class Bursts {
  constructor(private stage: EffectStage) {}

  showFishParticle = (seat: number, at: { x: number; y: number }, particle: number): void => {
    const kind = BURSTS[particle];
    if (!kind) return;
    // The suffix is 1 for this player and 2 for others: particle 1 at this player's seat gives
    // kind 20 and `..._boom_20_1`, while particle 4 gives kind 23 and no suffix.
    const metal = kind === SHELLS ? '' : `_${this.stage._getGoldOrSliver(seat)}`;
    const sound = FISH_MUSIC_BOMB_1;
    this.stage.spawnEffect(`game/prefabVORN/prefab_particle_coin_boom_${kind}${metal}`, {
      at: fieldToScreen(at),
      z: PARTICLE,
      flies: true,
      sound,
    });
  };
  showFishSeckillEffect = (at: { x: number; y: number }, seat: number): void => {
    const { x, y } = fieldToScreen(at);
    this.stage.spawnEffect('game/prefabVORN/prefab_seckill', {
      at: { x, y: y + 50 * WindowUtil.SCALE_FIT },
      z: PARTICLE,
      flies: true,
      show: node => node.get(FishSeckill)?.refreshView(seat),
    });
  };
}

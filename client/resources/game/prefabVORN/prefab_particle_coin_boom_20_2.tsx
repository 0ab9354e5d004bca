/*
 * Sets up the shared `CoinBoom` with nine pieces and no extra sparks.
 */
import { CoinBoom, METALS } from '../effects/coinBoom.tsx';

export default () => (
  <CoinBoom
    name="prefab_particle_coin_boom_20_2"
    animation="GoldCoinboom_M"
    pictures={METALS[2]}
    count={9}
    speed={330}
    seconds={0.9}
    size={0.6}
  />
);

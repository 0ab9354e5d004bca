/*
 * Sets up the shared `CoinBoom` with 16 pieces and no extra sparks.
 */
import { CoinBoom, METALS } from '../effects/coinBoom.tsx';

export default () => (
  <CoinBoom
    name="prefab_particle_coin_boom_21_1"
    animation="GoldCoinboom_L_2"
    pictures={METALS[1]}
    count={16}
    speed={430}
    seconds={1.1}
    size={0.75}
  />
);

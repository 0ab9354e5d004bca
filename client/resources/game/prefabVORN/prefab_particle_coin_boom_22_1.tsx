/*
 * Sets up the shared `CoinBoom` with 26 pieces, a `spread` and the unchanged `SPARKS`.
 */
import { CoinBoom, METALS, SPARKS } from '../effects/coinBoom.tsx';

export default () => (
  <CoinBoom
    name="prefab_particle_coin_boom_22_1"
    animation="GoldCoinboom_Boss"
    pictures={METALS[1]}
    count={26}
    speed={560}
    seconds={1.5}
    spread={100}
    size={0.9}
    sparks={SPARKS}
  />
);

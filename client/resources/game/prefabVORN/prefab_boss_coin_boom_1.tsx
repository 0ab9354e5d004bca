/*
 * Throws twelve coins with the METALS[1] pictures within one second.
 */
import { CoinBoom, METALS } from '../effects/coinBoom.tsx';

export default () => (
  <CoinBoom
    name="prefab_boss_coin_boom_1"
    animation="GoldCoin"
    pictures={METALS[1]}
    count={12}
    speed={380}
    seconds={1}
    size={0.7}
  />
);

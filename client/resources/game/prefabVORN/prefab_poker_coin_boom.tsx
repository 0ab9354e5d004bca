import { CoinBoom, METALS, SPARKS } from '../effects/coinBoom.tsx';

/** Coins that fly up from a turret. */
export default () => (
  <CoinBoom
    name="prefab_poker_coin_boom"
    animation="poker_CoinBoom"
    pictures={METALS[1]}
    count={18}
    speed={620}
    seconds={1.4}
    spread={22}
    size={0.7}
    sparks={{ ...SPARKS, angle: [70, 110], speed: [200, 500] }}
  />
);

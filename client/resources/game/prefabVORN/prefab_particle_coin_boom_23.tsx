import { CoinBoom, SPARKS } from '../effects/coinBoom.tsx';

/** Flying shells. They look the same for all players. */
export default () => (
  <CoinBoom
    name="prefab_particle_coin_boom_23"
    animation="Shellboom"
    pictures={['icon/shell']}
    count={12}
    speed={390}
    seconds={1.1}
    size={0.7}
    light="kit/glow_white"
    sparks={{ ...SPARKS, max: 20, colors: ['#FFB8D8', '#FFFFFF'] }}
  />
);

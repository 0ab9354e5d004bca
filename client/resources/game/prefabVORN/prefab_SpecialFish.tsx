import { OneShot, swell } from '../effects/oneShot.tsx';

/** Explosions of fire or ice: a large one at the caught fish, and small ones at the fish that are caught with it. */
export default () => (
  <OneShot
    name="prefab_SpecialFish"
    first="Icefish_Bomb"
    parts={[
      { name: 'cold', picture: 'kit/glow_blue', blend: 'add' },
      { name: 'hot', picture: 'kit/glow_gold', blend: 'add' },
      { name: 'ring', picture: 'fx/wave' },
      { name: 'smoke', picture: 'fx/smoke' },
      { name: 'ice', picture: 'fx/ice' },
      { name: 'fire', picture: 'fx/explosion' },
      { name: 'star', picture: 'fx/star', blend: 'add' },
    ]}
    animations={{
      Icefish_Bomb: {
        seconds: 1.1,
        tracks: {
          cold: swell(1, 3.4, 1.1),
          ring: swell(0.4, 4.2, 0.8),
          ice: swell(0.6, 2.3, 0.8, 0.05, 25),
          star: swell(2, 6, 0.5, 0.1, 90),
        },
      },
      Icefish_Bomb_fish: {
        seconds: 0.8,
        tracks: { cold: swell(0.6, 1.3, 0.8), ice: swell(0.4, 1, 0.75, 0, 20), star: swell(1, 2.6, 0.4, 0.1, 60) },
      },
      Firefish_Bomb: {
        seconds: 1.1,
        tracks: {
          hot: swell(1.2, 3.6, 1.1),
          ring: swell(0.4, 4.4, 0.7),
          smoke: swell(1.6, 5, 1, 0.1, 20),
          fire: swell(0.4, 1.9, 0.7, 0, 12),
        },
      },
      Firefish_Bomb_fish: {
        seconds: 0.8,
        tracks: { hot: swell(0.6, 1.4, 0.8), smoke: swell(0.8, 2, 0.8, 0, 15), fire: swell(0.25, 0.75, 0.6, 0, 12) },
      },
    }}
  />
);

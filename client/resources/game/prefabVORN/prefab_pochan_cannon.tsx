import { Sprite } from '#engine';
import { Figure } from '../effects/celebration.tsx';

/** Shown on the turret of a player who has run out of chips. */
export default () => (
  <node name="prefab_pochan_cannon">
    <Figure
      name="purse"
      y={56}
      first="show"
      animations={{
        show: {
          seconds: 2,
          tracks: {
            purse: [
              { at: 0, angle: -7 },
              { at: 1, angle: 7 },
              { at: 2, angle: -7 },
            ],
          },
        },
      }}
      parts={[{ name: 'purse', picture: 'fx/purse', y: 30, anchorY: 0.9, scale: 0.8 }]}
    />
    <Sprite frame="kit/inset" width={116} height={42} />
    <Sprite frame="word/broke" scale={0.5} />
  </node>
);

import { Figure } from '../effects/celebration';

/** Out of money: an empty purse sways over the turret. */
export default () => (
  <node name="prefab_pochan_cannon">
    <Figure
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
      parts={[
        { name: 'purse', picture: 'fx/purse', y: 62, anchorY: 0.9 },
        { name: 'word', picture: 'word/broke', scale: 0.5, y: -24 },
      ]}
    />
  </node>
);

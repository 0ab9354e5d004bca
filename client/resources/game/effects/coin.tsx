import { Clips, Digits, Sprite } from '#engine';
import { NodePoolChild } from '#fish/Common/NodePoolChild';

/** A coin that turns about its upright axis; silver is for others, and lets the own gold shine. */
export const FlyingCoin = ({ metal }: { metal: 'gold' | 'silver' }) => {
  const frames = { atlas: `coin/${metal}`, names: ['0', '1', '2', '3', '2', '1'] };
  return (
    <Sprite
      name={`coin_${metal}`}
      frame={`coin/${metal}_0`}
      opacity={metal === 'gold' ? 255 : 160}
      components={[Object.assign(new Clips(), { clips: { turn: { frames, rate: 15, times: 0 } } }), new NodePoolChild()]}
    />
  );
};

/** "+500" at a catch. The own one has a dark ground, for it stands on coins of its colour. */
export const WonNumber = ({ tone }: { tone: 'gold' | 'ice' }) => (
  <node name="money">
    {tone === 'gold' && <Sprite name="ground" frame="kit/prompt" />}
    <Digits name="digits" atlas={`num/${tone}`} spacing={-6} grouped />
  </node>
);

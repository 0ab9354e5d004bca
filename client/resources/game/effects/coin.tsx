import { Clips, Digits, Sprite } from '#engine';
import { NodePoolChild } from '#fish/Common/NodePoolChild';

/** A turning coin. The player's coins are gold, those of others are silver. */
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

/** The amount of a catch, such as "+500". The player's own has a dark background, because it is as golden as the coins behind it. */
export const WonNumber = ({ tone }: { tone: 'gold' | 'ice' }) => (
  <node name="money">
    {tone === 'gold' && <Sprite name="ground" frame="kit/prompt" />}
    <Digits name="digits" atlas={`num/${tone}`} spacing={-6} grouped />
  </node>
);

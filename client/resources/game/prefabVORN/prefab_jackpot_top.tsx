import { Sprite } from '#engine';
import { PrizePoolFirst } from '#fish/View/PrizePool/PrizePoolFirst';
import { Gold, Portrait } from '#kit';
import { IN_MIDDLE, pops } from '../effects/celebration.tsx';
import { PoolPrize } from '../effects/poolPrize.tsx';

/** The grand prize of the pool. It lasts until it has flown to its winner. */
export default () => {
  const first = new PrizePoolFirst();
  const winner = (
    <Sprite frame="kit/money_bar" x={10} width={220} height={42}>
      <Portrait x={-104} size={62} avatar={a => (first.head = a)} />
      <Gold text="" x={16} ref={l => (first.nick = l)} />
    </Sprite>
  );
  return (
    <PoolPrize
      name="prefab_jackpot_top"
      level={1}
      seconds={4.8}
      size={0.84}
      y={IN_MIDDLE.y}
      also={[first]}
      parts={[{ name: 'winner', y: -120, keys: pops(0.4), holds: winner }]}
    />
  );
};

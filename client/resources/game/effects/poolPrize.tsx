import type { Component } from '#engine';
import { PrizePoolBinggo } from '#fish/View/PrizePool/PrizePoolBinggo';
import { Num } from '#kit';
import { AT_TURRET, drops, Figure, fades, glints, type Keys, type Part, pops, turns } from './celebration.tsx';

/** A prize of the pool: its emblem in rays, its name above and the amount below. */
export const PoolPrize = ({
  name,
  level,
  seconds,
  size,
  y,
  also = [],
  parts: more = [],
}: {
  name: string;
  level: 1 | 2 | 3;
  seconds: number;
  size: number;
  y?: number;
  also?: Component[];
  parts?: Part[];
}) => {
  const prize = new PrizePoolBinggo();
  const amount = <Num tone="gold" text="0" ref={l => (prize.label = l)} />;
  const parts: Part[] = [
    { name: 'rays', picture: 'kit/burst', blend: 'screen', y: 50, keys: [...turns(seconds), ...fades(0)] },
    { name: 'emblem', picture: `prizePool/prize_${level}`, y: 50, keys: pops() },
    { name: 'word', picture: `prizePool/word_${level}`, keys: drops(0.2, 160) },
    { name: 'amount', y: -56, keys: pops(0.1, level === 1 ? 1.2 : 1), holds: amount },
    ...more,
    ...glints([
      [-150, 110],
      [156, 70],
      [-130, -6],
      [110, 130],
    ]),
  ];
  const leaves: Keys = [
    { at: seconds - 0.25, opacity: 255 },
    { at: seconds, opacity: 0 },
  ];
  const tracks = { all: leaves, ...Object.fromEntries(parts.map(part => [part.name, part.keys ?? []])) };
  return (
    <node name={name} components={[...also, prize]}>
      <Figure
        scale={size}
        y={y ?? AT_TURRET.y}
        first="show"
        animations={{ show: { seconds, times: 1, tracks } }}
        parts={[{ name: 'all' }, ...parts.map(part => ({ parent: 'all', ...part }))]}
        ref={a => (prize.action = a)}
      />
    </node>
  );
};

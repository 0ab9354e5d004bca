/*
 * Builds the celebration for the second or third prize of the pool, with the emblem and word of
 * that level. It uses `Figure` directly, because its component is not a `FishBinggo`. All parts
 * hang below one invisible root, so they appear one by one but leave together. The component
 * receives the plate, the label and the armature.
 */
import { Digits, type Node, Sprite } from '#engine';
import { PrizePoolBinggo } from '#fish/View/PrizePool/PrizePoolBinggo';
import { beams, drops, Figure, flashes, glints, type Keys, pops } from './celebration.tsx';

/** The amount, with commas. */
export const Prize = ({ of: prize }: { of: PrizePoolBinggo }) => (
  <node>
    <Sprite frame="win/plate" width={0} height={104} ref={s => (prize.plate = s.node)} />
    <Digits atlas="game/numVORN/fish_score" pattern="fish_score{0}" spacing={3} text="0" ref={d => (prize.label = d)} />
  </node>
);

/** The second or third prize of the pool, in front of the winner's turret. */
export const PoolPrize = ({ name, level }: { name: string; level: 2 | 3 }): Node => {
  const prize = new PrizePoolBinggo();
  const seconds = 3;
  // Keys of the root `all`: from 2.75 to 3 seconds everything sinks by 60 and fades out.
  const leaves: Keys = [
    { at: seconds - 0.25, y: 0, opacity: 255 },
    { at: seconds, y: -60, opacity: 0 },
  ];
  // A part without a parent is put below `all` in the markup. The single beams keep `beams` as
  // their parent and reach the root through it.
  const parts = [
    ...beams(12, seconds, { y: 82, size: 0.55 }),
    { name: 'medal', picture: 'win/medal', y: 82, keys: pops(0, 0.82) },
    { name: 'emblem', picture: `prizePool/prize_${level}`, y: 84, keys: pops(0.08, 0.72) },
    { name: 'word', picture: `prizePool/word_${level}`, scale: 0.56, keys: drops(0.2, 172) },
    { name: 'amount', keys: pops(0.2, 0.48), holds: <Prize of={prize} /> },
    { name: 'flare', picture: 'win/flare', blend: 'add' as const, y: 26, opacity: 0, keys: flashes(0.32, 0.4, 1.3, 0.5) },
    ...glints([
      [-78, 130],
      [86, 96],
      [-92, 20],
    ]),
  ];
  // Parts without keys, such as the single beams, get an empty track. No part may be called `all`,
  // because its track would replace `leaves`.
  const tracks = { all: leaves, ...Object.fromEntries(parts.map(part => [part.name, 'keys' in part ? (part.keys ?? []) : []])) };
  return (
    <node name={name} components={[prize]}>
      <Figure
        first="show"
        animations={{ show: { seconds, times: 1, tracks } }}
        parts={[{ name: 'all' }, ...parts.map(part => ({ ...part, parent: ('parent' in part && part.parent) || 'all' }))]}
        ref={a => (prize.action = a)}
      />
    </node>
  );
};

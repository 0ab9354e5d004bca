/*
 * Shows the grand prize as layers in time: a background with rain and a silk band, and in front a
 * figure with the crest, the words, the amount and the winner. PrizePoolFirst gets the winner's
 * portrait and name, while PrizePoolBinggo gets the amount and the figure's animation. The
 * background is given 3 seconds and the figure runs for 4.8, so the front outlasts it.
 */
import { Sprite } from '#engine';
import { Readable } from '#fish/Common/Readable';
import { Spot } from '#fish/View/Game/Spot';
import { PrizePoolBinggo } from '#fish/View/PrizePool/PrizePoolBinggo';
import { PrizePoolFirst } from '#fish/View/PrizePool/PrizePoolFirst';
import { Gold, Portrait } from '#kit';
import { Coins, drops, Figure, fades, flashes, glints, type Keys, type Part, pops } from '../effects/celebration.tsx';
import { Behind, Wings } from '../effects/grand.tsx';
import { Prize } from '../effects/poolPrize.tsx';

/** Seconds until the prize has reached its winner. */
const SECONDS = 4.8;
/** Seconds until the prize flies to its winner. */
const STAYS = 3;

/** The grand prize of the pool. */
export default () => {
  const first = new PrizePoolFirst();
  const prize = new PrizePoolBinggo();
  const winner = (
    <Sprite frame="kit/money_bar" x={10} width={240} height={46} components={[new Readable()]}>
      <Portrait x={-114} size={66} avatar={a => (first.head = a)} />
      <Gold text="" x={16} ref={l => (first.nick = l)} />
    </Sprite>
  );
  // The band is passed to the background, where its height grows from 0 to 1.1 and settles at 1
  // while its width stays the same.
  const silk = <Sprite frame="win/band" width={3000} height={210} />;
  // Fades out the common parent during the last quarter of a second, from 4.55 to 4.8, so the
  // parts need no closing keys of their own.
  const leaves: Keys = [
    { at: SECONDS - 0.25, opacity: 255 },
    { at: SECONDS, opacity: 0 },
  ];
  // Each part carries its own keys, and their start times stagger the entrance from 0 to 0.5
  // seconds. The parts that flash have opacity 0, so they stay unseen until their keys begin.
  const parts: Part[] = [
    { name: 'glow', picture: 'kit/glow_gold', blend: 'add', y: 150, keys: pops(0, 3) },
    { name: 'wings', y: 140, keys: pops(0.1, 1.2), holds: <Wings apart={96} /> },
    { name: 'crest', picture: 'win/crest', y: 160, keys: pops(0, 0.95) },
    { name: 'coins', holds: <Coins y={60} duration={2} rate={60} speed={[700, 1050]} /> },
    { name: 'emblem', picture: 'prizePool/prize_1', y: 165, keys: pops(0.08, 1.15) },
    { name: 'wave', picture: 'fx/wave', blend: 'add', y: 160, opacity: 0, keys: flashes(0.1, 0.6, 7, 0.6) },
    { name: 'word', picture: 'prizePool/word_1', scale: 0.95, keys: drops(0.2, 104) },
    { name: 'amount', keys: pops(0.25, 1.15), holds: <Prize of={prize} /> },
    { name: 'flare', picture: 'win/flare', blend: 'add', y: 62, opacity: 0, keys: flashes(0.4, 1, 4.5, 0.8) },
    { name: 'winner', y: -112, keys: fades(0.5), holds: winner },
    ...glints([
      [-240, 240],
      [250, 190],
      [-400, 50],
      [390, 40],
      [140, 300],
    ]),
  ];
  // Turns the parts into tracks by name. A part without keys, such as the coins, gets an empty
  // track. Names must be unique: a second part with the same name would replace the first one's
  // track, and one called "all" would replace the closing fade.
  const tracks = { all: leaves, ...Object.fromEntries(parts.map(part => [part.name, part.keys ?? []])) };
  return (
    <node name="prefab_jackpot_top" components={[first, prize]}>
      <Behind
        seconds={STAYS}
        y={150}
        rain
        parts={[
          {
            name: 'silk',
            parent: 'light',
            keys: [
              { at: 0, scaleY: 0 },
              { at: 0.2, scaleY: 1.1 },
              { at: 0.3, scaleY: 1 },
            ],
            holds: silk,
          },
        ]}
      />
      <node name="clear" width={640} height={230} y={170} components={[new Spot()]} />
      <Figure
        first="show"
        animations={{ show: { seconds: SECONDS, times: 1, tracks } }}
        parts={[{ name: 'all' }, ...parts.map(part => ({ parent: 'all', ...part }))]}
        ref={a => (prize.action = a)}
      />
    </node>
  );
};

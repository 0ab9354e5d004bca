/*
 * Builds the grand win in two layers that run on their own clocks. `Behind` darkens the sea and
 * turns the rays for `stays` seconds, while the celebration with animal, word, amount and winner
 * lasts `seconds`. Each layer has its own component, which receives the armature that plays it.
 * The parts in front start one after another, from the glow at 0 to the glints from 0.6 on.
 */
import { type Node, Sprite } from '#engine';
import { Readable } from '#fish/Common/Readable';
import type { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { PlayOnceRemove } from '#fish/View/Game/FishEffect/PlayOnceRemove';
import { Spot } from '#fish/View/Game/Spot';
import { Amount, beams, Celebration, Coins, drops, Figure, fades, flashes, glints, type Part, pops } from './celebration.tsx';

/** The background of a grand win: a dark sea with turning rays. It is below the turrets. */
export const Behind = ({
  seconds,
  y,
  parts = [],
  rain = false,
}: {
  /**
   * Must be longer than 0.6, because the night fades in during the first 0.2 seconds and out
   * during the last 0.4.
   */
  seconds: number;
  /**
   * Height of the centre of the rays. The night stays at the origin.
   */
  y: number;
  parts?: Part[];
  /**
   * Adds coins that fall from y = 400, since angles from 260 to 280 point down. They are emitted
   * until 1.2 seconds before the end, so `seconds` must be greater than that.
   */
  rain?: boolean;
}) => {
  // Gets the figure's armature as its `action` below.
  const remove = new PlayOnceRemove();
  // With `seconds` = 3, the opacity rises to 150 at 0.2, holds until 2.6 and is 0 at 3.
  const night: Part = {
    name: 'night',
    picture: 'kit/night',
    scale: 200,
    keys: [...fades(0, 150), { at: seconds - 0.4, opacity: 150 }, { at: seconds, opacity: 0 }],
  };
  // Has no picture. It is the parent of the rays, so a single track fades them all out together
  // with the night. It needs no keys for the start, because `beams` fades in by itself.
  const light: Part = {
    name: 'light',
    keys: [
      { at: seconds - 0.4, opacity: 255 },
      { at: seconds, opacity: 0 },
    ],
  };
  // Sixteen rays are 22.5 degrees apart. The single rays have no keys and turn with their parent,
  // which is why the tracks below are filtered.
  const all = [night, light, ...beams(16, seconds, { y, size: 2.4, speed: 14, parent: 'light' }), ...parts];
  return (
    <node name="behind" components={[remove]}>
      <Figure
        first="show"
        animations={{
          show: {
            seconds,
            times: 1,
            tracks: Object.fromEntries(all.filter(part => part.keys).map(part => [part.name, part.keys!])),
          },
        }}
        parts={all}
        ref={a => (remove.action = a)}
      />
      {rain && (
        <Coins
          y={400}
          duration={seconds - 1.2}
          rate={75}
          life={[1.6, 2]}
          speed={[60, 200]}
          angle={[260, 280]}
          gravity={420}
          area={[800, 20]}
          scale={[0.9, 0.9]}
        />
      )}
    </node>
  );
};

/**
 * The left wing is the right one mirrored by `scaleX` = -1. As the anchor is on the inner edge,
 * `apart` is the distance of that edge from the middle: x = 84 and x = -84 in `Grand`.
 */
export const Wings = ({ apart }: { apart: number }) => (
  <node>
    {[1, -1].map(side => (
      <Sprite frame="win/wing" anchorX={0} x={side * apart} scaleX={side} />
    ))}
  </node>
);

/** A grand win in the middle of the screen, with the whole animal and the amount. */
export const Grand = ({
  name,
  panel,
  seconds,
  stays,
  digits = 0.7,
  size = 1,
  word = 'word/harvest',
  holds,
  winner,
  children,
}: {
  name: string;
  panel: FishBinggo;
  /**
   * Length of the front animation only. The background follows `stays`.
   */
  seconds: number;
  /** Seconds until the win flies to its winner. */
  stays: number;
  /**
   * Changes the size of the plate in `Amount`, but the part is scaled by 1.15 / digits to balance
   * it. With 0.7 the height is 72.8 × 1.64, about 120, the same as for any other value.
   */
  digits?: number;
  /** Size of the animal or prop. */
  size?: number;
  word?: string;
  /**
   * Attached to the `animal` part, so it grows with it to `size`.
   */
  holds: Node;
  /**
   * Shown on a dark strip that fades in at 0.5. Without it the part stays empty.
   */
  winner?: Node;
  /**
   * Placed after the background and before the figure with the parts.
   */
  children?: unknown;
}) => {
  panel.removeFinish = true;
  return (
    <Celebration
      name={name}
      panel={panel}
      seconds={seconds}
      parts={[
        { name: 'glow', picture: 'kit/glow_gold', blend: 'add', y: 150, keys: pops(0, 2.2) },
        { name: 'wings', y: 120, keys: pops(0.12, 1.1), holds: <Wings apart={84} /> },
        { name: 'crest', picture: 'win/crest', y: 150, keys: pops(0, 0.9) },
        {
          name: 'coins',
          holds: <Coins y={40} duration={1.6} rate={45} />,
        },
        { name: 'animal', y: 150, keys: pops(0.1, size), holds },
        { name: 'wave', picture: 'fx/wave', blend: 'add', y: 160, opacity: 0, keys: flashes(0.1, 0.6, 4, 0.5) },
        { name: 'word', picture: word, scale: 0.8, keys: drops(0.25, 84) },
        { name: 'amount', y: -10, keys: pops(0.35, 1.15 / digits), holds: <Amount panel={panel} size={digits} /> },
        { name: 'flare', picture: 'win/flare', blend: 'add', y: 40, opacity: 0, keys: flashes(0.5, 1, 3, 0.6) },
        {
          name: 'winner',
          y: -92,
          keys: fades(0.5),
          holds: winner && (
            <Sprite frame="kit/prompt" components={[new Readable()]} width={520} height={40}>
              {winner}
            </Sprite>
          ),
        },
        ...glints(
          [
            [-190, 240],
            [196, 200],
            [-250, 40],
            [240, 30],
            [120, 290],
          ],
          0.6,
        ),
      ]}
    >
      <Behind seconds={stays} y={130} />
      {children as Node[]}
      <node name="clear" width={580} height={220} y={165} components={[new Spot()]} />
    </Celebration>
  );
};

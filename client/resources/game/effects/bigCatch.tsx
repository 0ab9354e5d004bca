/*
 * Composes the celebration of a big catch from timed parts and passes them to `Celebration`, which
 * plays them as one animation. The medal and the glow pop up first, then the animal, the amount
 * and the flare, and last the glints. The panel is shared state: the markup stores its plate,
 * number node and animal node in it. `Crowned` is the same celebration with one more part, which
 * drops onto the animal.
 */
import { type Node, Sprite } from '#engine';
import type { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import type { FishBinggoTwoStepTwo } from '#fish/View/Game/Binggo/FishBinggoTwoStepTwo';
import { Spot } from '#fish/View/Game/Spot';
import { living } from '../sea/living.tsx';
import { Amount, beams, Celebration, Coins, drops, flashes, glints, type Part, pops } from './celebration.tsx';

/** Celebrates a big catch in front of the turret, with the picture of the fish and the amount. */
export const BigCatch = ({
  name,
  panel,
  seconds,
  digits = 0.7,
  size,
  holds,
  parts = [],
}: {
  name: string;
  panel: FishBinggo;
  /**
   * Length of the whole animation. The beams turn 20 degrees per second for the same time, so 2.8
   * seconds give 56 degrees.
   */
  seconds: number;
  /** Size of the amount. */
  digits?: number;
  /** Scale of the whole celebration. */
  size?: number;
  /** Shown instead of a fish. */
  holds?: Node;
  /**
   * Extra parts, placed between the flare and the glints. Their names must differ from the
   * built-in ones, because tracks are stored by name and a later one replaces an earlier one.
   */
  parts?: Part[];
}) => {
  // The panel is prepared before the markup hands it to `Celebration` as a component.
  panel.removeFinish = true;
  // Only a function is stored, because the type of the fish is not known here. If `holds` is
  // given, its node takes the place of the empty one, and `panel.animal` is not set here.
  panel.draw = type => living(type, 215, 140);
  return (
    <Celebration
      name={name}
      panel={panel}
      seconds={seconds}
      size={size}
      parts={[
        { name: 'glow', picture: 'kit/glow_gold', blend: 'add', y: 86, keys: pops(0, 1.1) },
        ...beams(12, seconds, { y: 86, size: 0.5 }),
        {
          name: 'coins',
          holds: <Coins y={60} duration={0.3} rate={45} life={[0.7, 1]} speed={[260, 420]} gravity={900} scale={[0.5, 0.4]} />,
        },
        { name: 'medal', picture: 'win/medal', y: 86, keys: pops(0, 0.94) },
        { name: 'animal', y: 90, keys: pops(0.08), holds: holds ?? <node ref={n => (panel.animal = n)} /> },
        { name: 'wave', picture: 'fx/wave', blend: 'add', y: 86, opacity: 0, keys: flashes(0.12, 0.5, 1.5) },
        { name: 'amount', keys: pops(0.2, 0.54 / digits), holds: <Amount panel={panel} size={digits} /> },
        { name: 'flare', picture: 'win/flare', blend: 'add', y: 26, opacity: 0, keys: flashes(0.32, 0.4, 1.3, 0.5) },
        ...parts,
        ...glints([
          [-78, 130],
          [86, 96],
          [-92, 20],
        ]),
      ]}
    >
      {size && <node name="clear" width={200 * size} height={170 * size} y={95 * size} components={[new Spot()]} />}
    </Celebration>
  );
};

/** The same, for fish that can have a crown. */
export const Crowned = ({ name, panel, digits }: { name: string; panel: FishBinggoTwoStepTwo; digits?: number }) => (
  <BigCatch
    name={name}
    panel={panel}
    digits={digits}
    seconds={2.8}
    parts={[
      {
        name: 'crown',
        y: 162,
        keys: drops(0.3, 162),
        holds: <Sprite active={false} frame="fish/350" width={66} height={66} ref={s => (panel.crown = s.node)} />,
      },
    ]}
  />
);

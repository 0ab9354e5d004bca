/*
 * Provides the timed signs of the boss fight and the plate they use. `Show` puts its children into
 * a node called `all`, animates this node and fades the whole sign in and out; further tracks
 * address children by name. `Verdict` builds on it for the result of the fight and stores its
 * clips and the word in a `WorldBossBingo`, which is also a component of the sign.
 */
import { Clips, type NodeProps, Sprite, toNodes } from '#engine';
import { WorldBossBingo } from '#fish/View/Game/WorldBoss/WorldBossBingo';
import { drops, fades, type Keys, pops } from '../effects/celebration.tsx';
import { Behind } from '../effects/grand.tsx';
import { Glow } from './actor.tsx';

/** A sign that appears, plays the animations of its children and disappears. Then the game continues. */
export const Show = ({
  seconds,
  tracks = {},
  night = false,
  clips,
  children,
  ...props
}: NodeProps & { seconds: number; tracks?: Record<string, Keys>; night?: boolean | 'gold'; clips(clips: Clips): void }) => {
  const leaves = [
    { at: seconds - 0.25, opacity: 255 },
    { at: seconds, opacity: 0 },
  ];
  // The sign rises by 70 during the last quarter of a second, while `leaves` fades it out.
  const all = [...pops(), { at: seconds - 0.25, y: 0 }, { at: seconds, y: 70 }];
  // Keys are in seconds, but `length` counts steps of the rate: 2.8 seconds are 28 steps at 10 per
  // second. `all` and the empty name, which is the animated node itself, come after `tracks` and
  // replace entries with those names.
  const show = { rate: 10, length: seconds * 10, times: 1, tracks: { ...tracks, all, '': [...fades(0), ...leaves] } };
  return (
    <node {...props}>
      {night && <Behind seconds={seconds} y={70} rain={night === 'gold'} />}
      <Clips playOnLoad clips={{ show }} ref={clips}>
        <node name="all">{toNodes(children)}</node>
      </Clips>
    </node>
  );
};

/** A plate with golden ornaments. */
export const Winged = ({ width = 0, height = 0, children, ...props }: NodeProps) => (
  <node {...props}>
    {[1, -1].map(side => (
      <Sprite frame="worldBoss/wing" anchorX={0.1} x={(side * width) / 2} scaleX={(side * height) / 190} scaleY={height / 190} />
    ))}
    <Sprite frame="worldBoss/plate" width={width} height={height} />
    {toNodes(children)}
  </node>
);

/** Tells the player the result of the fight. */
export const Verdict = ({ name, won }: { name: string; won: boolean }) => {
  // Created before the nodes, because their refs write into it.
  const bingo = new WorldBossBingo();
  bingo.Tag = won ? 1 : 0;
  return (
    <Show
      name={name}
      components={[bingo]}
      night={won ? 'gold' : true}
      seconds={2.8}
      tracks={{ word: drops(0.2, -70) }}
      clips={c => (bingo.animation = c)}
    >
      {won && <Glow frame="kit/burst" y={50} scale={1.5} spin={20} />}
      <Sprite frame="worldBoss/bust" y={100} color={won ? 0xffffff : 0x8c9cc8} />
      <Winged y={-70} width={760} height={120} />
      <Sprite name="word" frame={`worldBoss/word_${won ? 'succeed' : 'fail'}`} ref={s => (bingo.word = s)} />
    </Show>
  );
};

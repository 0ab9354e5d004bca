/*
 * Builds one figure with two animations that run once. They share the flash and differ in the word
 * and its size. `FishSeckill` gets the figure by ref as `dragSeckill`.
 */
import { FishSeckill } from '#fish/View/Game/FishEffect/FishSeckill';
import { Figure, flashes, type Part, pops } from '../effects/celebration.tsx';

/** Shown when one shot was enough: gold for the player, blue for others. */
export default () => {
  const mark = new FishSeckill();
  // Both words belong to the same figure, so each starts at opacity 0 and only the animation that
  // has a track for it makes it visible.
  const stamp = (name: string, picture: string): Part => ({ name, picture, opacity: 0 });
  // `size` is the scale at which the word settles. With 0.9 it starts at 1.98, dips to 0.81 and
  // rests at 0.9 from 0.22 s. The key at 0.8 repeats the full opacity, so that the fade begins
  // there and not at the start.
  const show = (word: string, size: number) => ({
    seconds: 1.1,
    times: 1,
    tracks: {
      flash: flashes(0, 1, 5 * size, 0.35),
      [word]: [
        { at: 0, opacity: 255, scaleX: 2.2 * size, scaleY: 2.2 * size, angle: -8 },
        { at: 0.14, scaleX: 0.9 * size, scaleY: 0.9 * size },
        { at: 0.22, scaleX: size, scaleY: size },
        { at: 0.8, opacity: 255, y: 0 },
        { at: 1.1, opacity: 0, y: 40 },
      ],
    },
  });
  return (
    <node name="prefab_seckill" components={[mark]}>
      <Figure
        first="seckill_one"
        animations={{ seckill_one: show('own', 0.9), seckill_other: show('other', 0.6) }}
        parts={[
          { name: 'flash', picture: 'fx/star', blend: 'add', opacity: 0, keys: pops() },
          stamp('own', 'word/kill'),
          stamp('other', 'word/kill_other'),
        ]}
        ref={a => (mark.dragSeckill = a)}
      />
    </node>
  );
};

/*
 * Plays a two-second celebration with beams, a glow and a pulsing number. FishBinggoTwoStepOne
 * gets an empty node for the number, and the node is held by an animated part, so whatever is put
 * into it pulses too.
 */
import { FishBinggoTwoStepOne } from '#fish/View/Game/Binggo/FishBinggoTwoStepOne';
import { beams, Celebration } from '../effects/celebration.tsx';

/** Shows the multiplier of a catch. */
export default () => {
  // The panel is made first, because the ref below stores numNode in it.
  const panel = new FishBinggoTwoStepOne();
  // Glow and amount end with the values they began with, so the animation can repeat without a
  // jump. The amount beats twice, at 0.5 and 1.5, while the glow swells once, at 1.
  return (
    <Celebration
      name="prefab_bingo2_A"
      panel={panel}
      animation="vorn_bingo2_A"
      times={0}
      seconds={2}
      parts={[
        ...beams(12, 2, { size: 0.5, speed: 36 }),
        {
          name: 'glow',
          picture: 'kit/glow_gold',
          blend: 'add',
          keys: [
            { at: 0, scaleX: 0.9, scaleY: 0.9 },
            { at: 1, scaleX: 1.25, scaleY: 1.25 },
            { at: 2, scaleX: 0.9, scaleY: 0.9 },
          ],
        },
        {
          name: 'amount',
          keys: [
            { at: 0, scaleX: 1, scaleY: 1 },
            { at: 0.5, scaleX: 1.08, scaleY: 1.08 },
            { at: 1, scaleX: 1, scaleY: 1 },
            { at: 1.5, scaleX: 1.08, scaleY: 1.08 },
            { at: 2, scaleX: 1, scaleY: 1 },
          ],
          holds: <node name="numNode" ref={n => (panel.numNode = n)} />,
        },
      ]}
    />
  );
};

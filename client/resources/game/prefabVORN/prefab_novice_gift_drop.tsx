/*
 * Builds a dropped gift as an icon over a figure with two animations. It starts in "wait", where
 * only the glow shows, and the other one flashes a star and a wave.
 */
import { Sprite } from '#engine';
import { NoveceGIftBinggo } from '#fish/View/Game/Binggo/NoveceGIftBinggo';
import { Figure, flashes } from '../effects/celebration.tsx';

/** A gift pack that a fish drops. It flies to its button. */
export default () => {
  // Gets the figure's animation and the icon, which has no picture yet, through refs.
  const gift = new NoveceGIftBinggo();
  return (
    <node name="prefab_novice_gift_drop" components={[gift]}>
      <Figure
        first="wait"
        animations={{
          wait: { seconds: 1, tracks: { glow: [{ at: 0, opacity: 200 }] } },
          NoviceGift_ingame_2: { seconds: 0.6, tracks: { star: flashes(0, 1, 6, 0.5), wave: flashes(0, 0.2, 1.2, 0.5) } },
        }}
        parts={[
          { name: 'glow', picture: 'kit/glow_gold', blend: 'add', opacity: 0, scale: 0.7 },
          { name: 'wave', picture: 'fx/wave', blend: 'add', opacity: 0 },
          { name: 'star', picture: 'fx/star', blend: 'add', opacity: 0 },
        ]}
        ref={a => (gift.dragAction = a)}
      />
      <Sprite name="giftIcon" frame={null} ref={s => (gift.giftIcon = s)} />
    </node>
  );
};

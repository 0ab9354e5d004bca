/*
 * Builds an emoji with two looks: a single picture for the flight and a clip for the landing. The
 * component gets both nodes, and the landing starts inactive. The clip moves a big copy, a light
 * and a ring of scraps, which are matched to its tracks by name.
 */
import { type Clip, Clips, Sprite } from '#engine';
import { RoleEiAction } from '#fish/View/Game/Role/RoleEiAction';

/**
 * Number of small copies. The angles between them follow from it: 360 / 8 = 45 degrees.
 */
const SCRAPS = 8;
/**
 * Calculated once and used for both the tracks and the sprites, so their names match. `turn` is in
 * radians and shifted by 0.3 to keep the ring off the axes. `far` repeats 78, 100, 122, which
 * makes the ring uneven.
 */
const scraps = Array.from({ length: SCRAPS }, (_, i) => ({
  name: `scrap${i}`,
  turn: (i * Math.PI * 2) / SCRAPS + 0.3,
  far: 78 + (i % 3) * 22,
}));

/** The emoji grows when it lands, and small copies fly away. */
const landing: Clip = {
  rate: 45,
  length: 63,
  tracks: {
    big: [
      { at: 0, scaleX: 0.7, scaleY: 0.7, opacity: 255, angle: -12 },
      { at: 0.12, scaleX: 1.9, scaleY: 1.9, angle: 8 },
      { at: 0.24, scaleX: 1.5, scaleY: 1.5, angle: 0 },
      { at: 1, scaleX: 1.6, scaleY: 1.6, opacity: 255 },
      { at: 1.35, scaleX: 1.9, scaleY: 1.9, opacity: 0 },
    ],
    light: [
      { at: 0, scaleX: 0.3, scaleY: 0.3, opacity: 255 },
      { at: 0.5, scaleX: 1.3, scaleY: 1.3, opacity: 0 },
    ],
    ...Object.fromEntries(
      scraps.map(({ name, turn, far }) => [
        name,
        [
          { at: 0.06, x: 0, y: 0, opacity: 255, scaleX: 0.2, scaleY: 0.2 },
          { at: 0.4, x: Math.cos(turn) * far * 0.9, y: Math.sin(turn) * far * 0.9, scaleX: 0.42, scaleY: 0.42 },
          { at: 1.1, x: Math.cos(turn) * far, y: Math.sin(turn) * far - 30, opacity: 0, scaleX: 0.3, scaleY: 0.3 },
        ],
      ]),
    ),
  },
};

/** An emoji that one player throws at another. */
export const FlyingEmoji = ({ name, icon }: { name: string; icon: string }) => {
  // One component for each emoji, as it holds the nodes of this one.
  const emoji = new RoleEiAction();
  return (
    <node name={name} components={[emoji]}>
      <Sprite name="fly" frame={icon} ref={s => (emoji.fly = s.node)} />
      <Clips name="boom" clips={{ landing }} active={false} ref={c => (emoji.boom = c.node)}>
        <Sprite name="light" frame="kit/glow_gold" blend="add" />
        {scraps.map(scrap => (
          <Sprite name={scrap.name} frame={icon} opacity={0} />
        ))}
        <Sprite name="big" frame={icon} />
      </Clips>
    </node>
  );
};

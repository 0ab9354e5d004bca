import { Clips, Sprite } from '#engine';

/** A flash over the whole window when a warhead is launched. */
export default () => (
  <node name="prefab_warhead_bomb_light">
    <Sprite
      name="TurntableWeek_QX_light"
      frame="kit/white"
      width={1280}
      height={720}
      blend="add"
      opacity={0}
      components={[
        Object.assign(new Clips(), {
          clips: {
            light: {
              rate: 45,
              length: 36,
              tracks: {
                '': [
                  { at: 0, opacity: 0 },
                  { at: 0.06, opacity: 90 },
                  { at: 0.3, opacity: 0 },
                ],
              },
            },
          },
        }),
      ]}
    />
  </node>
);

import { Sprite } from '#engine';
import { drift, sway } from '#main/Common/Float';

/** The wave that separates the old sea from the new one. */
export default () => (
  <node name="prefab_switch_scene_wave">
    <Sprite frame="fx/tide" x={70} height={740} opacity={150} components={[sway({ dx: 16, period: 1.7, phase: 0.5 })]} />
    <Sprite frame="fx/tide" height={740} components={[sway({ dx: 10, period: 1.3 })]} />
    {Array.from({ length: 16 }, (_, i) => (
      <Sprite
        frame="kit/bubble"
        x={-40 + ((i * 37) % 170)}
        y={-380}
        scale={0.15 + (i % 4) * 0.09}
        components={[drift({ vertical: true, speed: 260 + (i % 5) * 60, span: 780, phase: ((i * 7) % 16) / 16 })]}
      />
    ))}
  </node>
);

/*
 * Builds the background of a map from back to front: water, light beams, three layers of scenery,
 * two sheets of shimmer and bubbles. Everything that moves does so through its own sway or drift
 * component, so the caller only has to place the node.
 */
import { type Node, Sprite } from '#engine';
import { drift, sway } from '#main/Common/Float';

const THEMES: Record<number, string> = { 1: 'reef', 2: 'wreck', 3: 'dusk', 4: 'abyss', 6: 'temple' };

/** The layers move by so much to each side, the nearer the more. */
const DEPTHS: [layer: string, height: number, swing: number, period: number][] = [
  ['far', 420, 5, 40],
  ['middle', 260, 10, 33],
  ['near', 340, 16, 26],
];
const BEAMS = [-470, -190, 60, 330];
/**
 * The phase (i * 5) % 6 / 6 gives these six bubbles six different starts: 0, 5/6, 4/6, 3/6, 2/6,
 * 1/6. A seventh would start like the first, so change the 6 with the length of the list.
 */
const BUBBLES = [-520, -455, -90, 45, 470, 540];

/** The sea of a map: its layers drift apart, light plays over them, a few bubbles rise. */
export default (map: number): Node => {
  // The map must be a key of THEMES: 3 gives room/dusk, while 5 has no entry.
  const theme = `room/${THEMES[map]}`;
  // Scenery is wider than the sea by its swing on both sides. The near layer is 1280 + 2 * 16 =
  // 1312 wide, so a sway of 16 doesn't uncover an edge.
  return (
    <node name="sea" width={1280} height={720}>
      <Sprite frame={`${theme}/water`} width={1280} height={720} />
      {BEAMS.map((x, i) => (
        <Sprite
          frame="fx/beam"
          blend="add"
          x={x}
          y={366}
          anchorY={1}
          scale={1 + (i % 2) * 0.25}
          opacity={40}
          components={[sway({ dx: 26, turn: 3, period: 17 + i * 4, phase: i / 4 })]}
        />
      ))}
      {DEPTHS.map(([layer, height, swing, period]) => (
        <Sprite
          frame={`${theme}/${layer}`}
          y={-360}
          anchorY={0}
          width={1280 + swing * 2}
          height={height}
          components={[sway({ dx: swing, period })]}
        />
      ))}
      {[0, 1].map(i => (
        <Sprite
          frame="fx/shimmer"
          blend="add"
          y={370}
          anchorY={1}
          width={1440}
          height={280}
          scaleX={i ? -1 : 1}
          opacity={46}
          components={[sway({ dx: 60, dy: 10, period: 19 + i * 8, phase: i / 2 })]}
        />
      ))}
      {BUBBLES.map((x, i) => (
        <Sprite
          frame="kit/bubble"
          x={x}
          y={-370}
          scale={0.1 + (i % 3) * 0.06}
          opacity={130}
          components={[drift({ vertical: true, speed: 34 + (i % 4) * 9, span: 760, phase: ((i * 5) % 6) / 6 })]}
        />
      ))}
    </node>
  );
};

/*
 * Draws the backdrop of the hall from back to front: sky, light, clouds, hills and waves. The
 * order of the children decides what covers what, so the boat stands between the second and third
 * row of waves and the near rows hide its lower part.
 */
import { type Node, Sprite, view } from '#engine';
import { turning } from '#kit';
import { drift, sway } from '#main/Common/Float';
import { WindowUtil } from '#main/Util/WindowUtil';
import { roomPlaces } from './places.ts';

/** Rows of waves. Near waves are lower on the screen, larger and faster. */
const WAVES = [
  { frame: 'wave_1', top: 412, height: 90, dx: 10, dy: 2, period: 9 },
  { frame: 'wave_2', top: 459, height: 110, dx: 18, dy: 3, period: 7.4 },
  { frame: 'wave_3', top: 527, height: 110, dx: 26, dy: 4, period: 6.2 },
  { frame: 'wave_4', top: 595, height: 130, dx: 34, dy: 5, period: 5.2 },
];
/**
 * Phase, y, scale and speed of each cloud. Larger clouds are faster, so that they seem nearer.
 */
const CLOUDS = [
  [0.02, 262, 0.8, 7],
  [0.3, 214, 1.15, 10],
  [0.52, 150, 0.7, 6],
  [0.74, 250, 1.4, 12],
  [0.93, 120, 0.9, 8],
];

/** The background of the hall. It is wider than the window. */
export const Harbour = ({ ref }: { ref: (node: Node) => void }) => {
  const width = view.width + roomPlaces().over;
  // The clouds start at x -150, so this span ends 150 beyond the right edge.
  const way = width + 300;
  return (
    <node name="hallBg" anchorX={0} width={width / WindowUtil.SCALE_X} height={720} ref={ref}>
      <Sprite frame="hall/harbour/sky" x={width / 2} width={width} height={720} />
      <Sprite frame="kit/burst_white" x={210} y={300} scale={2.4} opacity={46} blend="screen" ref={turning(200)} />
      {CLOUDS.map(([at, y, scale, speed]) => (
        <Sprite frame="hall/harbour/cloud" x={-150} y={y} scale={scale} components={[drift({ speed, span: way, phase: at })]} />
      ))}
      <Sprite frame="hall/harbour/hills" x={width / 2} y={5} width={width} height={250} />
      {WAVES.slice(0, 2).map(Wave(width))}
      <Sprite frame="hall/harbour/boat" y={-88} x={-60} components={[drift({ speed: 9, span: width + 120, phase: 0.07 })]} />
      {WAVES.slice(2).map(Wave(width))}
    </node>
  );
};

/**
 * Takes the width first and returns the callback for `map`. `top` counts down from the upper edge
 * of the 720 units, so 412 becomes y 360 - 412 = -52. The picture is 80 wider than the backdrop,
 * 40 on each side, which is more than the largest `dx` of 34, so the swing doesn't bare an end.
 */
const Wave =
  (width: number) =>
  ({ frame, top, height, ...swing }: (typeof WAVES)[number]) => (
    <Sprite
      frame={`hall/harbour/${frame}`}
      x={width / 2}
      y={360 - top}
      anchorY={1}
      width={width + 80}
      height={height}
      components={[sway(swing)]}
    />
  );

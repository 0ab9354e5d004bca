/*
 * Draws the underwater background of a room: a still far picture, a middle and a near layer that
 * sway, then beams, shimmer, specks and bubbles. The room number picks a `World`, whose name
 * selects the pictures and whose light values tint and dim the effects. Positions, speeds and
 * phases are computed from the index of an item, not from random numbers, so neighbours move out
 * of step in a repeatable way.
 */
import { type Node, Sprite } from '#engine';
import { drift, sway } from '#main/Common/Float';

interface World {
  /**
   * Part of the picture paths, such as `sea/wreck/far`. A new world needs the pictures `far`,
   * `middle`, `near` and `plant`.
   */
  name: string;
  /** Colour of the light, and the strength of the beams and of the light on the surface. */
  light: number;
  /**
   * Used directly as an opacity, where 255 is opaque: 34 is about 13 %.
   */
  beams: number;
  shimmer: number;
}
const RUINS: World = { name: 'ruins', light: 0xffe9a8, beams: 22, shimmer: 26 };
const WORLDS: Record<number, World> = {
  1: { name: 'harbour', light: 0xffffff, beams: 30, shimmer: 44 },
  2: { name: 'wreck', light: 0xd8ffb0, beams: 34, shimmer: 22 },
  3: RUINS,
  4: { name: 'abyss', light: 0x5ff0ff, beams: 10, shimmer: 9 },
  6: RUINS,
};

const BEAMS = [-400, -60, 300];
const PLANTS: [x: number, scale: number][] = [
  [-618, 0.9],
  [-420, 0.5],
  [430, 0.46],
  [626, 0.8],
];
/**
 * The phase of speck i is (i * 5) % 14 / 14. Because 5 and 14 share no factor, all 14 phases
 * differ; a multiple of 5 here would give several specks the same phase.
 */
const SPECKS = 14;
/**
 * The phase formula for bubbles divides by a literal 4, the length of this list, which gives 0,
 * 0.75, 0.5 and 0.25. A fifth bubble would repeat phase 0.
 */
const BUBBLES = [-520, -455, 470, 540];
/** How far each layer moves to both sides. Near layers move more. */
const SWING = { middle: 5, near: 12, period: 30 };

/** The background of a room: three layers that move at different speeds, with light and bubbles. */
export default (map: number): Node => {
  // `map` must be a key of `WORLDS` (1, 2, 3, 4 or 6). Another number yields undefined, and the
  // destructuring throws.
  const { name, light, beams, shimmer } = WORLDS[map];
  // The middle layer is 1290 wide, so a sway of 5 to either side leaves no gap at the edges of the
  // 1280 wide scene. The near picture is enlarged by 12 / 640 for the same reason.
  return (
    <node name="sea" width={1280} height={720}>
      <Sprite frame={`sea/${name}/far`} width={1280} height={720} />
      <Sprite
        frame={`sea/${name}/middle`}
        width={1280 + SWING.middle * 2}
        height={720}
        components={[sway({ dx: SWING.middle, period: SWING.period })]}
      />
      <node y={-360} components={[sway({ dx: SWING.near, period: SWING.period })]}>
        {PLANTS.map(([x, scale], i) => (
          <Sprite
            frame={`sea/${name}/plant`}
            x={x}
            y={-10}
            anchorY={0}
            scale={scale}
            components={[sway({ turn: 4, period: 5 + i, phase: i / 3 })]}
          />
        ))}
        <Sprite frame={`sea/${name}/near`} anchorY={0} scale={1 + SWING.near / 640} />
      </node>
      {BEAMS.map((x, i) => (
        <Sprite
          frame="fx/beam"
          blend="add"
          x={x}
          y={366}
          anchorY={1}
          scale={1 + (i % 2) * 0.25}
          color={light}
          opacity={beams}
          components={[sway({ dx: 26, turn: 3, period: 17 + i * 4, phase: i / 4 })]}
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
          color={light}
          opacity={shimmer}
          components={[sway({ dx: 60, dy: 10, period: 19 + i * 8, phase: i / 2 })]}
        />
      ))}
      {Array.from({ length: SPECKS }, (_, i) => (
        <Sprite
          frame="bullet/glow"
          blend="add"
          x={-600 + ((i * 397) % 1200)}
          y={-370}
          scale={0.1 + (i % 4) * 0.04}
          color={light}
          opacity={120}
          components={[drift({ vertical: true, speed: 6 + (i % 5) * 3, span: 760, phase: ((i * 5) % SPECKS) / SPECKS })]}
        />
      ))}
      {BUBBLES.map((x, i) => (
        <Sprite
          frame="kit/bubble"
          x={x}
          y={-370}
          scale={0.1 + (i % 3) * 0.06}
          opacity={130}
          components={[drift({ vertical: true, speed: 34 + i * 9, span: 760, phase: ((i * 3) % 4) / 4 })]}
        />
      ))}
    </node>
  );
};

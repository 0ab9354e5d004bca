/*
 * Builds the sea god's node and the additive lights used around him. `SeaGod` connects the drawing
 * with its controller: the refs store the armature and the nodes of the three particle effects in
 * `actor`, which is also a component of the root node. The order red, yellow, blue must match
 * `STONE_LIGHT`, because the index picks the colour.
 */
import { Armature, Clips, type Node, type NodeProps, Particles, Sprite, toNodes } from '#engine';
import { WorldBossAction } from '#fish/View/Game/WorldBoss/WorldBossAction';
import { turns } from '../effects/celebration.tsx';
import { seaGod } from './seaGod.ts';
import { STONE_LIGHT, sparks } from './sparks.ts';

/** A light that brightens what is behind it. `spin` is in degrees per second. */
export const Glow = ({ frame, spin, ...props }: NodeProps & { frame: string; spin?: number }) => {
  const seconds = 360 / Math.abs(spin ?? 1);
  // With a rate of 1, `length` is the duration in seconds: a spin of 20 takes 18 for one turn,
  // which then repeats. The sign of `spin` is passed on to `turns`.
  const clips = { turn: { rate: 1, length: seconds, times: 0, tracks: { '': turns(seconds, spin) } } };
  return (
    <Sprite
      frame={frame}
      blend="add"
      {...props}
      components={spin ? [Object.assign(new Clips(), { clips, playOnLoad: true })] : []}
    />
  );
};

/** The sea god. Without an `actor` that controls him, he only moves a little. */
export const SeaGod = ({
  actor = Object.assign(new WorldBossAction(), { static: true }),
  children,
  ...props
}: NodeProps & { actor?: WorldBossAction; ref?: (node: Node) => void }) => (
  <node name="seaGod" components={[actor]} {...props}>
    <Armature name="bossSpine" y={-16} scale={0.88} playOnLoad figure={seaGod} ref={a => (actor.bossSpine = a)}>
      {(['redPS', 'yellowPS', 'bluePS'] as const).map((name, colour) => (
        <Particles
          attached
          asset={sparks({ colors: [STONE_LIGHT[colour]], rate: 5, area: [8, 8] })}
          ref={p => (actor[name] = p.node)}
        />
      ))}
    </Armature>
    {toNodes(children)}
  </node>
);

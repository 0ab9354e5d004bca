import { Circle, Clips, Particles, Sprite } from '#engine';
import { FISH } from '#fish/Core/AppDef';
import { FishEntity } from '#fish/FishEntity';
import { WorldBossAction } from '#fish/View/Game/WorldBoss/WorldBossAction';
import { WorldBossCollider } from '#fish/View/Game/WorldBoss/WorldBossCollider';
import { flashes, turns } from '../../effects/celebration.tsx';
import { collidersOf, Speech } from '../../sea/fish.tsx';
import { Glow, SeaGod } from '../../worldBoss/actor.tsx';
import { sparks } from '../../worldBoss/sparks.ts';

const BOX = 442;
/** Circles in which shots hit his crown, left hand, tail and trident. y points down. */
const LIMBS = [
  [0, -138, 56],
  [-165, -32, 36],
  [-155, 92, 62],
  [-68, 148, 50],
  [10, 160, 46],
  [162, -160, 48],
  [162, -90, 15],
  [166, -20, 34],
  [162, 40, 15],
  [162, 80, 15],
  [162, 125, 20],
];
const STORM = ['#BFF0FF', '#C9A0FF', '#FFFFFF'];

/** The sea god, with a light for each phase of the fight. */
export default () => {
  const fish = new FishEntity();
  const actor = new WorldBossAction();
  const limbs = LIMBS.map(([x, y, radius]) => Object.assign(new Circle(), { offsetX: x, offsetY: -y, radius }));
  const call = { ring: flashes(0, 0.2, 1.7, 0.65), signs: [...turns(0.65, 140), ...flashes(0, 0.1, 0.6, 0.65)] };
  const end = {
    flare: [...flashes(0, 0.5, 3, 0.8), ...flashes(2.2, 1, 5, 0.8)],
    ring: [...flashes(0.3, 0.4, 5, 0.9), ...flashes(2.3, 0.4, 6, 0.7)],
    rays: [...turns(3, 40), { at: 0, opacity: 0 }, { at: 1, opacity: 255 }, { at: 2.5, opacity: 255 }, { at: 3, opacity: 0 }],
  };
  return (
    <node
      name="fish409"
      width={BOX}
      height={BOX}
      components={[fish, new WorldBossCollider(), ...collidersOf(FISH.SEA_GOD, BOX, BOX), ...limbs]}
    >
      <SeaGod
        actor={actor}
        ref={node => {
          fish.fishNode = node;
          fish.upright.push(node);
          for (const circle of limbs) circle.follows = node;
        }}
      >
        <node name="lightDown" z={-2} y={-170} active={false} ref={n => (actor.lightDown = n)}>
          <node scaleY={0.26}>
            <Glow frame="seaGod/signs" scale={1.1} spin={-40} />
          </node>
          <Particles
            attached
            asset={sparks({
              picture: 'fx/dot',
              colors: STORM,
              area: [190, 20],
              angle: [86, 94],
              speed: [130, 260],
              life: [0.8, 1.4],
              rate: 20,
              scale: [0.9, 0.2],
            })}
          />
        </node>
        <node name="lightTop" z={-2} y={50} active={false} ref={n => (actor.lightTop = n)}>
          <Glow frame="kit/glow_white" color={0xff2a4a} scale={2.3} opacity={200} />
          <Glow frame="kit/burst_white" color={0xff4a6a} scale={1.05} opacity={110} spin={14} />
        </node>
        <node name="lightP3" z={-2} y={20} opacity={0} ref={n => (actor.lightP3 = n)}>
          <Glow frame="kit/glow_white" color={0x1050ff} scale={2.6} opacity={150} />
          <Glow frame="kit/burst_blue" color={0x3080ff} scale={1.9} opacity={90} spin={-22} />
        </node>
        <node name="lightning" ref={n => (actor.lightning = n)} />
        <Clips
          name="action"
          z={2}
          active={false}
          clips={{ call: { rate: 20, length: 13, times: 0, tracks: call } }}
          ref={c => (actor.action = c)}
        >
          <Sprite frame="kit/glow_white" blend="add" color={0x8fe6ff} scale={0.8} />
          <Sprite name="signs" frame="seaGod/signs" blend="add" />
          <Sprite name="ring" frame="fx/wave" blend="add" />
        </Clips>
        <Clips
          name="deadEffect"
          z={-1}
          active={false}
          playOnLoad
          clips={{ end: { rate: 10, length: 30, times: 1, tracks: end } }}
          ref={c => (actor.deadEffect = c.node)}
        >
          <Sprite name="rays" frame="kit/burst_white" blend="add" color={0x8fb8ff} scale={1.4} />
          <Sprite name="flare" frame="kit/glow_white" blend="add" />
          <Sprite name="ring" frame="fx/wave" blend="add" />
          <Particles
            attached
            asset={sparks({
              picture: 'kit/bubble',
              blend: 'normal',
              area: [130, 150],
              speed: [60, 240],
              gravity: 160,
              rate: 40,
              max: 60,
              life: [0.6, 1.3],
              scale: [0.2, 0.6],
              duration: 2.2,
            })}
          />
        </Clips>
        <node name="container" z={3} ref={n => (actor.container = n)} />
      </SeaGod>
      <Speech y={220} ref={n => (fish.speakNode = n)} />
    </node>
  );
};

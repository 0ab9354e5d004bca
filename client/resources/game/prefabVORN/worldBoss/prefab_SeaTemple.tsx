/*
 * Shows the boss's background in three layers: the hall, which stays visible, and two clips that
 * start inactive. WorldBossBgAction holds both clips, start for the awakening and loop for the
 * fight. WorldBossBgScene sits on the start clip and holds the hall's node, which the quake is
 * about. Track keys are the names of the nodes they move, so both must be changed together.
 */
import { Clips, Particles, Sprite } from '#engine';
import { WorldBossBgAction } from '#fish/View/Game/WorldBoss/WorldBossBgAction';
import { WorldBossBgScene } from '#fish/View/Game/WorldBoss/WorldBossBgScene';
import { sway } from '#main/Common/Float';
import { fades, flashes } from '../../effects/celebration.tsx';
import { Glow } from '../../worldBoss/actor.tsx';
import { sparks } from '../../worldBoss/sparks.ts';

const GATE = { x: 0, y: 50 };
/**
 * The ring ends the start clip at this opacity and has it again in the loop, so the change of
 * clips shows no jump.
 */
const RING_LIGHT = 95;
/**
 * Seconds. The start clip runs at rate 10, so its length is 3 * 10 = 30 frames.
 */
const WAKING = 3;
/**
 * Seconds and frames alike, because the loop clip runs at rate 1.
 */
const STORM = 11;

/**
 * A double flash of half a second. strike(1, 200) gives 0 at 1 s, 200 at 1.04, 40 at 1.12, 200 at
 * 1.18 and 0 at 1.5.
 */
const strike = (at: number, most = 255) =>
  [0, most, most * 0.2, most, 0].map((opacity, i) => ({ at: at + [0, 0.04, 0.12, 0.18, 0.5][i], opacity }));

/**
 * Used in both clips. The pictures start at opacity 0 and appear when a strike lights them.
 */
const Sky = () => (
  <node>
    <Sprite name="sheet" frame="kit/glow_white" blend="add" color={0xa98cff} y={300} scaleX={8} scaleY={4} opacity={0} />
    <Sprite name="boltL" frame="seaGod/bolt_0" blend="add" x={-350} y={170} scale={0.8} opacity={0} />
    <Sprite name="boltR" frame="seaGod/bolt_1" blend="add" x={340} y={170} scale={0.8} opacity={0} />
  </node>
);

/**
 * Two mirrored flames of different height and period (0.92 and 1.3 s, 0.68 and 0.9 s) overlap. The
 * phase comes from x, so the left and right fires do not sway in step.
 */
const Fire = ({ x }: { x: number }) => (
  <node x={x} y={-94}>
    <Glow frame="kit/glow_blue" y={30} scale={0.9} opacity={130} />
    {[1, -1].map(side => (
      <Sprite
        frame="seaTemple/flame"
        blend="add"
        anchorY={0.08}
        scaleX={side}
        scaleY={0.8 + side * 0.12}
        opacity={190}
        components={[sway({ turn: 7, dy: 2, period: 1.1 + side * 0.2, phase: x / 1000 })]}
      />
    ))}
    <Particles
      attached
      y={40}
      asset={sparks({
        picture: 'fx/dot',
        colors: ['#8FE6FF'],
        angle: [75, 105],
        speed: [40, 90],
        life: [0.8, 1.6],
        rate: 5,
        area: [16, 8],
      })}
    />
  </node>
);

/** The temple of the sea god. It begins with an earthquake and a storm; then its ring turns during the whole fight. */
export default () => {
  const show = new WorldBossBgAction();
  const ground = new WorldBossBgScene();
  // The ring turns and grows past its size to 1.06 at 1.7 s, together with the third strike and
  // the wave, then settles. The word drops in at 0.5 s and is gone at WAKING.
  const wakes = {
    sheet: [...strike(0.2, 200), ...strike(1, 200), ...strike(1.7)],
    boltL: [...strike(0.2), ...strike(1.7)],
    boltR: [...strike(1), ...strike(1.7)],
    signs: [
      { at: 0, opacity: 0, angle: -200, scaleX: 0.3, scaleY: 0.3 },
      { at: 1.7, opacity: 255, angle: -30, scaleX: 1.06, scaleY: 1.06 },
      { at: WAKING, opacity: RING_LIGHT, angle: 0, scaleX: 1, scaleY: 1 },
    ],
    wave: flashes(1.7, 1.5, 8, 1),
    word: [
      ...fades(0.5),
      { at: 0.5, scaleX: 3, scaleY: 3 },
      { at: 0.7, scaleX: 1.5, scaleY: 1.5 },
      { at: 2.6, opacity: 255, scaleX: 1.6, scaleY: 1.6 },
      { at: WAKING, opacity: 0 },
    ],
  };
  // At rate 10 these frames are 0.2 s and 2.2 s: the first strike's start and the last one's end.
  const quake = [
    { frame: 2, method: 'table_up' },
    { frame: 22, method: 'table_stop' },
  ];
  // Fainter strikes, 5.5 s apart. After a repeat the left one comes at 11 + 3 = 14 s, again 5.5 s
  // after the right one.
  const rages = { sheet: [...strike(3, 90), ...strike(8.5, 90)], boltL: strike(3, 150), boltR: strike(8.5, 150) };
  return (
    <node name="prefab_SeaTemple" width={1280} height={720} components={[show]}>
      <node name="actionNode" ref={n => (ground.actionNode = n)}>
        <Sprite frame="seaTemple/hall" width={1292} height={732} />
        <Fire x={-371} />
        <Fire x={371} />
        <Sprite
          frame="fx/shimmer"
          blend="add"
          y={370}
          anchorY={1}
          width={1440}
          height={280}
          opacity={26}
          components={[sway({ dx: 60, dy: 10, period: 19 })]}
        />
        <Particles
          attached
          y={-200}
          asset={sparks({
            picture: 'fx/dot',
            colors: ['#8FE6FF', '#C9A0FF'],
            area: [620, 160],
            angle: [80, 100],
            speed: [14, 40],
            life: [4, 7],
            rate: 4,
            scale: [0.2, 0.5],
            opacity: [170, 0],
          })}
        />
      </node>
      <Clips
        name="start"
        active={false}
        components={[ground]}
        clips={{ start: { rate: 10, length: WAKING * 10, times: 1, tracks: wakes, events: quake } }}
        ref={c => (show.startAction = c)}
      >
        <Sky />
        <Sprite name="signs" frame="seaGod/signs" blend="add" {...GATE} />
        <Sprite name="wave" frame="fx/wave" blend="add" {...GATE} />
        <Sprite name="word" frame="word/sea_god" {...GATE} />
      </Clips>
      <Clips
        name="loop"
        active={false}
        clips={{ loop: { rate: 1, length: STORM, times: 0, tracks: rages } }}
        ref={c => (show.loopAction = c)}
      >
        <Sky />
        <Glow frame="seaGod/signs" opacity={RING_LIGHT} spin={6} {...GATE} />
      </Clips>
    </node>
  );
};

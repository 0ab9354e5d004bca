import { Armature, armature, type Clip, Clips, type Node, Sprite } from '#engine';
import { Battery } from '#fish/Battery';

/** Names of the skins in their animations, from skin 1 on. */
const ART = 'yl beijixing tszy huanying pig poker summer morvat moonday NationalDay mouse moonday_two'.split(' ');

const RECOIL = 8;
const SHOT = 0.12;
const MUZZLE = 84;

/** Back at once, then home; the muzzle glows. */
const shot = {
  seconds: SHOT,
  times: 1,
  tracks: {
    gun: [
      { at: 0, y: -RECOIL },
      { at: SHOT, y: 0 },
    ],
    flash: [
      { at: 0, opacity: 255, scaleX: 0.9, scaleY: 0.9 },
      { at: SHOT, opacity: 0, scaleX: 1.5, scaleY: 1.5 },
    ],
  },
};
const rest = { seconds: SHOT, times: 1, tracks: {} };

const barrel = (skin: number, shots: string[], opacity = 255) =>
  armature({
    parts: [
      { name: 'flash', picture: `turret/flash_${skin}`, y: MUZZLE, opacity: 0, blend: 'add' },
      { name: 'gun', picture: `turret/gun_${skin}`, opacity },
    ],
    animations: { idle: rest, ...Object.fromEntries(shots.map(name => [name, shot])) },
    first: 'idle',
  });

type Keys = NonNullable<Clip['tracks']>[string];
const both = (keys: Keys) => ({ left: keys, right: keys });
const SPARKS = {
  idle: {
    rate: 45,
    length: 90,
    times: 0,
    tracks: both([
      { at: 0, opacity: 60, scaleX: 0.3, scaleY: 0.3 },
      { at: 1, opacity: 200, scaleX: 0.5, scaleY: 0.5 },
      { at: 2, opacity: 60, scaleX: 0.3, scaleY: 0.3 },
    ]),
  },
  fire: {
    rate: 45,
    length: 12,
    tracks: both([
      { at: 0, opacity: 255, scaleX: 0.4, scaleY: 0.4, angle: 0 },
      { at: 0.26, opacity: 0, scaleX: 1.1, scaleY: 1.1, angle: 60 },
    ]),
  },
};
const Sparks = ({ play, ref }: { play: 'idle' | 'fire'; ref: (node: Node) => void }) => (
  <Clips clips={{ [play]: SPARKS[play] }} active={false} ref={clips => ref(clips.node)}>
    <Sprite name="left" frame="kit/spark" blend="add" x={-26} y={26} />
    <Sprite name="right" frame="kit/spark" blend="add" x={26} y={26} />
  </Clips>
);

/** What some skins have beside their barrel. */
const EXTRAS: Record<number, (skin: Battery) => Node[]> = {
  4: skin => {
    skin.fireShadowExName = 'huanying_shadow_cannon';
    skin.fireShadowName = 'shadow_cannon';
    return [
      <node active={false} ref={n => skin.shadowNode.push(n)}>
        <Armature figure={barrel(4, ['shadow_cannon'], 130)} ref={a => skin.shadows.push(a)} />
      </node>,
    ];
  },
  9: skin => {
    skin.fireShadowName = 'moonday_Smallcannon';
    return [-1, 1].map(side => (
      <Armature
        figure={barrel(9, ['moonday_Smallcannon'])}
        x={side * 30}
        y={-6}
        angle={side * -12}
        scale={0.62}
        active={false}
        ref={a => skin.others.push(a)}
      />
    ));
  },
  10: skin => [<Sparks play="idle" ref={n => (skin.startNode = n)} />, <Sparks play="fire" ref={n => (skin.fireNode = n)} />],
  11: skin => {
    skin.fireAnimationName = 'mouse_cannon';
    const spin = { at: 0.6, angle: -720 };
    return [
      <Clips
        clips={{ mouse_cannon: { rate: 45, length: 27, tracks: { propeller: [{ at: 0, angle: 0 }, spin] } } }}
        y={7}
        ref={c => (skin.animation = c)}
      >
        <Sprite name="propeller" frame="turret/propeller" />
      </Clips>,
    ];
  },
};

/** A turret skin by its id. The barrel points up and turns about the node's place. */
export default (id: number): Node => {
  const skin = new Battery();
  skin.turretType = id;
  skin.fireActionName = `${ART[id - 1]}_cannon`;
  skin.startName = 'idle';
  const extras = EXTRAS[id]?.(skin) ?? [];
  return (
    <node name={`prefab_cannon_${id}`} components={[skin]}>
      {skin.shadowNode}
      <node ref={n => (skin.cannonNode = n)}>
        {skin.others.map(a => a.node)}
        <Armature
          figure={barrel(id, [skin.fireActionName, skin.fireShadowExName].filter(Boolean))}
          ref={a => (skin.cannon = a)}
        />
        {id > 9 && extras}
      </node>
    </node>
  );
};

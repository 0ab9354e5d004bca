/*
 * Builds a turret skin as a node with a Battery component. Most skins differ only in their
 * pictures and animation names; a few get more parts from EXTRAS. Those functions only store
 * nodes, components and names in the Battery, and the tree is then assembled from these fields.
 */
import { Armature, type ArmatureData, type Clip, Clips, type Node, Sprite } from '#engine';
import { Battery } from '#fish/Battery';

/** Names of the skins in their animations. The first one is skin 1. */
const ART = 'yl beijixing tszy huanying pig poker summer morvat moonday NationalDay mouse moonday_two'.split(' ');

const RECOIL = 8;
/**
 * Seconds of a whole shot. The flash keeps its full opacity until 0.04 and is gone at 0.12, when
 * the gun is back in place.
 */
const SHOT = 0.12;
const MUZZLE = 84;

/** The recoil and the muzzle flash. */
const shot = {
  seconds: SHOT,
  times: 1,
  tracks: {
    gun: [
      { at: 0, y: -RECOIL },
      { at: SHOT, y: 0 },
    ],
    flash: [
      { at: 0, opacity: 255, scaleX: 0.8, scaleY: 0.6 },
      { at: SHOT / 3, opacity: 255, scaleX: 1.3, scaleY: 1.5 },
      { at: SHOT, opacity: 0, scaleX: 1.1, scaleY: 1.9 },
    ],
  },
};
const rest = { seconds: SHOT, times: 1, tracks: {} };

/**
 * Every name in shots gets the same movement, so a figure can answer to several names. The flash
 * hangs on the muzzle, not on the gun, and so doesn't recoil. The opacity applies only to the gun.
 */
const barrel = (skin: number, shots: string[], opacity = 255): ArmatureData => ({
  parts: [
    { name: 'muzzle', y: MUZZLE },
    { name: 'flash', parent: 'muzzle', picture: `turret/flash_${skin}`, anchorY: 0.25, opacity: 0, blend: 'add' },
    { name: 'gun', picture: `turret/gun_${skin}`, opacity },
  ],
  animations: { idle: rest, ...Object.fromEntries(shots.map(name => [name, shot])) },
  first: 'idle',
});

type Keys = NonNullable<Clip['tracks']>[string];
const both = (keys: Keys) => ({ left: keys, right: keys });
/**
 * Length is in frames: 90 at a rate of 45 are 2 seconds, the time of the last key.
 */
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
/**
 * The sprite names must be the track names from both().
 */
const Sparks = ({ play }: { play: 'idle' | 'fire' }) => (
  <Clips clips={{ [play]: SPARKS[play] }} active={false}>
    <Sprite name="left" frame="kit/spark" blend="add" x={-26} y={26} />
    <Sprite name="right" frame="kit/spark" blend="add" x={26} y={26} />
  </Clips>
);
const spinning = {
  rate: 45,
  length: 27,
  tracks: {
    propeller: [
      { at: 0, angle: 0 },
      { at: 0.6, angle: -720 },
    ],
  },
};

/** Additional parts of some skins. */
const EXTRAS: Record<number, (skin: Battery) => void> = {
  4(skin) {
    skin.fireShadowExName = 'huanying_shadow_cannon';
    skin.fireShadowName = 'shadow_cannon';
    // Reads fireShadowName, so that must be set first. The Battery gets the armature in shadows
    // and its hidden wrapper in shadowNode.
    const shadow = <Armature figure={barrel(4, [skin.fireShadowName], 130)} ref={a => skin.shadows.push(a)} />;
    skin.shadowNode = [<node active={false}>{shadow}</node>];
  },
  9(skin) {
    skin.fireShadowName = 'moonday_Smallcannon';
    const figure = barrel(9, [skin.fireShadowName]);
    // The two small guns mirror each other: x -30 gives angle 12, x 30 gives -12.
    const side = (x: number) => <Armature figure={figure} x={x} y={-6} angle={x * -0.4} scale={0.62} active={false} />;
    skin.others = [side(-30), side(30)].map(node => node.get(Armature)!);
  },
  10(skin) {
    skin.startNode = <Sparks play="idle" />;
    skin.fireNode = <Sparks play="fire" />;
  },
  11(skin) {
    // Must equal the key of the clip below. It is also the name that fireActionName gets for skin
    // 11.
    skin.fireAnimationName = 'mouse_cannon';
    const propeller = (
      <Clips clips={{ mouse_cannon: spinning }} y={-7}>
        <Sprite name="propeller" frame="turret/propeller" />
      </Clips>
    );
    skin.animation = propeller.get(Clips);
  },
};

/** A turret skin by its id. The barrel points up and turns about the node's origin. */
export default (id: number): Node => {
  const skin = new Battery();
  skin.turretType = id;
  // Ids count from 1 and must be in ART: 9 gives moonday_cannon, 12 gives moonday_two_cannon.
  skin.fireActionName = `${ART[id - 1]}_cannon`;
  skin.startName = 'idle';
  // Has to run before the tree is built, which reads the fields set here. Skins without an entry
  // skip it.
  EXTRAS[id]?.(skin);
  return (
    <node name={`prefab_cannon_${id}`} components={[skin]}>
      {skin.shadowNode}
      <node ref={n => (skin.cannonNode = n)}>
        {skin.others.map(a => a.node)}
        <Armature
          figure={barrel(id, [skin.fireActionName, skin.fireShadowExName].filter(Boolean))}
          ref={a => (skin.cannon = a)}
        />
        {[skin.startNode, skin.fireNode, skin.animation?.node]}
      </node>
    </node>
  );
};

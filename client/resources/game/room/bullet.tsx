/*
 * Builds a turret's shot as an armature with a Bullet component and a collision box. Bullet gets
 * the names of the animations: three flights, one for each level, and one or two endings. The
 * flights also set the pictures of the net and burst, which stay hidden until an ending shows
 * them. The animation data is made once per skin and then shared.
 */
import { Armature, type ArmatureData, Box, type Node } from '#engine';
import { Bullet } from '#fish/Bullet';

/** Seconds in which a net opens and fades out. */
const OPENS = 0.12;
const FADES = 0.25;
/**
 * Seconds of one trail flicker. It ends at the scale it began with, so repeats do not jump.
 */
const FLICKER = 0.18;
/** Shots of these skins can catch all fish around them. */
const BLASTING = [8, 10, 11];
/**
 * Particle effects by skin. A skin without an entry gets an empty name.
 */
const SPARKS: Record<number, string> = { 9: 'particle/moonday_boom_effect', 12: 'particle/moonday_two_effectA' };
/** At this scale, the picture of the wave is as large as the explosion. */
const BLAST = 1.5;

/**
 * A single key at 0 hides a part for the whole ending.
 */
const hidden = [{ at: 0, opacity: 0 }];
/**
 * opening(1.5) overshoots to 1.68 at 0.09 s, settles at 1.5 at 0.12 s and is gone at 0.37 s.
 */
const opening = (size: number) => [
  { at: 0, opacity: 255, scaleX: 0.15, scaleY: 0.15 },
  { at: OPENS * 0.75, scaleX: size * 1.12, scaleY: size * 1.12 },
  { at: OPENS, opacity: 255, scaleX: size, scaleY: size },
  { at: OPENS + FADES, opacity: 0 },
];
/**
 * The burst is over at 0.12 * 2.2 = 0.264 s, before the net has faded.
 */
const bursting = (size: number) => [
  { at: 0, opacity: 255, scaleX: 0.5, scaleY: 0.5 },
  { at: OPENS * 0.7, opacity: 255, scaleX: size * 0.8, scaleY: size * 0.8 },
  { at: OPENS * 2.2, opacity: 0, scaleX: size, scaleY: size },
];
/** A flying shot. Its net and sparks appear at the end. */
const flight = (skin: number, level: number) => ({
  seconds: FLICKER,
  tracks: {
    trail: [
      { at: 0, scaleY: 0.75 },
      { at: FLICKER / 2, scaleY: 1.1 },
      { at: FLICKER, scaleY: 0.75 },
    ],
  },
  pictures: {
    trail: [{ at: 0, picture: `bullet/trail_${skin}_${level}` }],
    shot: [{ at: 0, picture: `bullet/${skin}_${level}` }],
    net: [{ at: 0, picture: `net/${skin}_${level}` }],
    burst: [{ at: 0, picture: `net/burst_${skin}_${level}` }],
  },
});

/**
 * The blast ending is defined for all skins, but its wave part exists just for those in BLASTING.
 * The other skins get an empty bulletBoomExt below.
 */
const figureOf = (skin: number): ArmatureData => ({
  first: 'fly1',
  parts: [
    { name: 'trail', picture: `bullet/trail_${skin}_1`, anchorY: 1 },
    { name: 'shot', picture: `bullet/${skin}_1` },
    { name: 'net', picture: `net/${skin}_1`, opacity: 0 },
    ...(BLASTING.includes(skin) ? [{ name: 'blast' }, { name: 'wave', parent: 'blast', picture: 'fx/wave', opacity: 0 }] : []),
    { name: 'burst', picture: `net/burst_${skin}_1`, opacity: 0 },
  ],
  animations: {
    fly1: flight(skin, 1),
    fly2: flight(skin, 2),
    fly3: flight(skin, 3),
    boom: { seconds: OPENS + FADES, tracks: { trail: hidden, shot: hidden, net: opening(1), burst: bursting(1.7) } },
    blast: {
      seconds: OPENS + FADES,
      tracks: { trail: hidden, shot: hidden, net: opening(1.5), wave: opening(BLAST), burst: bursting(2.6) },
    },
  },
});
/**
 * All shots of a skin use the same object, so a change to it would show in every one of them.
 */
const figures = new Map<number, ReturnType<typeof figureOf>>();

/** The shot of a turret skin, pointing up. */
export default (skin: number): Node => {
  const bullet = new Bullet();
  bullet.type = skin;
  bullet.bulletLevel1 = 'fly1';
  bullet.bulletLevel2 = 'fly2';
  bullet.bulletLevel3 = 'fly3';
  bullet.bulletBoom = 'boom';
  bullet.bulletBoomExt = BLASTING.includes(skin) ? 'blast' : '';
  bullet.boomParticle = SPARKS[skin] ?? '';
  // Belongs to one shot, unlike the figure, and puts it in the collision group named shot.
  const shape = Object.assign(new Box(), { group: 'shot' });
  if (!figures.has(skin)) figures.set(skin, figureOf(skin));
  return (
    <node name={`bullet_${skin}`} components={[bullet, shape]}>
      <Armature figure={figures.get(skin)} ref={a => (bullet.bullet = a)} />
    </node>
  );
};

import { Armature, armature, Box, type Node } from '#engine';
import { Bullet } from '#fish/Bullet';

/** Seconds in which a net opens, and in which it fades. */
const OPENS = 0.12;
const FADES = 0.25;
/** Shots of these skins can take all around along. */
const BLASTING = [8, 10, 11];
const SPARKS: Record<number, string> = { 9: 'particle/moonday_boom_effect', 12: 'particle/moonday_two_effectA' };
/** Of the wave's picture, to be as wide as a blast. */
const BLAST = 1.5;

const hidden = [{ at: 0, opacity: 0 }];
const opening = (size: number) => [
  { at: 0, opacity: 255, scaleX: 0.15, scaleY: 0.15 },
  { at: OPENS * 0.75, scaleX: size * 1.12, scaleY: size * 1.12 },
  { at: OPENS, opacity: 255, scaleX: size, scaleY: size },
  { at: OPENS + FADES, opacity: 0 },
];
const flash = (size: number) => [
  { at: 0, opacity: 255, scaleX: 0.8, scaleY: 0.8 },
  { at: OPENS * 1.5, opacity: 0, scaleX: size, scaleY: size },
];
/** In one picture: the shots and, for its end, the net of that power. */
const flight = (skin: number, level: number) => ({
  seconds: 1,
  tracks: {},
  pictures: {
    shot: [{ at: 0, picture: `bullet/${skin}_${level}` }],
    net: [{ at: 0, picture: `net/${skin}_${level}` }],
  },
});

const figureOf = (skin: number) =>
  armature({
    first: 'fly1',
    parts: [
      { name: 'glow', picture: 'bullet/glow', opacity: 130 },
      { name: 'shot', picture: `bullet/${skin}_1` },
      { name: 'net', picture: `net/${skin}_1`, opacity: 0 },
      ...(BLASTING.includes(skin) ? [{ name: 'wave', picture: 'fx/wave', opacity: 0 }] : []),
      { name: 'flash', picture: 'bullet/glow', opacity: 0 },
    ],
    animations: {
      fly1: flight(skin, 1),
      fly2: flight(skin, 2),
      fly3: flight(skin, 3),
      boom: { seconds: OPENS + FADES, tracks: { glow: hidden, shot: hidden, net: opening(1), flash: flash(2.4) } },
      blast: {
        seconds: OPENS + FADES,
        tracks: { glow: hidden, shot: hidden, net: opening(1.7), wave: opening(BLAST), flash: flash(4.5) },
      },
    },
  });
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
  const shape = Object.assign(new Box(), { group: 'shot', boxWidth: 24, boxHeight: 36 });
  if (!figures.has(skin)) figures.set(skin, figureOf(skin));
  return (
    <node name={`bullet_${skin}`} components={[bullet, shape]}>
      <Armature figure={figures.get(skin)} ref={a => (bullet.bullet = a)} />
    </node>
  );
};

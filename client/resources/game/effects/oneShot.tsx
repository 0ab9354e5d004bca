import { Armature, type ArmatureData } from '#engine';
import { FishSpecial } from '#fish/View/Game/FishEffect/FishSpecial';

/** An effect that plays once and is then removed. Parts without keys in an animation are hidden. */
export const OneShot = ({ name, parts, animations, first }: { name: string } & ArmatureData) => {
  const effect = new FishSpecial();
  const figure: ArmatureData = { parts: parts.map(part => ({ opacity: 0, ...part })), animations, first };
  return (
    <node name={name} components={[effect]}>
      <Armature figure={figure} ref={a => (effect.dragNode = a)} />
    </node>
  );
};

/** Shows a part, which grows and fades out. */
export const swell = (from: number, to: number, seconds: number, at = 0, turn = 0) => [
  { at: 0, opacity: 0, scaleX: from, scaleY: from, angle: 0 },
  { at, opacity: 255, scaleX: from, scaleY: from, angle: 0 },
  { at: at + seconds * 0.45, opacity: 255 },
  { at: at + seconds, opacity: 0, scaleX: to, scaleY: to, angle: turn },
];

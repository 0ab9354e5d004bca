import { Sprite } from '#engine';
import { Hud, Icon } from '#kit';

/** Tells why a player does not fire. */
export const TurretMark = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <node name={name}>
    <Sprite frame="kit/prompt" width={132} height={40} y={-4} />
    <Icon frame={icon} size={40} x={-42} />
    <Hud text={text} x={14} y={-4} />
  </node>
);

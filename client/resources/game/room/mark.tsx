import { Sprite } from '#engine';
import { Hud, Icon } from '#kit';

/** A sign on the turret of a player who can't fire, with the reason. */
export const TurretMark = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <node name={name}>
    <Sprite frame="kit/prompt" width={132} height={40} y={-4} />
    <Icon frame={icon} size={40} x={-42} />
    <Hud text={text} x={14} y={-4} />
  </node>
);

import { Armature, type ArmatureData } from '#engine';
import { PlayerFrozenLight } from '#fish/View/Game/Skills/PlayerFrozenLight';
import { swell } from '../../effects/oneShot.tsx';

/** The light at the turret of the player who uses the freeze skill. */
const light: ArmatureData = {
  first: 'frozen_light',
  parts: [
    { name: 'glow', picture: 'kit/glow_blue', blend: 'add', opacity: 0 },
    { name: 'ring', picture: 'fx/wave', opacity: 0 },
    { name: 'second', picture: 'fx/wave', opacity: 0 },
    { name: 'burst', picture: 'kit/burst_blue', blend: 'add', opacity: 0 },
  ],
  animations: {
    frozen_light: {
      seconds: 1,
      times: 1,
      tracks: {
        glow: swell(0.5, 2.6, 0.9),
        ring: swell(0.2, 2.6, 0.7),
        second: swell(0.2, 2.2, 0.7, 0.2),
        burst: swell(0.3, 1.2, 0.8, 0, 50),
      },
    },
  },
};

export default () => {
  const effect = new PlayerFrozenLight();
  effect.actionName = 'frozen_light';
  return (
    <node name="prefab_game_player_frozen_light" components={[effect]}>
      <Armature figure={light} ref={a => (effect.dragLight = a)} />
    </node>
  );
};

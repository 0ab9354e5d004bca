/*
 * Lays a full-size aiming layer with a sight and a prompt below it. WarheadAim receives the two
 * nodes separately through refs.
 */
import { Align, forever, Sprite, scaleTo, sequence } from '#engine';
import { WarheadAim } from '#fish/View/Game/Weapons/WarheadAim';
import { Hud, turning } from '#kit';

export default () => {
  // The cross shrinks to 0.9 and returns in one second, inside aimIcon, whose own scale stays
  // untouched.
  const aim = new WarheadAim();
  return (
    <Align fill name="prefab_warhead_aim" components={[aim]}>
      <node name="aimIcon" y={100} width={210} height={210} ref={n => (aim.aimIcon = n)}>
        <Sprite frame="weapons/aim_ring" ref={turning(6)} />
        <Sprite frame="weapons/aim_cross" ref={s => s.node.run(forever(sequence(scaleTo(0.5, 0.9), scaleTo(0.5, 1))))} />
      </node>
      <Sprite name="hint" frame="kit/prompt" y={-80} width={440} height={42} ref={s => (aim.hint = s.node)}>
        <Hud text="拖动准星瞄准 松开手指发射" size={23} />
      </Sprite>
    </Align>
  );
};

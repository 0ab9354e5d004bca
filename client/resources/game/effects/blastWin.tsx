import { Sprite } from '#engine';

/** An exploding warhead. */
export const Blast = () => (
  <node>
    <Sprite frame="fx/explosion" scale={0.84} />
    <Sprite frame="common/propVORN/prop_whg_vorn" scale={1.05} />
  </node>
);

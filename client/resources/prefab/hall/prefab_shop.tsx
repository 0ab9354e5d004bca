import { Sprite } from '#engine';
import { beat } from '#fish/View/Hall/Beat';
import { Gold, Icon } from '#kit';

/** The picture of the shop button in the hall. */
export default () => (
  <node name="prefab_shop">
    <Sprite frame="kit/glow_gold" y={10} scale={0.95} blend="screen" opacity={170} />
    <Icon name="Background" frame="icon/shop" size={128} y={18} components={[beat()]} />
    <Gold text="商城" size={30} y={-47} />
  </node>
);

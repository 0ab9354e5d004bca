import { GropPropTxt } from '#fish/View/Game/FishEffect/GropPropTxt';
import { Hud } from '#kit';

/** Names the props that a fish has dropped. */
export default () => {
  const caption = new GropPropTxt();
  return (
    <node name="prefab_drop_prop_txt" components={[caption]}>
      <Hud rich text="" size={22} ref={label => (caption.label = label as never)} />
    </node>
  );
};

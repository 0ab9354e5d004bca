/*
 * Builds one award cell: a frame, an icon and a name line. The component is created before the
 * nodes, so that the refs can put the icon and the label into its fields.
 */
import { Sprite } from '#engine';
import { NoviceGiftPackAwardItem } from '#fish/View/Hall/GiftPack/NoviceGiftPackAwardItem';
import { Icon } from '#kit';
import { SlotName } from '../../prefab/giftPack/parts.tsx';

export default () => {
  const item = new NoviceGiftPackAwardItem();
  return (
    <node name="prefab_novice_gift_pack_award_item" width={130} height={112} components={[item]}>
      <Sprite frame="kit/frame_precious" />
      <Icon frame="common/shopVORN/shop_mysterious_gift" size={78} ref={s => (item.icon = s)} />
      <SlotName text="神秘礼物" ref={l => (item.txt = l)} />
    </node>
  );
};

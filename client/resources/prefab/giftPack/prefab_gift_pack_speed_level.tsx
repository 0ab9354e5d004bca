/*
 * Builds the level boost dialog, with variants of the title and first icon for 100 and 1000 lying
 * on the same spots. The first slot is made by hand because it needs two icons, and three
 * GoodsSlots follow it. Rules, buy and close all go to dlg.onClickCallBack, which tells them apart
 * by their BOOST_BUTTON data.
 */
import { Layout, Sprite } from '#engine';
import { RechargeItem } from '#fish/View/Hall/GiftPack/RechargeItem';
import { BOOST_BUTTON, SpeedUpGiftPack } from '#fish/View/Hall/GiftPack/SpeedUpGiftPack';
import { Caption, CloseButton, Dialog, RoundButton } from '#kit';
import { BuyButton, GoodsSlot, Shelf, SlotName } from './parts.tsx';

/** Centre of the right part. */
const X = 144;

export default () => {
  const dlg = new SpeedUpGiftPack();
  const slots = Array.from({ length: 3 }, GoodsSlot);
  // The view gets the RechargeItem components, while the tree below gets the nodes that carry
  // them. Both come from the same array, so their order agrees.
  dlg.slots = slots.map(slot => slot.get(RechargeItem)!);
  // The built-in close button is turned off, as this dialog adds its own with data. Four slots of
  // 134 with gaps of 4 take 548 of the shelf's 568.
  return (
    <Dialog name="prefab_gift_pack_speed_level" components={[dlg]} title="直升礼包" size={[940, 510]} well={false} close={false}>
      <Sprite frame="giftPack/boost_stage" y={-14} />
      <Sprite frame="giftPack/boost_title_100" x={X} y={140} ref={s => (dlg.title100 = s.node)} />
      <Sprite frame="giftPack/boost_title_1000" x={X} y={140} ref={s => (dlg.title1000 = s.node)} />
      <Caption text="一步解锁炮台倍率，去更深的海捕更大的鱼" x={X} y={74} size={23} />
      <Shelf x={X} y={-40} width={568} height={176} />
      <Layout x={X} y={-26} gap={4}>
        <node width={134} height={112}>
          <Sprite frame="kit/frame_precious" />
          <Sprite frame="giftPack/boost_icon_100" ref={s => (dlg.icon100 = s.node)} />
          <Sprite frame="giftPack/boost_icon_1000" ref={s => (dlg.icon1000 = s.node)} />
          <SlotName fill={0xffe27a} ref={l => (dlg.firstName = l)} />
        </node>
        {slots}
      </Layout>
      <BuyButton x={X} y={-174} data={BOOST_BUTTON.buy} onClick={dlg.onClickCallBack} caption={l => (dlg.price = l)} />
      <RoundButton
        name="rules"
        icon="icon/question"
        r={26}
        x={-404}
        y={162}
        data={BOOST_BUTTON.rules}
        onClick={dlg.onClickCallBack}
      />
      <CloseButton name="close" x={458} y={245} data={BOOST_BUTTON.close} onClick={dlg.onClickCallBack} />
    </Dialog>
  );
};

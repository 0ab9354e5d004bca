/*
 * Builds one goods card as a button with a ShopItem on it. Both backgrounds, the price parts and
 * the three flags are created up front and handed to the item, which can then switch and fill
 * them. Each call makes a new ShopItem, so cards share no state; prefab_shop_dlg passes the
 * function on as its itemPrefab.
 */
import { Button, type Label, Layout, Sprite } from '#engine';
import { ShopItem } from '#fish/View/Shop/ShopItem';
import { Caption, Icon, Num, type TagTone } from '#kit';

/**
 * Base height of the price area: the plates sit at -74 and -73 and the price at -71, so they move
 * together.
 */
const PRICE_Y = -74;

/**
 * Starts inactive, and ref receives the label, not the sprite, so showing a flag means activating
 * the label's parent. At -102 it begins 3 beyond the left edge of the 198 wide button.
 */
const Flag = ({ tone, y, ref }: { tone: TagTone; y: number; ref: (label: Label) => void }) => (
  <Sprite frame={`kit/tag_${tone}`} anchorX={0} x={-102} y={y} height={36} active={false}>
    <Caption size={19} x={10} y={1} align="left" ref={ref} />
  </Sprite>
);

export default () => {
  const item = new ShopItem();
  // The strike line is a child of originalPrice, so it moves and disappears with that label.
  return (
    <Button name="prefab_shop_item" width={198} height={222} press="scale" components={[item]} onClick={item.onClick}>
      <Sprite frame="kit/card_common" ref={s => (item.blueCard = s.node)}>
        <Sprite frame="kit/btn_yellow_46" width={176} height={58} y={PRICE_Y} />
      </Sprite>
      <Sprite frame="kit/card_precious" ref={s => (item.yellowCard = s.node)}>
        <Sprite frame="kit/row_on" width={170} height={50} y={PRICE_Y + 1} />
      </Sprite>
      <Icon name="icon" y={10} size={116} ref={s => (item.icon = s)} />
      <Caption name="name" y={83} width={172} height={30} overflow="shrink" ref={l => (item.nameLabel = l)} />
      <Layout name="price" gap={6} y={PRICE_Y + 3}>
        <Icon size={32} ref={s => (item.priceIcon = s)} />
        <Caption size={28} ref={l => (item.priceWords = l)} />
        <Num ref={l => (item.price = l)} />
        <Num size={22} color={0x2ecdea} ref={l => (item.originalPrice = l)}>
          <Sprite frame="kit/white" color={0xe0301e} height={2} angle={10} ref={s => (item.strikeLine = s.node)} />
        </Num>
      </Layout>
      <Flag tone="green" y={-36} ref={l => (item.bonusTag = l)} />
      <Flag tone="red" y={-36} ref={l => (item.doubleTag = l)} />
      <Flag tone="red" y={46} ref={l => (item.limitTag = l)} />
    </Button>
  );
};

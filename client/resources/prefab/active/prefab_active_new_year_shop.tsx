/*
 * Builds a shop page with a horizontal strip of articles and a refresh button beneath it. The page
 * component gets the article factory and the strip's layout node, and each article carries its own
 * item component for its prices, tags and sold-out cover. The refresh area consists of three
 * alternative buttons in one place, which the page switches between through their nodes.
 */
import { Button, Layout, ScrollView, Sprite } from '#engine';
import { NewYearShop } from '#fish/View/Active/NewYear/NewYearShop';
import { NewYearShopItem } from '#fish/View/Active/NewYear/NewYearShopItem';
import { beat } from '#fish/View/Hall/Beat';
import { BlueButton, Caption, GoodsCard, Icon, Light, Num, Tag, turning } from '#kit';
import { BannerPage, Pill } from '../../active/parts.tsx';

const COIN = 'common/iconVORN/icon_tamsu_coins_vorn';

const article = () => {
  const item = new NewYearShopItem();
  // The four tags lie on the same spot and differ in colour, so their order matters: index 0 is
  // red, 1 yellow, 2 green and 3 blue. The tag node in pDiscountBg[i] and its label in
  // pDiscount[i] belong together. The same nodes are placed in the markup below, so the item can
  // switch them through this array.
  item.pDiscountBg = (['red', 'yellow', 'green', 'blue'] as const).map((tone, i) => (
    <Tag text="8.8折" tone={tone} x={-58} y={118} caption={l => (item.pDiscount[i] = l)} />
  ));
  // The sold-out glass is the last child and has the card's full 198 by 222 size, so it covers the
  // price pill and tags as well as the goods.
  return (
    <Button name="article" width={198} height={222} press="scale" components={[item]} onClick={item.onClickItem}>
      <GoodsCard rarity="rare" icon={s => (item.pIcon = s)} caption={l => (item.pName = l)} />
      <node ref={n => (item.speAni = n)}>
        <Sprite frame="active/chosen" width={214} height={238} />
        <Sprite frame="kit/spark" x={-66} y={44} ref={turning(-4)} />
        <Tag text="超值" x={62} y={-30} components={[beat()]} />
      </node>
      <Pill y={-76} width={176} height={40}>
        <Icon frame={COIN} x={-66} size={34} />
        <Num x={-44} align="left" ref={l => (item.pNewPrice = l)} />
        <Light x={54} size={18} fill={0xb9c9e0} ref={l => (item.pOldPrice = l)} />
        <Sprite frame="kit/white" x={54} width={40} height={2} color={0xff5b4d} ref={s => (item.pLine = s.node)} />
      </Pill>
      {item.pDiscountBg}
      <Sprite frame="active/glass" width={198} height={222} ref={s => (item.pDisBg = s.node)}>
        <Sprite frame="active/sold_out" y={10} />
      </Sprite>
    </Button>
  );
};

export default () => {
  const page = new NewYearShop();
  // The shop gets the factory itself, and each call makes an article with its own NewYearShopItem.
  page.shopItem = article;
  // Common to the three refresh buttons. They share one position and all start inactive, so none
  // shows until the page activates one of its three nodes.
  const renew = { y: -134, width: 200, active: false, takesTurns: true };
  // The free and the paid button both call onBuy without data, so the page has to know from its
  // own state which kind of refresh is due. The third button has no handler and is not
  // interactable; it only tells the player to wait until tomorrow. The strip's layout is anchored
  // at its left edge, so articles extend to the right.
  return (
    <BannerPage name="prefab_active_new_year_shop" backdrop="active/mystery" components={[page]}>
      <ScrollView
        horizontal
        y={34}
        width={852}
        height={280}
        content={<Layout anchorX={0} gap={12} margin={[12, 0, 12, 0]} ref={l => (page.layout = l.node)} />}
      />
      <BlueButton {...renew} text="免费刷新" onClick={page.onBuy} ref={b => (page.freePrice = b.node)} />
      <BlueButton {...renew} name="renew" onClick={page.onBuy} ref={b => (page.priceNode = b.node)}>
        <Layout gap={4} y={3}>
          <Caption text="刷新" size={25} />
          <Icon frame={COIN} size={34} />
          <Num ref={l => (page.norPrice = l)} />
        </Layout>
      </BlueButton>
      <BlueButton {...renew} text="明日刷新" interactable={false} ref={b => (page.disButton = b.node)} />
    </BannerPage>
  );
};

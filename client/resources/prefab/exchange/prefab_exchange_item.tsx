/*
 * Builds one product cell of the exchange grid. The whole cell is a single button, and the yellow
 * price button in it is only a picture, so a tap there also runs onMenuClick. FishExchangeItem
 * fills in the labels and pictures and turns on the parts that start inactive, such as the
 * sold-out cover.
 */
import { Button, Layout, Sprite } from '#engine';
import { FishExchangeItem } from '#fish/View/Exchange/FishExchangeItem';
import { Caption, Heading, Icon, Note, Num, Row, Tag } from '#kit';

const LEFT = -4;

export default () => {
  const item = new FishExchangeItem();
  // The row is 396 by 196 in a cell of 402 by 204, which leaves a gap between neighbours. The
  // strike line has no width here, since it depends on the length of the old price. The price and
  // buyDesc share the middle of the yellow picture.
  return (
    <Button name="prefab_exchange_item" width={402} height={204} components={[item]} onClick={item.onMenuClick}>
      <Row width={396} height={196} />
      <Sprite frame="kit/card_common" x={-104} y={1} scale={0.8} />
      <Icon name="icon" x={-104} y={2} size={112} ref={s => (item.icon = s)} />
      <Sprite frame="kit/inset" x={-104} y={1} width={156} height={176} active={false} ref={s => (item.soldOut = s.node)}>
        <Tag text="已兑完" scale={1.3} angle={10} />
      </Sprite>
      <Sprite name="badge" x={-156} y={74} ref={s => (item.badge = s)} />
      <Heading x={LEFT} y={62} width={192} height={34} align="left" overflow="shrink" ref={l => (item.nameLabel = l)} />
      <Note x={LEFT} y={24} size={20} align="left" ref={l => (item.stock = l)} />
      <Note x={LEFT - 6} y={-6} size={20} align="left" ref={l => (item.exchanged = l)} />
      <Note x={156} y={24} size={21} active={false} ref={l => (item.originalPrice = l)}>
        <Sprite frame="kit/white" color={0xe0301e} height={2} angle={10} ref={s => (item.strikeLine = s.node)} />
      </Note>
      <Sprite frame="kit/btn_yellow_54" x={90} y={-56} width={200} height={66}>
        <Layout y={3} gap={2}>
          <Icon size={38} ref={s => (item.priceIcon = s)} />
          <Num ref={l => (item.price = l)} />
        </Layout>
        <Caption name="buyDesc" y={3} size={26} ref={l => (item.buyDesc = l)} />
      </Sprite>
    </Button>
  );
};

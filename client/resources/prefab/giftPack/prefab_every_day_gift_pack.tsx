/*
 * Builds the daily gift pack dialog: a picture on the left and a scrolling list of packs on the
 * right. Each row is a Pack with its own cell component, whose awards come from the Award factory,
 * while dlg.onUpdateItem fills the rows.
 */
import { Layout, List, RichText, Sprite } from '#engine';
import { GiftPackEveryDay } from '#fish/View/Hall/GiftPack/GiftPackEveryDay';
import { GiftPackEveryDayCell } from '#fish/View/Hall/GiftPack/GiftPackEveryDayCell';
import { Dialog, Light, Row } from '#kit';
import AwardIcon from '../common/prefab_common_award_icon.tsx';
import { BuyButton } from './parts.tsx';

/**
 * The list is 12 wider than a row, 696 against 684, which leaves the padding of 6 on each side.
 */
const WIDTH = 684;

/** An award for a light background. */
function Award() {
  const cell = AwardIcon();
  // This relies on the award icon having a child named propName with a RichText on it. Renaming
  // that child makes this line throw when an award is built.
  Object.assign(cell.child('propName')!.get(RichText)!, { size: 23, stroke: -1, strokeWidth: 0.5 });
  return cell;
}

const Pack = () => {
  const cell = new GiftPackEveryDayCell();
  cell.awardItem = Award;
  // The buy button and the bought badge share x 250, so the cell holds both nodes to show one in
  // place of the other.
  return (
    <Row width={WIDTH} height={128} components={[cell]}>
      <Sprite frame="giftPack/daily_badge" x={-284} ref={s => (cell.liftIcon = s)} />
      <Layout x={-222} y={13} anchorX={0} gap={12} countScale ref={l => (cell.layOut = l.node)} />
      <BuyButton
        x={250}
        width={156}
        height={54}
        onClick={cell.onBuy}
        ref={b => (cell.buyBtn = b.node)}
        caption={l => (cell.price = l)}
      />
      <Sprite frame="giftPack/bought" x={250} ref={s => (cell.hadBuyIcon = s.node)} />
    </Row>
  );
};

export default () => {
  const dlg = new GiftPackEveryDay();
  return (
    <Dialog
      name="prefab_every_day_gift_pack"
      components={[dlg]}
      title="每日礼包"
      size={[1030, 546]}
      well={{ left: 298, bottom: 62 }}
    >
      <Sprite frame="giftPack/daily_stage" x={-359} y={5} />
      <List
        x={137}
        y={5}
        width={WIDTH + 12}
        height={424}
        gap={6}
        padding={6}
        row={Pack}
        onRender={dlg.onUpdateItem}
        ref={l => (dlg.scrollView = l)}
      />
      <Light text="每日礼包0点刷新，每份礼包当日限购一次" y={-236} />
    </Dialog>
  );
};

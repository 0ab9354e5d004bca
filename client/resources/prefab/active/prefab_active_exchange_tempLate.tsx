/*
 * Builds an exchange page as a scrolling list in which one row template serves both the banner and
 * the offers. The page component supplies the render callback and keeps the list, while a separate
 * cell component on each offer keeps the widgets that change. Refs make these links while the
 * markup is being built, so the components must exist before the JSX that mentions them.
 */
import { Layout, List, Sprite } from '#engine';
import { ExchangeNorCell } from '#fish/View/Active/Exchange/ExchangeNorCell';
import { ExchangeTempLate } from '#fish/View/Active/Exchange/ExchangeTempLate';
import { GreenButton, Heading, Note, Row, YellowButton } from '#kit';
import { BannerHead, PAGE, ROW } from '../../active/parts.tsx';
import { PearlCell, PropCells } from '../../common/awards.tsx';

const Offer = () => {
  // Each call makes its own cell, so rows share no widgets or click state.
  const cell = new ExchangeNorCell();
  // Some refs store a node and others a component: held, arrow and ruleBtn get nodes, but
  // exchangeBtn gets the button itself. Code in the cell must treat them accordingly.
  return (
    <Row width={ROW} height={125} components={[cell]}>
      <Layout x={-404} y={12} anchorX={0} gap={22} scale={0.8}>
        <Heading text="当前拥有" size={32} ref={l => (cell.held = l.node)} />
        <PropCells named cell={PearlCell} ref={s => (cell.items = s)} />
        <Sprite frame="kit/arrow_right" ref={s => (cell.arrow = s.node)} />
        <PropCells named cell={PearlCell} ref={s => (cell.goods = s)} />
      </Layout>
      <Note x={326} y={-38} ref={l => (cell.title = l)} />
      <YellowButton text="兑 换" x={326} y={12} width={136} onClick={cell.onClickGetAwardBtn} ref={b => (cell.exchangeBtn = b)} />
      <GreenButton text="获 取" x={326} width={136} onClick={cell.onClickRuleBtn} ref={b => (cell.ruleBtn = b.node)} />
    </Row>
  );
};

/**
 * The 135 height is the offer's 125 plus 10 of spacing. The banner starts inactive, so a fresh row
 * shows its offer.
 */
const row = () => (
  <node width={PAGE.width} height={135}>
    <BannerHead y={3.5} active={false} />
    <Offer />
  </node>
);

export default () => {
  const page = new ExchangeTempLate();
  return (
    <node name="prefab_active_exchange_tempLate" {...PAGE} components={[page]}>
      <List {...PAGE} row={row} onRender={page.onRefreshItem} ref={l => (page.list = l)} />
    </node>
  );
};

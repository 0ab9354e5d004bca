import { Layout, List, Sprite } from '#engine';
import { ExchangeNorCell } from '#fish/View/Active/Exchange/ExchangeNorCell';
import { ExchangeTempLate } from '#fish/View/Active/Exchange/ExchangeTempLate';
import { Body, GreenButton, Row, YellowButton } from '#kit';
import { BannerHead, PAGE, ROW } from '../../active/parts';
import { PropCells } from '../../common/awards';

const Offer = () => {
  const cell = new ExchangeNorCell();
  return (
    <Row width={ROW} height={125} components={[cell]}>
      <Body x={-400} y={45} align="left" ref={l => (cell.title = l)} />
      <Layout x={-400} y={-14} anchorX={0} gap={26} scale={0.76}>
        <PropCells ref={s => (cell.items = s)} />
        <Sprite frame="kit/arrow_right" ref={s => (cell.arrow = s.node)} />
        <PropCells ref={s => (cell.goods = s)} />
      </Layout>
      <YellowButton text="兑 换" x={334} y={-4} width={136} onClick={cell.onClickGetAwardBtn} ref={b => (cell.exchangeBtn = b)} />
      <GreenButton text="获 取" x={334} y={-4} width={136} onClick={cell.onClickRuleBtn} ref={b => (cell.ruleBtn = b.node)} />
    </Row>
  );
};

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

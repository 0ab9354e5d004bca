/*
 * Builds the fund purchase page: two glass panels side by side, each with a scrolling column and a
 * price button. The columns start empty; the page component gets their content nodes together with
 * a factory for the rungs that go in them. Each rung in turn uses an award icon factory for its
 * prizes.
 */
import { Layout, ScrollView, Sprite } from '#engine';
import { GrawFundAwardIcon, GrawFundCell, GrawFundLayer } from '#fish/View/Active/GrowthFund/GrawFundLayer';
import { Caption, Gold, Heading, Note, PriceButton, Row } from '#kit';
import { Glass, RuleButton } from '../../active/parts.tsx';
import { PropCell, PropCells } from '../../common/awards.tsx';

/**
 * Every award gets its own GrawFundAwardIcon, which sits on the PropCell and also receives that
 * cell through the ref. PropCells takes this function as its cell template in place of the plain
 * PropCell.
 */
const awardIcon = () => {
  const award = new GrawFundAwardIcon();
  return <PropCell components={[award]} ref={c => (award.cell = c)} />;
};

const rung = () => {
  const cell = new GrawFundCell();
  return (
    <node width={390} height={100} components={[cell]}>
      <Row width={378} height={92}>
        <Layout flow="down" x={-104}>
          <Note text="炮台倍率" ref={l => (cell.unit = l.node)} />
          <Heading size={30} ref={l => (cell.multiple = l)} />
        </Layout>
        <PropCells cell={awardIcon} x={170} anchorX={1} scale={0.74} ref={s => (cell.layOut = s)} />
      </Row>
    </node>
  );
};

export default () => {
  const page = new GrawFundLayer();
  // The function is stored, not a built node, so each call gives a new rung with its own
  // GrawFundCell.
  page.cell = rung;
  // One template makes both panels from the index side. Side 0 sits at x -210, fills contents[0]
  // and prices[0], and its button is buy1 with data "1"; side 1 sits at 210 and its button is buy2
  // with data "2". The arrays count from zero but the purchase data counts from one and is a
  // string, so onClickBuyBtn must allow for the difference.
  return (
    <Sprite name="prefab_active_growth_fund_choose" frame="active/fund" components={[page]}>
      <RuleButton text="活动规则>>" x={345} width={146} onClick={page.onClickRule} />
      {['进阶基金', '至尊基金'].map((title, side) => (
        <Glass x={side ? 210 : -210} y={-20} width={408} height={400}>
          <Gold text={title} y={174} size={30} />
          <ScrollView
            y={14}
            width={396}
            height={276}
            content={<Layout flow="down" anchorY={1} ref={l => (page.contents[side] = l.node)} />}
          />
          <PriceButton
            name={`buy${side + 1}`}
            currency="common/iconVORN/icon_tamsu_coins_vorn"
            y={-162}
            width={200}
            height={54}
            onClick={page.onClickBuyBtn}
            data={String(side + 1)}
            caption={l => (page.prices[side] = l)}
          />
        </Glass>
      ))}
      <Caption y={-241} ref={l => (page.limitTxt = l)} />
    </Sprite>
  );
};

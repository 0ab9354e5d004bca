/*
 * Builds a fund task page with a banner picture above a list of tasks. The page component owns the
 * list and the two banner nodes, and each row carries its own cell component holding the title,
 * awards and claim marks. Claim presses go straight to the row's cell, not to the page.
 */
import { List, Sprite } from '#engine';
import { GrawFundTask, GrawFundTaskCell } from '#fish/View/Active/GrowthFund/GrawFundTask';
import { Heading, Row } from '#kit';
import { Marks, PAGE, ROW } from '../../active/parts.tsx';
import { PearlCell, PropCells } from '../../common/awards.tsx';

const row = () => {
  const cell = new GrawFundTaskCell();
  return (
    <node width={PAGE.width} height={135} components={[cell]}>
      <Row width={ROW} height={125}>
        <Heading x={-394} size={30} align="left" ref={l => (cell.title = l)} />
        <PropCells named cell={PearlCell} x={60} y={10} scale={0.8} gap={30} ref={s => (cell.layOut = s)} />
        <Marks x={334} onClaim={cell.onClickGetAwardBtn} ref={m => (cell.marks = m)} />
      </Row>
    </node>
  );
};

export default () => {
  const page = new GrawFundTask();
  // Both banners sit at y 208 and only plus starts active, so one shows before the page chooses.
  // The list is centred at -57 and 412 high, so it spans 149 down to -263, below the banner's
  // centre.
  return (
    <node name="prefab_active_graw_fund_task" {...PAGE} components={[page]}>
      <Sprite frame="active/fund_plus" y={208} ref={s => (page.plus = s.node)} />
      <Sprite frame="active/fund_alpha" y={208} active={false} ref={s => (page.alpha = s.node)} />
      <List y={-57} width={PAGE.width} height={412} row={row} onRender={page.onRefreshItem} ref={l => (page.scrollView = l)} />
    </node>
  );
};

/*
 * Builds the dialog with the results of a draw: a grid of five columns for several balls and an
 * enlarged position for a single one.
 */
import { Layout, Sprite } from '#engine';
import { AnnualNafuAward } from '#fish/View/Active/ActiveAnnual/AnnualNafuAward';
import { Dialog, Heading, Note } from '#kit';
import Ball from './prefab_nafu_award_item.tsx';

export default () => {
  const dlg = new AnnualNafuAward();
  // A function for making balls; the dialog itself starts without any.
  dlg.item = Ball;
  // The two chest lines share one place and start hidden.
  return (
    <Dialog name="prefab_active_annual_nafu_award" components={[dlg]} title="纳福结果" size={[760, 470]}>
      <Layout flow="grid" columns={5} gap={16} gapY={10} y={40} ref={l => (dlg.layer = l.node)} />
      <node y={40} scale={1.8} ref={n => (dlg.onePos = n)} />
      <Layout y={-148} gap={10} active={false} ref={l => (dlg.chest = l.node)}>
        <Sprite frame="active/chest_ready" />
        <Heading size={30} fill={0xe0453a} ref={l => (dlg.extraBean = l)} />
      </Layout>
      <Layout y={-148} gap={10} active={false} ref={l => (dlg.nullChest = l.node)}>
        <Sprite frame="active/chest_shut" />
        <Note text="数字已计入纳福榜，再接再厉！" size={24} />
      </Layout>
    </Dialog>
  );
};

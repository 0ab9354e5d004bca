import { Layout } from '#engine';
import { KnapsackInfoView } from '#fish/View/Hall/Knapsack/KnapsackInfoView';
import { BlueButton, Dialog, YellowButton } from '#kit';
import { PropShow } from './cards.tsx';

export default () => {
  const dlg = new KnapsackInfoView();
  return (
    <Dialog name="prefab_knapsack_info_view" components={[dlg]} title="道具详情" size={[590, 370]}>
      <PropShow of={dlg} y={28} />
      <Layout gap={24} y={-114}>
        <BlueButton text="赠送" active={false} onClick={dlg.onPresentBtnClick} ref={b => (dlg.presentBtn = b.node)} />
        <YellowButton
          text="使用"
          active={false}
          onClick={dlg.onUseBtnClick}
          ref={b => (dlg.useBtn = b.node)}
          caption={l => (dlg.useLabel = l)}
        />
      </Layout>
    </Dialog>
  );
};

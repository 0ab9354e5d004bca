/*
 * Builds the dialog for lifting a game freeze: the present freeze and its days left on one side,
 * "none" on the other, and a button with the price. The component holds the labels for days and
 * fee.
 */
import { Layout } from '#engine';
import { AgreeRemoveView } from '#fish/View/Hall/HealthyPlay/AgreeRemoveView';
import { Body, Dialog, Heading, Note, PriceButton } from '#kit';
import { Change } from '../../hall/agreement.tsx';

export default () => {
  const dlg = new AgreeRemoveView();
  // Built apart from the dialog because it is one element of the `from` list below. The number has
  // its own label between two fixed words, so the component can set the days alone.
  const freeze = (
    <Layout gap={4}>
      <Body text="冻结游戏" size={22} />
      <Heading size={32} fill={0xe0661e} ref={l => (dlg.days = l)} />
      <Body text="天" size={22} />
    </Layout>
  );
  return (
    <Dialog name="prefab_agree_remove" components={[dlg]} title="约定确认" size={[680, 420]}>
      <Change from={[freeze, <Note size={21} ref={l => (dlg.daysLeft = l)} />]} to={<Heading text="无" size={32} />} />
      <Body text="费用说明:剩余冻结天数x50=所需费用" y={-62} size={22} />
      <PriceButton
        name="confirm"
        currency="common/iconVORN/icon_money_vorn"
        y={-132}
        width={190}
        height={54}
        onClick={dlg.onClickRemove}
        caption={l => (dlg.fee = l)}
      />
    </Dialog>
  );
};

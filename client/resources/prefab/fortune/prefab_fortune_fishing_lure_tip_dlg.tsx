import { Layout } from '#engine';
import { FortuneFishingLureTipDlg } from '#fish/View/Fortune/Angling/shortages';
import { Body, ConfirmDialog, Heading, Icon } from '#kit';
import { propPicture } from '../../fortune/parts.tsx';

export default () => {
  const dlg = new FortuneFishingLureTipDlg();
  return (
    <ConfirmDialog
      name="prefab_fortune_fishing_lure_tip_dlg"
      components={[dlg]}
      title="提示"
      lines={3}
      yes="购买"
      onYes={dlg.onClickBuy}
    >
      <Layout y={52}>
        <Body text="需要消耗：" size={23} />
        <Icon frame={propPicture('fl')} size={46} />
        <Heading ref={l => (dlg.costNum = l)} />
      </Layout>
      <Body text="鱼饵不足,是否前往商城购买?" y={0} size={23} />
    </ConfirmDialog>
  );
};

/*
 * Asks whether to leave the cat game now with the reward won so far. FortuneCatTipDlg gets the
 * amount and both answers.
 */
import { Layout } from '#engine';
import { FortuneCatTipDlg } from '#fish/View/Game/FortuneCat/FortuneCatTipDlg';
import { ConfirmDialog, Heading, Icon } from '#kit';

export default () => {
  const dlg = new FortuneCatTipDlg();
  // The text ends with a line break and a space, which keeps its second line free for the coin and
  // the amount.
  return (
    <ConfirmDialog
      name="prefab_fortuneCat_tip"
      components={[dlg]}
      text={'是否要现在离开，当前离开可领取奖励\n '}
      lines={2}
      no="取消"
      onNo={dlg.onClose}
      yes="离开"
      onYes={dlg.onLeave}
    >
      <Layout gap={6} y={-2}>
        <Icon frame="icon/coin" size={38} />
        <Heading grouped name="moneyNum" size={30} fill={0x1270d4} ref={l => (dlg.moneyNum = l)} />
      </Layout>
    </ConfirmDialog>
  );
};

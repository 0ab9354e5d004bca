/*
 * Builds a message of up to two paragraphs with one button. Both texts start empty and inactive,
 * and the component holds them to fill and show. They sit in a downward layout, inside a node that
 * sets their position.
 */
import { Layout } from '#engine';
import { Body, Dialog, YellowButton } from '#kit';
import { LoginAccountTipDlg } from '#main/View/Login/LoginAccountTipDlg';

export default () => {
  const dlg = new LoginAccountTipDlg();
  return (
    <Dialog name="prefab_common_tip_dlg" components={[dlg]} size={[570, 270]} title="提示">
      <node y={24}>
        <Layout flow="down" gap={4}>
          <Body name="text1" text="" width={484} size={23} active={false} ref={l => (dlg.text1 = l)} />
          <Body name="text2" text="" width={484} size={23} active={false} ref={l => (dlg.text2 = l)} />
        </Layout>
      </node>
      <YellowButton name="btn" text="确认" y={-70} onClick={dlg.onClickConfirm} caption={l => (dlg.btnTxt = l)} />
    </Dialog>
  );
};

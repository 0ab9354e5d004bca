/*
 * Builds a two-button question whose message and captions start without text. The component
 * receives the label, both button nodes and both captions through refs, and one shared handler
 * tells the buttons apart by their data.
 */
import { Layout } from '#engine';
import { Body, Dialog, GreenButton, YellowButton } from '#kit';
import { LoginCommonHintDlg } from '#main/View/Login/LoginCommonHintDlg';

export default () => {
  const dlg = new LoginCommonHintDlg();
  // Together with close={false} below, this leaves the two buttons as the answers offered.
  dlg.touchBlankClose = false;
  return (
    <Dialog name="prefab_common_hint_dlg" components={[dlg]} size={[500, 290]} title="提示" close={false}>
      <Body name="txt" text="" x={-205} y={30} width={410} size={23} align="left" ref={l => (dlg.txt = l)} />
      <Layout name="buttons" gap={20} y={-76}>
        <GreenButton
          name="btn2"
          data="deny"
          onClick={dlg.onClick}
          ref={b => (dlg.btn2 = b.node)}
          caption={l => (dlg.btn2Txt = l)}
        />
        <YellowButton
          name="btn1"
          data="agree"
          onClick={dlg.onClick}
          ref={b => (dlg.btn1 = b.node)}
          caption={l => (dlg.btn1Txt = l)}
        />
      </Layout>
    </Dialog>
  );
};

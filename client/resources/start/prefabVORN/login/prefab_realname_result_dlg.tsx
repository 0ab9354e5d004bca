/*
 * Builds the dialog that reports how the check of a name ended. Icon, status, tip, name and number
 * are all empty here, and the component fills them through refs.
 */
import { Layout, Sprite } from '#engine';
import { Body, Dialog, Note, Row, YellowButton } from '#kit';
import { RealNameResultDialog } from '#main/View/Login/RealNameResultDialog';

export default () => {
  // The button for trying again starts inactive, and the component gets its node to show it. It
  // sits in the downward layout with the other parts, not at a fixed y.
  const dlg = new RealNameResultDialog();
  return (
    <Dialog name="prefab_realname_result_dlg" components={[dlg]} title="实名认证" size={[600, 410]}>
      <Layout flow="down" gap={8} y={-14}>
        <node height={92}>
          <Sprite x={-90} scale={1.3} ref={s => (dlg.resultIcon = s)} />
          <Sprite x={-36} anchorX={0} scale={1.6} ref={s => (dlg.resultStatus = s)} />
        </node>
        <Note size={21} ref={l => (dlg.tip = l)} />
        <Row width={480} height={92}>
          <Body x={-210} y={20} size={23} align="left" ref={l => (dlg.idName = l)} />
          <Body x={-210} y={-18} size={23} align="left" ref={l => (dlg.idCard = l)} />
        </Row>
        <YellowButton
          text="重新认证"
          width={200}
          active={false}
          onClick={dlg.onClickNext}
          ref={b => (dlg.rerealNameBtn = b.node)}
        />
      </Layout>
    </Dialog>
  );
};

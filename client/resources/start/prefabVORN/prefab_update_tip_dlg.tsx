/*
 * Builds the update dialog with its list of changes and two states in the same place below: the
 * choice of updating now or later, and the download progress. The choice starts visible and the
 * progress inactive. The component receives both nodes and has to switch them together, or they
 * would overlap.
 */
import { Layout, ScrollView } from '#engine';
import { Body, Dialog, GreenButton, Icon, Note, Progress, Row, YellowButton } from '#kit';
import { UpdateTipDlg } from '#main/View/Login/UpdateTipDlg';

export default () => {
  const dlg = new UpdateTipDlg();
  // Anchored at the top, so a longer description grows downwards inside the scroll view instead of
  // in both directions.
  const log = (
    <Layout flow="down" margin={10} anchorY={1}>
      <Body width={430} size={22} lineHeight={34} align="left" anchorX={0.5} ref={l => (dlg.updateDesLabel = l)} />
    </Layout>
  );
  return (
    <Dialog name="prefab_update_tip_dlg" components={[dlg]} title="更新" size={[700, 430]} close={false}>
      <Row y={42} width={620} height={204}>
        <Icon frame="icon/boat" size={120} x={-232} />
        <ScrollView x={70} y={1} width={460} height={192} content={log} />
      </Row>
      <node y={-128} ref={n => (dlg.buttons = n)}>
        <GreenButton text="下次再说" x={-116} width={200} onClick={dlg.onClickNext} />
        <YellowButton text="立即更新" x={116} width={200} onClick={dlg.onClickUpdate} />
      </node>
      <node y={-128} active={false} ref={n => (dlg.download = n)}>
        <Body text="正在下载资源包中,请耐心等待~" x={-296} y={24} align="left" />
        <Note text="(0MB/MB)" x={296} y={24} align="right" ref={l => (dlg.updateLoadSize = l)} />
        <Progress y={-16} width={600} text="0%" label={l => (dlg.updateLoadPer = l)} ref={bar => (dlg.updateProgress = bar)} />
      </node>
    </Dialog>
  );
};

/*
 * Builds a dialog with two ways to reach support, joining a chat group or copying the public
 * account. Both rows come from one helper.
 */
import type { HandlersProp } from '#engine';
import { QRcodeGuide } from '#fish/View/Hall/Set/QRcodeGuide';
import { BlueButton, Dialog, Heading, Row } from '#kit';

/**
 * The caller gives the row its height, captions and click handler.
 */
const Way = ({ y, text, act, go }: { y: number; text: string; act: string; go: HandlersProp }) => (
  <Row width={500} y={y}>
    <Heading text={text} x={-220} size={24} align="left" />
    <BlueButton text={act} x={134} width={200} height={50} size={23} onClick={go} />
  </Row>
);

export default () => {
  const dlg = new QRcodeGuide();
  return (
    <Dialog name="prefab_qrcode_ui" components={[dlg]} title="提示" size={[572, 270]}>
      <Way y={26} text="官方QQ群:" act="一键加群>>" go={dlg.onClickJoinQQBtn} />
      <Way y={-56} text="官方公众号:" act="复制公众号>>" go={dlg.onClickCopyBtn} />
    </Dialog>
  );
};

/*
 * Builds a dialog that shows the number and the password of a gift card, each on a row with its
 * own copy button. The component fills in both labels through the refs.
 */
import type { Label } from '#engine';
import { FishExchangeJDCardDlg } from '#fish/View/Exchange/Records/FishExchangeJDCardDlg';
import { BlueButton, Body, Dialog, Heading, LongText, Row, YellowButton } from '#kit';

export default () => {
  const dlg = new FishExchangeJDCardDlg();
  // use the plainer font, in which similar characters can be told apart
  const line = (caption: string, y: number, data: string, take: (label: Label) => void) => (
    <Row y={y} width={540} height={64}>
      <Heading text={caption} size={23} x={-252} align="left" />
      <LongText x={-176} anchorY={0.5} valign="center" size={24} width={320} height={40} overflow="shrink" ref={take} />
      <BlueButton text="复制" x={206} width={104} height={46} data={data} onClick={dlg.onClick} />
    </Row>
  );
  // Both copy buttons call the same handler, and data tells it which row was tapped: '1' for the
  // number, '2' for the password. Keep these values in step with the component.
  return (
    <Dialog name="prefab_exchange_jd_card_dlg" components={[dlg]} title="京东卡" size={[620, 380]}>
      <Body text="您的京东卡账号信息如下" size={23} y={102} />
      {line('卡号：', 40, '1', l => (dlg.account = l))}
      {line('卡密：', -36, '2', l => (dlg.password = l))}
      <YellowButton text="确认" y={-118} onClick={dlg.onClose} />
    </Dialog>
  );
};

/*
 * Builds the dialog that shows the amount, the account and the name before they are submitted.
 * `RedPacketConfirm` gets the three value labels by ref and handles the button.
 */
import { RedPacketConfirm } from '#fish/View/RedPacket/RedPacketConfirm';
import { Body, Dialog, Heading, Note, YellowButton } from '#kit';

/**
 * Each row is a caption and the field of the component that receives its label. `as const` keeps
 * the field names literal, so that `dlg[field]` is type-checked. The index sets the height: 98, 56
 * and 14.
 */
const LINES = [
  ['领 取 金 额 ：', 'moneyLabel'],
  ['支付宝账号：', 'accountLabel'],
  ['真 实 姓 名 ：', 'nameLabel'],
] as const;

export default () => {
  const dlg = new RedPacketConfirm();
  return (
    <Dialog name="prefab_red_packet_exchange_confirm" components={[dlg]} title="信息确认" size={[560, 380]}>
      {LINES.map(([caption, field], i) => (
        <node y={98 - i * 42}>
          <Heading text={caption} size={22} x={-220} align="left" />
          <Body
            size={23}
            x={-60}
            width={290}
            height={34}
            align="left"
            overflow="shrink"
            fill={0x1270d4}
            ref={l => (dlg[field] = l)}
          />
        </node>
      ))}
      <Note
        text="请确认信息，一旦提交无法修改，具体信息可查看邮件或者联系客服"
        y={-46}
        width={440}
        height={56}
        overflow="shrink"
      />
      <YellowButton text="确 定" y={-120} onClick={dlg.onClick} />
    </Dialog>
  );
};

/*
 * Builds a form with the current money, two input fields and a choice between 50 and 100, followed
 * by buttons for the records and for submitting. `RPExchangeDlg` gets the money label and the
 * parts of both choices by ref, and handles all clicks.
 */
import { Button, Sprite } from '#engine';
import { RPExchangeDlg } from '#fish/View/RedPacket/RPExchangeDlg';
import { BlueButton, Dialog, Field, Heading, Note, YellowButton } from '#kit';

const LINE = { x: -260, labelWidth: 160, width: 360, maxLength: 60 };
/**
 * Takes `x` from `LINE`, so that the headings and the input rows keep the same left edge.
 */
const NAME = { x: LINE.x, size: 22, align: 'left' } as const;

export default () => {
  const dlg = new RPExchangeDlg();
  // The sum forms the names of the fields: 50 fills `btn50` and `yellow50`, so the component needs
  // such a pair for each sum. Both buttons share `onSwitch` and differ in `data`, which carries
  // the sum as a string. The highlighted row has the size of the plain one and covers it when
  // shown.
  const choice = (sum: 50 | 100, x: number) => (
    <Button
      name={`btn${sum}`}
      x={x}
      y={-62}
      width={170}
      height={56}
      data={String(sum)}
      onClick={dlg.onSwitch}
      ref={b => (dlg[`btn${sum}`] = b)}
    >
      <Sprite frame="kit/row" width={174} height={60} />
      <Sprite frame="kit/row_on" width={174} height={60} ref={s => (dlg[`yellow${sum}`] = s.node)} />
      <Heading text={`${sum}元`} y={2} />
    </Button>
  );
  return (
    <Dialog name="prefab_red_packet_exchange_dlg" components={[dlg]} title="领 取" size={[620, 460]}>
      <Heading {...NAME} text="当 前 ：" y={132} />
      <Heading x={-100} y={132} size={32} align="left" fill={0xde2b34} ref={l => (dlg.money = l)} />
      <Field {...LINE} y={72} label="支付宝账号：" placeholder="请输入支付宝账号" />
      <Field {...LINE} y={8} label="真 实 姓 名 ：" placeholder="请输入支付宝姓名" />
      <Heading {...NAME} text="选 择：" y={-60} />
      {choice(50, -14)}
      {choice(100, 174)}
      <BlueButton text="领取记录" x={-104} y={-134} onClick={dlg.onRecord} />
      <YellowButton text="提 交" x={104} y={-134} onClick={dlg.onClick} />
      <Note text="如有疑问请联系客服" y={-184} />
    </Dialog>
  );
};

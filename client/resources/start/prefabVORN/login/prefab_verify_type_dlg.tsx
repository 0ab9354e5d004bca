/*
 * Builds the choice between checking by phone and by email. Both entries come from one table and
 * share onClickBtn.
 */
import { Button } from '#engine';
import { Body, Dialog, Heading, Icon } from '#kit';
import { VerifyTypeDialog } from '#main/View/Login/VerifyTypeDialog';

/**
 * The position in this table becomes the data of the button: "0" is the phone and "1" the email.
 * Reordering the entries changes what the component receives. They stand at y 12 and -80, which
 * leaves 4 between the rows.
 */
const WAYS = [
  ['icon/phone', '手机验证身份'],
  ['icon/email', '邮箱验证身份'],
];

export default () => {
  const dlg = new VerifyTypeDialog();
  return (
    <Dialog name="prefab_verify_type_dlg" components={[dlg]} title="验证方式" size={[520, 340]}>
      <Body text="请选择验证方式:" x={-214} y={84} size={23} align="left" />
      {WAYS.map(([icon, text], i) => (
        <Button
          frame="kit/row"
          pressedFrame="kit/row_on"
          y={12 - 92 * i}
          width={440}
          height={88}
          data={String(i)}
          onClick={dlg.onClickBtn}
        >
          <Icon frame={icon} size={62} x={-166} y={1} />
          <Heading text={text} x={-120} align="left" />
          <Icon frame="kit/arrow_right" size={40} x={182} />
        </Button>
      ))}
    </Dialog>
  );
};

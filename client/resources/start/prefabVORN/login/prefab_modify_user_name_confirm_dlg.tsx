/*
 * Builds the last question before a user name is submitted. The name label is empty here and is
 * filled by the component through userName; long names shrink to its box. Both buttons call
 * onClickBtn, with data "1" for going back and "0" for submitting.
 */
import { Body, Dialog, GreenButton, Heading, Row, YellowButton } from '#kit';
import { ModifyUserNameConfirm } from '#main/View/Login/ModifyUserNameConfirm';

export default () => {
  const dlg = new ModifyUserNameConfirm();
  return (
    <Dialog name="prefab_modify_user_name_confirm_dlg" components={[dlg]} title="设置用户名" size={[600, 390]}>
      <Body text="你当前设置用户名为:" y={108} size={22} />
      <Row selected y={56} width={460} height={52}>
        <Heading size={28} y={1} width={440} height={44} overflow="shrink" ref={l => (dlg.userName = l)} />
      </Row>
      <Body text="设置成功后可通过用户名或注册手机号登录，" y={-4} size={22} />
      <Body text="是否确认提交？" y={-38} size={22} />
      <GreenButton text="返回设置" data="1" x={-116} y={-114} width={200} onClick={dlg.onClickBtn} />
      <YellowButton text="确认提交" data="0" x={116} y={-114} width={200} onClick={dlg.onClickBtn} />
    </Dialog>
  );
};

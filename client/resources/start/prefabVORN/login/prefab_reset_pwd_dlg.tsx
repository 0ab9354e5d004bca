/*
 * Builds the last step of a password reset: two lines about the account, filled by the component
 * through refs, and one field for the new password.
 */
import { Dialog, Heading, YellowButton } from '#kit';
import { ResetPWDDialog } from '#main/View/Login/ResetPWDDialog';
import { FormLine } from '../../forms.tsx';

export default () => {
  const dlg = new ResetPWDDialog();
  // Shared by both headings so that they align. The const assertion keeps 'left' and 'shrink' as
  // literal types; as plain strings they could fail the type check of the props.
  const line = { x: -228, size: 23, align: 'left', width: 470, height: 40, overflow: 'shrink' } as const;
  return (
    <Dialog name="prefab_reset_pwd_dlg" components={[dlg]} title="重置密码" size={[620, 370]}>
      <Heading {...line} y={88} ref={l => (dlg.userNameLabel = l)} />
      <Heading {...line} y={40} ref={l => (dlg.numLabel = l)} />
      <node x={-18}>
        <FormLine
          label="新密码:"
          y={-18}
          name="password"
          password
          maxLength={32}
          placeholder="密码为6-16位数字字母组合"
          ref={box => (dlg.passwordEditBox = box)}
        />
      </node>
      <YellowButton name="submit" text="确 定" y={-104} width={200} onClick={dlg.onClickConfirm} />
    </Dialog>
  );
};

/*
 * Builds the dialog in which a player replaces an unset or unsuitable user name. The component
 * reads the input through useridEditBox when the single button calls onClickBtn, so this button
 * needs no data to tell it apart.
 */
import { Body, Dialog, InputField, YellowButton } from '#kit';
import { ModifyUserNameDialog } from '#main/View/Login/ModifyUserNameDialog';

export default () => {
  const dlg = new ModifyUserNameDialog();
  return (
    <Dialog name="prefab_modify_user_name_dlg" components={[dlg]} title="设置用户名" size={[600, 350]}>
      <Body text="您当前账号用户名未设置或不符合规范，现有" y={84} size={22} />
      <Body stress text="[一次]修改机会，建议更改为更好记的内容。" y={50} size={22} />
      <InputField
        name="userName"
        y={-12}
        width={460}
        height={52}
        maxLength={32}
        placeholder="6-18位字母、数组组合，以字母开头"
        ref={box => (dlg.useridEditBox = box)}
      />
      <YellowButton name="submit" text="确认设置" y={-96} width={200} onClick={dlg.onClickBtn} />
    </Dialog>
  );
};

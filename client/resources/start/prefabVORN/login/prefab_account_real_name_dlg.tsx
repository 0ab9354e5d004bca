/*
 * Builds the dialog in which a player enters identity details. The component has to exist before
 * the tree, because the shared identity lines receive it whole and the submit button takes its
 * onClickNext handler while the tree is built.
 */
import { Sprite } from '#engine';
import { Body, Dialog, Note, YellowButton } from '#kit';
import { LoginRealNameDlg } from '#main/View/Login/LoginRealNameDlg';
import { IdentityLines } from '../../forms.tsx';

const NOTICE = '应相关政策要求，即日起未经过实名认证及未满18周岁的玩家将无法进行游戏，请如实填写。';

export default () => {
  const dlg = new LoginRealNameDlg();
  return (
    <Dialog name="prefab_account_real_name_dlg" components={[dlg]} title="实名注册" size={[680, 480]}>
      <Sprite frame="account/badge" x={-226} y={112} scale={0.9} />
      <Body text={NOTICE} x={-144} y={112} width={440} align="left" />
      <IdentityLines dlg={dlg} y={-16} />
      <Note text="*您填写的信息将用于实名认证及保障账号安全。" y={-102} />
      <YellowButton name="submit" text="提交信息" y={-164} width={200} onClick={dlg.onClickNext} />
    </Dialog>
  );
};

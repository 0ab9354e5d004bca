/*
 * Builds the dialog that explains the limited trial, shows a time in the striped bar and collects
 * the identity details. The component is shared by the identity lines, the link and the three
 * buttons, and it receives timeTxt, returnBtn and closeBtn through refs. The time label stays
 * empty until the component writes to it.
 */
import { Layout, Sprite } from '#engine';
import { Body, CloseButton, Dialog, Heading, RedButton, YellowButton } from '#kit';
import { ExperienceModelRealNameDlg } from '#main/View/Login/ExperienceModelRealNameDlg';
import { TextLink } from '../../../kit/login.tsx';
import { IdentityLines, warning } from '../../forms.tsx';

const NOTICE =
  `您的游戏账号${warning('未完成实名认证')},根据国家法律要求,未进行实名认证的用户在15天内只能进行${warning('1小时')}` +
  '的游戏体验,达到时间将不能继续游戏。(已实名认证但未满18周岁的玩家同样无法进行游戏)';

export default () => {
  // The leave button starts inactive and the corner button active. The component holds both nodes,
  // so it can change which of them is offered.
  const dlg = new ExperienceModelRealNameDlg();
  return (
    <Dialog name="prefab_experience_mode_real_name_dlg" components={[dlg]} title="实名认证" size={[780, 590]} close={false}>
      <Heading text="亲爱的玩家：" x={-334} y={210} size={23} align="left" />
      <Body rich text={NOTICE} x={-334} y={190} anchorY={1} width={668} align="left" />
      <TextLink text="关于防止未成年人沉迷网络游戏的通知" y={72} size={21} onClick={dlg.onclickApp} />
      <Sprite frame="kit/stripe" y={18} width={690} height={48} color={0xfff4c2}>
        <Heading size={24} fill={0xe0301e} ref={l => (dlg.timeTxt = l)} />
      </Sprite>
      <IdentityLines dlg={dlg} y={-82} />
      <Layout y={-210} gap={32}>
        <RedButton text="残忍离开" width={200} active={false} onClick={dlg.onReturnBtn} ref={b => (dlg.returnBtn = b.node)} />
        <YellowButton name="submit" text="提交信息" width={200} onClick={dlg.onClickNext} />
      </Layout>
      <CloseButton name="close" x={378} y={285} onClick={dlg.onClose} ref={b => (dlg.closeBtn = b.node)} />
    </Dialog>
  );
};

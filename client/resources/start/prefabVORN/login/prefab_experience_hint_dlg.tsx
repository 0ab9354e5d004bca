/*
 * Builds the dialog that shows a guest the remaining trial time and asks for a verified name. The
 * second heading has no text here; the component receives it as timeTxt and has to fill it.
 */
import { Layout } from '#engine';
import { Body, Dialog, Heading, Icon, YellowButton } from '#kit';
import { ExperienceHintDlg } from '#main/View/Login/ExperienceHintDlg';
import { warning } from '../../forms.tsx';

/**
 * The result of warning() is embedded in the text, so the Body below is rich.
 */
const NOTICE = `根据相关法律法规,游客体验时间用尽后将${warning('无法继续游戏')},为了不影响您的游戏体验,请尽快完成${warning('实名认证')}`;

export default () => {
  const dlg = new ExperienceHintDlg();
  return (
    <Dialog name="prefab_experience_hint_dlg" components={[dlg]} title="温馨提示" size={[620, 340]}>
      <Icon frame="icon/time" size={60} x={-190} y={70} />
      <Layout x={-150} y={70} anchorX={0} gap={10}>
        <Heading text="您的游客体验时长剩余" size={24} />
        <Heading size={32} fill={0xe0301e} ref={l => (dlg.timeTxt = l)} />
      </Layout>
      <Body rich text={NOTICE} y={-4} width={520} size={22} />
      <YellowButton name="yes" text="确认" y={-92} width={190} onClick={dlg.onConfirm} />
    </Dialog>
  );
};

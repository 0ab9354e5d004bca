/*
 * Builds the privacy consent dialog with two alternative contents, one for the first consent and
 * one for changed terms. Both are created at once and stored in the component, which has to decide
 * between them, as neither is made inactive here.
 */
import { Layout } from '#engine';
import { Body, CloseButton, Dialog, GreenButton, YellowButton } from '#kit';
import { AccountPrivatorDlg } from '#main/View/Login/AccountPrivatorDlg';
import { TextLink } from '../../../kit/login.tsx';

/**
 * The colour tags work only in a rich text, so the Body that shows this needs the rich flag.
 */
const PERMISSIONS =
  '我们将在您同意上述内容后申请<color=#E0301E>【电话】</color>和<color=#1FA43A>【存储】</color>权限，用于了解您的本机识别码，保障账号安全，以及提供保存和分享图片、反馈日志等功能';

/** Left edge of the text. */
const LEFT = -312;
/**
 * Twice the distance from LEFT to the middle, so the text is centred with margins of 48 in the 720
 * wide dialog.
 */
const WIDTH = 624;

/**
 * Links and buttons share onClick and are told apart only by their data strings, so renaming one
 * means changing the handler too.
 */
const Normal = ({ dlg }: { dlg: AccountPrivatorDlg }) => (
  <node name="normal" ref={n => (dlg.contentNormal = n)}>
    <Body text="亲爱的玩家，欢迎来到WexoKapro：" x={LEFT} y={172} size={23} align="left" />
    <Body
      text="感谢您使用本游戏，我们在提供游戏服务时可能会对您的信息进行收集、使用、共享和保护。为了您充分理解我们对您信息的处理规则，请在使用前务必认真阅读以下内容："
      x={LEFT}
      y={106}
      width={WIDTH}
      align="left"
    />
    <Layout flow="down" gap={-8} y={-2}>
      <TextLink text="《Wexo游戏隐私保护指引》" size={21} data="privater" onClick={dlg.onClick} />
      <TextLink text="《Wexo游戏用户服务协议》" size={21} data="agreement" onClick={dlg.onClick} />
      <TextLink text="《Wexo游戏未成年人隐私保护指引》" size={21} data="minorprivater" onClick={dlg.onClick} />
    </Layout>
    <Body rich text={PERMISSIONS} x={LEFT} y={-102} width={WIDTH} size={19} align="left" />
    <GreenButton text="拒 绝" data="deny" x={-130} y={-178} width={190} height={56} onClick={dlg.onClick} />
    <YellowButton text="同 意" data="agree" x={130} y={-178} width={190} height={56} onClick={dlg.onClick} />
  </node>
);

/**
 * Brings its own close button, since the dialog is built with close set to false. Confirming and
 * closing have separate handlers and need no data.
 */
const NewVersion = ({ dlg }: { dlg: AccountPrivatorDlg }) => (
  <node name="newVersion" ref={n => (dlg.contentNewVersion = n)}>
    <Body
      text="Wexo游戏保障用户合法权益和重视用户隐私,并严格遵守相关法律法规的要求。我们更新了用户隐私协议和隐私保护指引,请您仔细阅读并确认同意以下内容后再继续游戏。"
      x={LEFT}
      y={96}
      width={WIDTH}
      size={23}
      align="left"
    />
    <TextLink text="《Wexo游戏用户服务条例》" size={23} data="agreement" y={-20} onClick={dlg.onClick} />
    <YellowButton text="同意并继续" y={-150} width={230} height={60} onClick={dlg.onClickConfirm} />
    <CloseButton name="close" x={348} y={240} onClick={dlg.onClickClose} />
  </node>
);

export default () => {
  const dlg = new AccountPrivatorDlg();
  dlg.touchBlankClose = false;
  return (
    <Dialog name="prefab_account_private_safe_dlg" components={[dlg]} size={[720, 500]} title="温馨提示" close={false}>
      <Normal dlg={dlg} />
      <NewVersion dlg={dlg} />
    </Dialog>
  );
};

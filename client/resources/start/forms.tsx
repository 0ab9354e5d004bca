/*
 * Provides the building blocks for account and real-name forms: rows with a label and a field, two
 * complete dialogs and a helper for coloured text. The caller creates the dialog component and
 * passes it as dlg, and the forms store their fields, labels and buttons in it through refs. Many
 * controls of a form share the handler onClickBtn and differ only in their data string, so these
 * strings are a contract with the component.
 */
import { Button, Layout, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { BlueButton, Body, Caption, Dialog, Heading, InputField, type InputProps, Note, Plaque, YellowButton } from '#kit';
import type { CodeDialog } from '#main/View/Login/CodeDialog';
import type { RealNameForm } from '#main/View/Login/RealNameForm';
import type { SignupDialog } from '#main/View/Login/SignupDialog';
import type { ValidDialog } from '#main/View/Login/ValidDialog';
import { TextLink } from '../kit/login.tsx';

/** Components for the forms of accounts and real names. */

/** A row of a form: a label, a text field and an optional button. */
export const FormLine = ({ label, y, after, ...input }: InputProps & { label: string; after?: Node }) => {
  // Keeps the left edge at -130 in both cases. Without a button the centre is 195 - 130 = 65, and
  // with one it is 102 - 130 = -28. The code button, 174 wide at x 173, then ends at 260, just
  // like the long field.
  const width = after ? 204 : 390;
  return (
    <node y={y}>
      <Heading text={label} size={23} x={-140} align="right" />
      <InputField {...input} x={width / 2 - 130} width={width} height={52} />
      {after}
    </node>
  );
};

/**
 * Props of the caller follow the defaults and can replace them, but the button comes last and
 * always stays. The button and its caption are both stored, so the component can change the text
 * as well as the state.
 */
const CodeLine = ({ dlg, ...line }: Parameters<typeof FormLine>[0] & { dlg: CodeDialog & Pick<ValidDialog, 'onClickBtn'> }) => (
  <FormLine
    name="code"
    numeric
    maxLength={6}
    placeholder="请输入验证码"
    {...line}
    after={
      <BlueButton
        name="getCode"
        text="获取验证码"
        data="1"
        x={173}
        width={174}
        size={22}
        onClick={dlg.onClickBtn}
        ref={b => (dlg.verifyBtn = b)}
        caption={l => (dlg.verifyBtnTxt = l)}
      />
    }
  />
);

/**
 * Shared by the sign-up form and PHONE_LINE, so a change here affects both.
 */
const PHONE = { name: 'phone', numeric: true, maxLength: 11, placeholder: '请输入手机号' };

/** The form for a new account. Its children are placed above the main button. */
export const SignupForm = ({ dlg, children, ...dialog }: NodeProps & { dlg: SignupDialog; title: string }) => {
  // The data strings must be unique within this dialog: "1" is the code button, "2" the agreement
  // box, "4" the main button, and the links take "3", "6" and "7". ValidForm uses "2" for its
  // submit button, so the numbers do not carry over between dialogs.
  const link = (text: string, data: string) => <TextLink text={text} data={data} onClick={dlg.onClickBtn} />;
  return (
    <Dialog name={dialog.name} title={dialog.title} components={[dlg]} size={[800, 510]}>
      <Sprite frame="account/badge" x={-286} y={92} />
      <node x={72}>
        <FormLine label="手机号：" y={152} {...PHONE} ref={box => (dlg.phoneLabel = box.textLabel)} />
        <FormLine
          label="密码："
          y={86}
          name="password"
          password
          maxLength={32}
          placeholder="6-16位字符，区分大小写"
          ref={box => (dlg.passwordEdit = box)}
        />
        <CodeLine dlg={dlg} label="验证码：" y={20} ref={box => (dlg.verifyLabel = box.textLabel)} />
      </node>
      <Layout x={-360} y={-52} anchorX={0} gap={4}>
        <Button name="agree" data="2" width={56} height={56} onClick={dlg.onClickBtn}>
          <Sprite frame="kit/check_off" />
          <Sprite name="tick" frame="kit/check_on" active={false} ref={s => (dlg.agreeFlag = s.node)} />
        </Button>
        <Body text="我已阅读并同意" size={19} />
        {link('<<Wexo游戏用户服务协议>>', '3')}
      </Layout>
      <Layout x={-300} y={-94} anchorX={0} gap={8}>
        {link('<<Wexo游戏隐私保护指引>>', '6')}
        {link('<<Wexo游戏未成年人隐私保护指引>>', '7')}
      </Layout>
      <node y={168}>
        <Sprite name="tickTip" frame="kit/tag_red" width={96} height={36} active={false} ref={s => (dlg.tipBg = s.node)}>
          <Caption text="请勾选" size={19} x={-4} y={1} />
        </Sprite>
      </node>
      <Layout y={-174} gap={32}>
        {toNodes(children)}
        <YellowButton name="next" text="下一步" data="4" width={200} onClick={dlg.onClickBtn} />
      </Layout>
    </Dialog>
  );
};

/** A form for a verification code. `line` is the field for the phone number or email address. */
export const ValidForm = ({
  dlg,
  name,
  codeLabel,
  line: { label, ...input },
}: {
  /**
   * Receives both the heading telephoneNo and the input field, which lie on the same line at y 46,
   * so showing both would overlap them. mobileInput is the created element, stored while the tree
   * is built, whereas mobileEditBox is what the ref delivers.
   */
  dlg: ValidDialog;
  name: string;
  codeLabel: string;
  /**
   * The label is split off and drawn as a separate heading, so it remains when the input field is
   * hidden. The other props go to the field.
   */
  line: InputProps & { label: string };
}) => (
  <Dialog name={name} components={[dlg]} size={[620, 390]} y={-10}>
    <Plaque text="验证手机" y={185} caption={l => (dlg.title = l)} />
    <Note y={106} size={21} ref={l => (dlg.tip = l)} />
    <node x={-16}>
      <Heading text={label} size={23} x={-140} y={46} align="right" />
      <Heading
        x={-124}
        y={46}
        size={25}
        align="left"
        width={380}
        height={40}
        overflow="shrink"
        fill={0x1270d4}
        ref={l => (dlg.telephoneNo = l)}
      />
      {(dlg.mobileInput = <InputField {...input} x={65} y={46} width={390} height={52} ref={box => (dlg.mobileEditBox = box)} />)}
      <CodeLine dlg={dlg} label={codeLabel} y={-22} ref={box => (dlg.editVerify = box)} />
    </node>
    <YellowButton
      name="submit"
      text="提交信息"
      data="2"
      y={-112}
      width={200}
      onClick={dlg.onClickBtn}
      caption={l => (dlg.nextBtnTxt = l)}
    />
  </Dialog>
);
/**
 * Has the shape that ValidForm expects for its line.
 */
export const PHONE_LINE = { label: '手机号：', ...PHONE };

/**
 * The rows lie 32 above and below the node, so the caller places the pair by its middle. The ID
 * field is not numeric, which matters because a mainland Chinese ID number can end in the letter
 * X.
 */
export const IdentityLines = ({ dlg, ...props }: NodeProps & { dlg: RealNameForm }) => (
  <node {...props}>
    <FormLine
      label="真实姓名："
      y={32}
      name="realName"
      maxLength={20}
      placeholder="请输入姓名"
      ref={box => (dlg.nameEdit = box)}
    />
    <FormLine
      label="身份证号："
      y={-32}
      name="idCard"
      maxLength={18}
      placeholder="请输入身份证号"
      ref={box => (dlg.idCardEdit = box)}
    />
  </node>
);

/** Highlights a warning in a rich text. */
export const warning = (text: string): string => `<color=#E0301E>${text}</color>`;

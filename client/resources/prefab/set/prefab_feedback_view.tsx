/*
 * Builds the feedback form, with a large field for the message and a small one for contact
 * details. The component holds both fields and reads them when the send button calls it.
 */
import { FeedbackView } from '#fish/View/Hall/Set/FeedbackView';
import { Dialog, Heading, InputField, Note, YellowButton } from '#kit';

/**
 * The contact field is 120 narrower and shifted by 60, so its right edge, 60 + 252 = 312, matches
 * that of the message field.
 */
const WIDTH = 624;

export default () => {
  const dlg = new FeedbackView();
  return (
    <Dialog name="prefab_feedback_view" components={[dlg]} title="反馈" size={[720, 470]}>
      <InputField
        name="content"
        multiline
        width={WIDTH}
        height={170}
        y={76}
        maxLength={500}
        placeholder="点击这里输入您想要反馈的内容"
        ref={b => (dlg.content = b)}
      />
      <Heading text="联系方式:" x={-WIDTH / 2} y={-44} size={23} align="left" />
      <InputField
        name="contact"
        width={WIDTH - 120}
        x={60}
        y={-44}
        maxLength={50}
        placeholder="手机号/QQ号/微信号"
        ref={b => (dlg.contact = b)}
      />
      <Note text="我们将通过邮件或者您留下的联系方式与您进行联系" y={-96} />
      <YellowButton name="send" text="提 交" y={-156} onClick={dlg.onCommitClick} />
    </Dialog>
  );
};

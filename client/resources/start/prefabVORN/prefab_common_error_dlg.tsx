/*
 * Builds an error message with a single button, where the component can set the title, the content
 * and the caption through refs. It has its own title plaque instead of the title of the dialog.
 */
import { type RichText, Sprite } from '#engine';
import { Dialog, Light, Title, YellowButton } from '#kit';
import { CommonErrorDlg } from '#main/Common/CommonErrorDlg';

export default () => {
  const dlg = new CommonErrorDlg();
  dlg.touchBlankClose = false;
  dlg.needEnterAnim = false;
  return (
    <Dialog name="prefab_common_error_dlg" components={[dlg]} size={[520, 290]} y={-10} well={false} close={false}>
      <Sprite frame="kit/plaque_coral" width={336} height={88} y={135}>
        <Title name="title" text="提示" y={2} ref={l => (dlg.lblTitle = l)} />
      </Sprite>
      <Light
        rich
        name="content"
        text=""
        y={18}
        size={23}
        overflow="shrink"
        ref={l => {
          l.node.setSize(436, 124);
          // The cast only satisfies the type checker. At run time the component gets the label
          // created here.
          dlg.richContent = l as unknown as RichText;
        }}
      />
      <YellowButton name="btn" text="确定" y={-82} onClick={dlg.onClick} caption={l => (dlg.btnText = l)} />
    </Dialog>
  );
};

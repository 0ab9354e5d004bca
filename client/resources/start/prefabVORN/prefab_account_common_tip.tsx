/*
 * Builds a general question with a message, two captioned buttons and a close button. Both buttons
 * call onClick and differ by data. Here btn1 carries "deny" and btn2 "agree", the reverse of
 * prefab_common_hint_dlg, so the two components can't swap their refs.
 */
import { Body, CloseButton, Dialog, GreenButton, YellowButton } from '#kit';
import { AccountCommonDlg } from '#main/Common/AccountCommonDlg';

export default () => {
  const dlg = new AccountCommonDlg();
  return (
    <Dialog name="prefab_account_common_tip" components={[dlg]} size={[520, 290]} title="提示" close={false}>
      <Body
        name="txt"
        text=""
        y={18}
        size={23}
        overflow="shrink"
        ref={l => {
          // The box needs a fixed size, or overflow="shrink" has no height to fit a long message
          // into.
          l.node.setSize(436, 124);
          dlg.txt = l;
        }}
      />
      <GreenButton
        name="btn1"
        text="取 消"
        data="deny"
        x={-98}
        y={-82}
        onClick={dlg.onClick}
        ref={b => (dlg.btn1 = b.node)}
        caption={l => (dlg.btn1Txt = l)}
      />
      <YellowButton
        name="btn2"
        text="确 定"
        data="agree"
        x={98}
        y={-82}
        onClick={dlg.onClick}
        ref={b => (dlg.btn2 = b.node)}
        caption={l => (dlg.btn2Txt = l)}
      />
      <CloseButton name="close" x={248} y={135} onClick={dlg.onCloseCall} />
    </Dialog>
  );
};

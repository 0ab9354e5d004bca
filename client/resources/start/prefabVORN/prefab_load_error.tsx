/*
 * Builds the message for a failed download, with two touch areas to exit or retry. These have no
 * click handlers: the component receives their nodes through refs and has to listen itself. The
 * shade comes first in the tree, so it lies behind the panel.
 */
import { Align, Label, type Node, Sprite } from '#engine';
import { Body, Panel, Shade } from '#kit';
import { LoadErrorDlg } from '#main/Common/LoadErrorDlg';

interface TouchProps {
  name: string;
  tone: 'yellow' | 'green';
  text: string;
  x: number;
  /**
   * Gets the node and not the sprite, because Touch unwraps it before passing it on.
   */
  ref: (node: Node) => void;
}

/** Looks like a button, but is a normal node. The panel listens to its touches. */
const Touch = ({ name, tone, text, x, ref }: TouchProps) => (
  <Sprite name={name} frame={`kit/btn_${tone}_54`} width={178} height={66} x={x} y={-82} ref={s => ref(s.node)}>
    <Label text={text} y={3} size={25} fill={0xffffff} stroke={tone === 'yellow' ? 0x8a3a06 : 0x0f5a22} strokeWidth={5} />
  </Sprite>
);

export default () => {
  const dlg = new LoadErrorDlg();
  return (
    <Align fill name="prefab_load_error" components={[dlg]}>
      <Shade opacity={153} />
      <Panel size={[520, 290]} title="提示">
        <Body
          name="txt"
          text="资源下载失败，请检查您的网络后重新启动游戏"
          y={18}
          size={23}
          overflow="shrink"
          ref={l => {
            // Narrower than the panel of 520, with a fixed height so that a longer text can shrink
            // to fit.
            l.node.setSize(380, 124);
            dlg.tipLabel = l;
          }}
        />
        <Touch name="exit" tone="green" text="退 出" x={-98} ref={n => (dlg.exitButton = n)} />
        <Touch name="retry" tone="yellow" text="重 试" x={98} ref={n => (dlg.retryButton = n)} />
      </Panel>
    </Align>
  );
};

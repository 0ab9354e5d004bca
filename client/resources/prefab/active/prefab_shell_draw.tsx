/*
 * Builds the shell draw dialog: three shells to pick from and a strip below for winners' names.
 * The draw component gets the three shell components in order and a factory for winner lines. The
 * strip starts with an idle message beside an empty masked area, where the horn lines can run
 * without spilling over the glass.
 */
import { Align, Layout, Mask, Sprite } from '#engine';
import { ActiveShell } from '#fish/View/Active/Shells/ActiveShell';
import { ActiveShellDraw } from '#fish/View/Active/Shells/ActiveShellDraw';
import { ActiveShellHornItem } from '#fish/View/Active/Shells/ActiveShellHornItem';
import { Caption, Gold, Light, Panel, Portrait, Shade } from '#kit';
import { Glass } from '../../active/parts.tsx';
import Shell from './prefab_shell.tsx';

/**
 * Each call makes a separate line with its own component. The layout spaces the parts by their
 * widths, so a long nickname moves the words after it along.
 */
const winner = () => {
  const line = new ActiveShellHornItem();
  return (
    <Layout name="prefab_shell_horn_item" gap={10} height={44} components={[line]}>
      <Portrait size={42} rim="steel" avatar={a => (line.head = a)} />
      <Light ref={l => (line.nick = l)} />
      <Light text="抽中" />
      <Gold ref={l => (line.bean = l)} />
      <Light fill={0xbfe6ff} ref={l => (line.time = l)} />
    </Layout>
  );
};

export default () => {
  const draw = new ActiveShellDraw();
  draw.hornItem = winner;
  // The shells are called as functions to get real nodes, which are both searched below and placed
  // in the panel. Options 1, 2 and 3 land at x -330, 0 and 330.
  const shells = [1, 2, 3].map(option => Shell({ name: `shell${option}`, x: (option - 2) * 330, y: 40 }));
  // The index is the option minus one, so shells[0] is shell1. The assertion holds because the
  // prefab puts an ActiveShell on its root.
  draw.shells = shells.map(node => node.get(ActiveShell)!);
  // The draw tip starts inactive, so the player is not invited to pick until the component shows
  // it.
  return (
    <Align fill name="prefab_shell_draw" components={[draw]}>
      <Shade opacity={153} />
      <Panel size={[1108, 628]} well={false} y={-6} onClose={draw.onClose}>
        <Sprite frame="active/shell_sea" />
        {shells}
        <Caption text="点击单个贝壳进行抽奖" y={-128} size={30} active={false} ref={l => (draw.drawTip = l.node)} />
        <Glass y={-228} width={660} height={108}>
          <Sprite frame="active/horn" x={-276} y={12} />
          <Light text="幸运船长" x={-276} y={-32} size={19} />
          <Light text="个个有奖，下一位就是您！" x={50} size={26} fill={0xbfe6ff} ref={l => (draw.hornIdle = l.node)} />
          <Mask x={50} width={520} height={100} ref={m => (draw.hornNode = m.node)} />
        </Glass>
      </Panel>
    </Align>
  );
};

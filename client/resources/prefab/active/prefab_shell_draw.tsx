import { Align, Button, forever, Layout, Mask, rotateBy, Sprite } from '#engine';
import { ActiveShell } from '#fish/View/Active/Shells/ActiveShell';
import { ActiveShellDraw } from '#fish/View/Active/Shells/ActiveShellDraw';
import { ActiveShellHornItem } from '#fish/View/Active/Shells/ActiveShellHornItem';
import { beat } from '#fish/View/Hall/Beat';
import { Caption, Gold, Light, Panel, Portrait, Shade } from '#kit';
import { Glass } from '../../active/parts';
import { PropCells } from '../../common/awards';

const Shell = ({ draw, place }: { draw: ActiveShellDraw; place: number }) => {
  const shell = (draw.shells[place] = new ActiveShell());
  return (
    <Button
      name={`shell${place + 1}`}
      x={(place - 1) * 330}
      y={40}
      width={260}
      height={240}
      press="scale"
      components={[shell]}
      onClick={draw.selectShell}
      data={String(place + 1)}
      ref={b => (shell.button = b)}
    >
      <Sprite
        frame="kit/glow_white"
        scale={1.5}
        blend="add"
        opacity={170}
        components={[beat()]}
        ref={s => (shell.shellSelect = s.node)}
      />
      <Sprite
        frame="kit/burst"
        scale={0.85}
        blend="screen"
        ref={s => (shell.shellOpenLight = s.node).run(forever(rotateBy(12, -360)))}
      />
      <node y={-70} ref={n => (shell.shellOpen = n)}>
        <Sprite frame="active/clam_lid" anchorY={0.06} ref={s => (shell.lid = s.node)} />
        <Sprite frame="active/clam_bowl" anchorY={0.9} />
        <PropCells named y={78} gap={8} ref={s => (shell.awardNode = s)} />
      </node>
      <Sprite frame="active/clam_shut" y={-100} anchorY={0.08} active={false} ref={s => (shell.shellClose = s.node)} />
    </Button>
  );
};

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
  return (
    <Align fill name="prefab_shell_draw" components={[draw]}>
      <Shade opacity={153} />
      <Panel size={[1108, 628]} well={false} y={-6} onClose={draw.onClose}>
        <Sprite frame="active/shell_sea" />
        {[0, 1, 2].map(place => (
          <Shell draw={draw} place={place} />
        ))}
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

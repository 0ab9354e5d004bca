/*
 * Builds one clickable shell with closed and open looks stacked in the same node. Only the closed
 * look starts active; the shell component gets each part's node and switches between them, and
 * fills the award cells inside the open one.
 */
import { Button, type NodeProps, Sprite } from '#engine';
import { ActiveShell } from '#fish/View/Active/Shells/ActiveShell';
import { beat } from '#fish/View/Hall/Beat';
import { turning } from '#kit';
import { PropCell, PropCells } from '../../common/awards.tsx';

/**
 * Changes the name label's size once the cell exists, since the ref exposes propName.
 */
const slot = () => <PropCell ref={({ propName }) => (propName.size = 24)} />;

export default (props: NodeProps = {}) => {
  const shell = new ActiveShell();
  // The order of the props matters. The caller's props come after the defaults, so they can change
  // the name, position or size, but before components, onClick and ref, so they cannot replace the
  // shell's own wiring.
  return (
    <Button
      name="prefab_shell"
      width={260}
      height={240}
      press="scale"
      {...props}
      components={[shell]}
      onClick={shell.onClick}
      ref={b => (shell.button = b)}
    >
      <Sprite
        frame="kit/glow_white"
        scale={1.5}
        blend="add"
        opacity={170}
        active={false}
        components={[beat()]}
        ref={s => (shell.shellSelect = s.node)}
      />
      <node active={false} ref={n => (shell.shellOpenLight = n)}>
        <Sprite frame="kit/burst" scale={0.85} blend="screen" ref={turning(12)} />
      </node>
      <node y={-70} active={false} ref={n => (shell.shellOpen = n)}>
        <Sprite frame="active/clam_lid" anchorY={0.06} ref={s => (shell.lid = s.node)} />
        <Sprite frame="active/clam_bowl" anchorY={0.9} />
        <PropCells cell={slot} y={78} gap={8} ref={s => (shell.awardNode = s)} />
      </node>
      <Sprite frame="active/clam_shut" y={-100} anchorY={0.08} ref={s => (shell.shellClose = s.node)} />
    </Button>
  );
};

import { type Node, type NodeProps, Sprite, view } from '#engine';
import { PlayerLockLayer } from '#fish/View/Game/Skills/PlayerLockLayer';
import { Hud } from '#kit';

/** As many barrels as a turret skin can aim on its own. */
const BARRELS = 3;

const AimDot = () => <Sprite frame="room/aim_dot" scale={0.8} />;
const Mark = ({ ref }: { ref: (node: Node) => void }) => (
  <Sprite frame="room/lock_on" active={false} z={1} ref={s => ref(s.node)} />
);

/** What one seat's lock or speed skill shows in the field. */
export const Lock = ({ ref }: { ref: (lock: PlayerLockLayer) => void }) => {
  const lock = new PlayerLockLayer();
  lock.lineIcon = AimDot;
  const barrels = Array.from({ length: BARRELS });
  ref(lock);
  return (
    <node name="playerLockLayer" z={10} active={false} components={[lock]}>
      <node name="skillNode" ref={n => (lock.skillNode = n)} />
      <node name="line" ref={n => (lock.lineLayer = n)} />
      {barrels.map(() => (
        <Mark ref={n => lock.lockIcons.push(n)} />
      ))}
      {barrels.map(() => (
        <Mark ref={n => lock.speedIcons.push(n)} />
      ))}
    </node>
  );
};

/** Ice grows in from the edges while the whole sea stands still. */
export const Frost = ({ ref }: { ref: (node: Node) => void }) => (
  <Sprite
    name="sceneFrozen"
    frame="fx/freeze"
    active={false}
    x={view.width / 2}
    y={view.height / 2}
    width={view.width}
    height={view.height}
    ref={s => ref(s.node)}
  />
);

/** Tells a player short of chips what his turret does about it. */
export const Hint = ({ text, ref, ...props }: NodeProps & { text: string; ref: (node: Node) => void }) => (
  <Sprite frame="kit/prompt" width={360} height={46} active={false} {...props} ref={s => ref(s.node)}>
    <Hud text={text} size={22} />
  </Sprite>
);

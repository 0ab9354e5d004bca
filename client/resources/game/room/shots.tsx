import { type Node, type NodeProps, Sprite, view } from '#engine';
import { PlayerLockLayer } from '#fish/View/Game/Skills/PlayerLockLayer';
import { Hud } from '#kit';

/** Maximum number of barrels that a turret skin aims separately. */
const BARRELS = 3;

const AimDot = () => <Sprite frame="room/aim_dot" scale={0.8} />;
const Mark = ({ ref }: { ref: (node: Node) => void }) => (
  <Sprite frame="room/lock_on" active={false} z={1} ref={s => ref(s.node)} />
);

/** The marks of one player's lock or speed skill. */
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

/** Ice at the edges of the screen while the sea is frozen. */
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

/** Tells players who are short of chips that their turret was adjusted. */
export const Hint = ({ text, ref, ...props }: NodeProps & { text: string; ref: (node: Node) => void }) => (
  <Sprite frame="kit/prompt" width={360} height={46} active={false} {...props} ref={s => ref(s.node)}>
    <Hud text={text} size={22} />
  </Sprite>
);

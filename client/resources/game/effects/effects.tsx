/*
 * Builds the action layer over the full view and connects its component with the data and nodes it
 * works on. The component is created first, its helpers get their tables and the lower layer, and
 * the refs then add the nodes of this layer.
 */
import { type Node, type NodeProps, Sprite, view } from '#engine';
import { ENUM_ZORDER } from '#fish/Core/AppDef';
import { ActionLayer } from '#fish/View/Game/ActionLayer';
import coins from '../dataVORN/fishGlod.json';
import props from '../dataVORN/fishProp.json';
import SkillState from '../prefabVORN/prefab_skill_state_effect.tsx';

/** The layer for amounts, celebrations and banners. Flying coins and props are in `flights`, a lower layer. */
export const Effects = ({ flights, ...given }: NodeProps & { flights: Node; ref?: (node: Node) => void }) => {
  // Its helpers `stage`, `money`, `drops`, `skills` and `relief` must exist once the constructor
  // has run, because they are filled right away.
  const layer = new ActionLayer();
  layer.stage.flights = flights;
  layer.money.coinJson = coins;
  layer.drops.propJson = props;
  // Passes the component function itself, not a node.
  layer.skills.skillStateEffect = SkillState;
  return (
    <node name="actionLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...given} components={[layer]}>
      <node name="addChildNode" anchorX={0} anchorY={0} z={ENUM_ZORDER.BINGGO} ref={n => (layer.relief.addChildNode = n)} />
      {[0, 1, 2, 3].map(() => (
        <node active={false} z={ENUM_ZORDER.MONEY_FLY} ref={n => layer.money.purses.push(n)}>
          <Sprite frame="kit/glow_gold" width={90} height={90} blend="add" />
          <Sprite frame="icon/coin" width={26} height={26} />
        </node>
      ))}
    </node>
  );
};

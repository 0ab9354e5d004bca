/*
 * Connects a view to an `AwardReveal` and builds the shaded band in which the prizes appear. The
 * reveal is created first, because the view needs it as a field and the layout carries it as a
 * component.
 */
import { Align, type Component, curve, ease, Layout, type Node, scaleTo } from '#engine';
import { AwardReveal, type RevealedItem } from '#fish/Common/Awards/AwardReveal';
import { AwardBand, Shade } from '#kit';
import AwardIcon from '../prefab/common/prefab_common_award_icon.tsx';

/** Shows the prizes of a draw one after another. `band` is their container. */
export const RevealBand = <Prize,>({
  name,
  view,
  item: Item,
  band,
}: {
  name: string;
  view: Component & { reveal: AwardReveal<Prize> };
  item: new () => RevealedItem<Prize>;
  band?: (node: Node) => void;
}) => {
  view.reveal = new AwardReveal();
  // Each call makes a fresh cell, whose icon node pops from scale 0.3 to 1 in 0.22 seconds. The
  // caller gets the cell, not the node.
  view.reveal.awardItem = () => {
    const cell = new Item();
    const node = <AwardIcon name="prefab_get_award_item" item={cell} scale={0.3} />;
    node.run(ease(curve.backOut, scaleTo(0.22, 1)));
    return cell;
  };
  return (
    <Align fill name={name} components={[view]}>
      <Shade opacity={170} />
      <AwardBand height={244} hint="点击继续" ref={band}>
        <node y={18} scale={1.25}>
          <Layout gap={18} components={[view.reveal]} />
        </node>
      </AwardBand>
    </Align>
  );
};

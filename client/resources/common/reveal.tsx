import { Align, type Component, curve, ease, Layout, type Node, scaleTo } from '#engine';
import { AwardReveal } from '#fish/Common/Awards/AwardReveal';
import { AwardBand, Shade } from '#kit';
import AwardIcon from '../prefab/common/prefab_common_award_icon';

/** Pops up in its place. */
const Cell = () => {
  const cell = <AwardIcon scale={0.3} />;
  cell.run(ease(curve.backOut, scaleTo(0.22, 1)));
  return cell;
};

/** The band on which the prizes of a draw appear one after another. `band` gets what holds them. */
export const RevealBand = ({
  name,
  view,
  band,
}: {
  name: string;
  view: Component & { reveal: AwardReveal };
  band?: (node: Node) => void;
}) => {
  view.reveal = Object.assign(new AwardReveal(), { cell: Cell });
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

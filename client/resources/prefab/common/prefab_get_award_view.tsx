/*
 * Builds the full-screen view of awards just received, a shaded screen with a band across it. The
 * view makes the award cells itself from itemPrefab and has itemContainer to hold them.
 */
import { Align, curve, ease, scaleTo } from '#engine';
import { GetAwardView } from '#fish/Common/Awards/GetAwardView';
import { AwardBand, Shade } from '#kit';
import AwardIcon from './prefab_common_award_icon.tsx';

/** A cell that appears with an animation. */
const Cell = () => {
  const cell = <AwardIcon scale={0.4} />;
  // backOut goes a little past the target scale of 1.3 and then settles on it, so the cell seems
  // to pop out.
  cell.run(ease(curve.backOut, scaleTo(0.22, 1.3)));
  return cell;
};

export default () => {
  const view = new GetAwardView();
  view.touchBlankClose = false;
  view.itemPrefab = Cell;
  return (
    <Align fill name="prefab_get_award_view" components={[view]}>
      <Shade opacity={170} />
      <AwardBand height={244} ref={n => (view.container = n)}>
        <node y={20}>
          <node name="itemContainer" ref={n => (view.itemContainer = n)} />
        </node>
      </AwardBand>
    </Align>
  );
};

/*
 * Builds the nodes of a slider and hands them to a CustomSlider component. The bar is a fill
 * picture clipped by a mask, with one knob for the normal state and a slightly larger one for the
 * selected state. The caller places the slider with ordinary node props.
 */
import { Mask, type Node, type NodeProps, Sprite } from '#engine';
import { CustomSlider } from '#fish/Common/Controls/CustomSlider';

/** The knob. Its touch area is larger than its picture. */
const Knob = ({ scale = 1, ref }: { scale?: number; ref: (node: Node) => void }) => (
  <node width={60} height={60} ref={ref}>
    <Sprite frame="kit/slider_knob" scale={scale} />
  </node>
);

/** A slider. The origin is the centre of the bar. */
export default ({ width = 300, ref, ...props }: NodeProps & { ref?: (slider: CustomSlider) => void } = {}) => {
  const slider = new CustomSlider();
  // bg starts at the left end of the bar, so its children count x from 0 to width. With the
  // default width of 300 it stands at -150.
  const tree = (
    <node name="prefab_custom_slider" {...props} components={[slider]}>
      <node name="bg" x={-width / 2} anchorX={0} width={width} height={60} ref={n => (slider.bg = n)}>
        <Sprite frame="kit/slider_track" anchorX={0} x={-3} width={width + 6} height={18} />
        <Mask anchorX={0} width={width} height={12} ref={m => (slider.maskView = m.node)}>
          <Sprite frame="kit/slider_fill" anchorX={0} width={width} height={12} ref={s => (slider.bar = s.node)} />
        </Mask>
        <Knob ref={n => (slider.normalBtn = n)} />
        <Knob scale={1.12} ref={n => (slider.selectedBtn = n)} />
      </node>
    </node>
  );
  // Gives the caller the component, not the node. It runs last because the refs in the tree fill
  // the component's fields.
  ref?.(slider);
  return tree;
};

/*
 * Draws a minus button, a plus button and a count, and wires them to a `Stepper`. The controller
 * exists before the tree because its handlers are bound there, and the caller receives it only
 * after the refs have filled its fields.
 */
import { type NodeProps, Sprite } from '#engine';
import { Stepper } from '#fish/Common/Controls/Stepper';
import { BlueButton, Heading, KitSlider } from '#kit';

/** Buttons to decrease and increase a number. Between them is the number, or a slider. */
export const KitStepper = ({
  slider = false,
  width = slider ? 420 : 260,
  ref,
  ...props
}: NodeProps & { slider?: boolean; ref?: (stepper: Stepper) => void }) => {
  const stepper = new Stepper();
  // Half of the button width of 54 is 27, so the outer edges meet the ends of the node: a width of
  // 260 puts the buttons at -103 and 103.
  const end = width / 2 - 27;
  return (
    <node width={width} height={56} {...props} components={[stepper]} ref={() => ref?.(stepper)}>
      {slider ? (
        <KitSlider width={width - 160} onChange={stepper.onSlide} ref={s => (stepper.slider = s)} />
      ) : (
        <Sprite frame="kit/input" width={width - 120} height={52} />
      )}
      <Heading name="count" text="1" y={slider ? 38 : 0} ref={l => (stepper.label = l)} />
      <BlueButton name="minus" x={-end} width={54} onClick={stepper.onMinus} ref={b => (stepper.minus = b)}>
        <Sprite frame="icon/minus" y={2} />
      </BlueButton>
      <BlueButton name="plus" x={end} width={54} onClick={stepper.onPlus} ref={b => (stepper.plus = b)}>
        <Sprite frame="icon/plus" y={2} />
      </BlueButton>
    </node>
  );
};

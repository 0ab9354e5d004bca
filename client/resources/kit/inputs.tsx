import { EditBox, type HandlersProp, Label, type NodeProps, ProgressBar, Slider, Sprite, Toggle } from '#engine';
import { Heading, Note } from './text';

export interface InputProps extends NodeProps {
  text?: string;
  placeholder?: string;
  password?: boolean;
  multiline?: boolean;
  numeric?: boolean;
  maxLength?: number;
  onBegin?: HandlersProp;
  onChange?: HandlersProp;
  onEnded?: HandlersProp;
  data?: string;
  size?: number;
  ref?: (box: EditBox) => void;
}

/** A white field; a brass rim shows while the player types. */
export const InputField = ({ width = 300, height = 48, x, y, name, active, ref, ...box }: InputProps) => (
  <Sprite frame="kit/input" width={width + 4} height={height + 4} x={x} y={y} name={name} active={active}>
    <EditBox
      width={width}
      height={height}
      {...box}
      ref={ref}
      focus={<Sprite frame="kit/input_on" width={width + 4} height={height + 4} />}
    />
  </Sprite>
);

/** A line of a form: the name of the field from the left, then the field. */
export const Field = ({
  label,
  labelWidth = 90,
  x = 0,
  y = 0,
  width = 300,
  ...input
}: InputProps & { label: string; labelWidth?: number }) => (
  <node x={x} y={y} name={input.name && `row_${input.name}`}>
    <Heading text={label} size={22} align="left" />
    <InputField {...input} width={width} x={labelWidth + width / 2} />
  </node>
);

interface ToggleProps extends NodeProps {
  checked?: boolean;
  onChange?: HandlersProp;
  data?: string;
  ref?: (toggle: Toggle) => void;
}

/** On and off, with the word beside the knob. */
export const Switch = (props: ToggleProps) => <Toggle frame="kit/toggle_off" checkedFrame="kit/toggle_on" {...props} />;

/** A box to tick with a text behind it; both take the tap. */
export const CheckBox = ({ text, rich, ...props }: ToggleProps & { text?: string; rich?: boolean }) => (
  <Toggle frame="kit/check_off" checkedFrame="kit/check_on" {...props}>
    {text && <Note text={text} rich={rich} align="left" x={22} />}
  </Toggle>
);

export const KitSlider = ({
  width = 200,
  ...props
}: NodeProps & { progress?: number; onChange?: HandlersProp; ref?: (slider: Slider) => void }) => (
  <Slider
    frame="kit/slider_track"
    width={width}
    height={18}
    fill={<Sprite frame="kit/slider_fill" width={width - 6} height={12} />}
    knob={<Sprite frame="kit/slider_knob" />}
    {...props}
  />
);

/** A tube that fills from the left. */
export const Progress = ({
  tone = 'green',
  thin = false,
  width = 240,
  text,
  label,
  ...props
}: NodeProps & {
  tone?: 'yellow' | 'green' | 'blue' | 'red';
  thin?: boolean;
  progress?: number;
  text?: string;
  label?: (label: Label) => void;
  ref?: (bar: ProgressBar) => void;
}) => (
  <ProgressBar
    frame={thin ? 'kit/progress_thin' : 'kit/progress'}
    width={width}
    height={thin ? 16 : 28}
    reveal={<Sprite frame={`kit/progress_${thin ? 'thin_' : ''}${tone}`} width={width - 6} height={thin ? 10 : 22} />}
    {...props}
  >
    {(text !== undefined || label) && (
      <Label text={text ?? ''} size={18} fill={0xffffff} stroke={0x0b2447} strokeWidth={4} ref={label} />
    )}
  </ProgressBar>
);

import {
  EditBox,
  type HandlersProp,
  Label,
  type Node,
  type NodeProps,
  ProgressBar,
  Slider,
  Sprite,
  Toggle,
  toNodes,
} from '#engine';
import { Body, Heading, Note } from './text.tsx';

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

/** A text field. Its rim is golden while the player types. */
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

/** A row of a form: a label, the text field and an optional button. */
export const Field = ({
  label,
  labelWidth = 90,
  x = 0,
  y = 0,
  width = 300,
  after,
  ...input
}: InputProps & { label: string; labelWidth?: number; after?: Node }) => {
  const taken = after ? 132 : 0;
  after?.setPosition(labelWidth + width - 61, 0);
  return (
    <node x={x} y={y} name={input.name && `row_${input.name}`}>
      <Heading text={label} size={22} align="left" />
      <InputField {...input} width={width - taken} x={labelWidth + (width - taken) / 2} />
      {after}
    </node>
  );
};

interface ToggleProps extends NodeProps {
  checked?: boolean;
  onChange?: HandlersProp;
  data?: string;
  ref?: (toggle: Toggle) => void;
}

/** The look of a switch in one of its states. */
export const SwitchFace = ({ on = false, ref, ...props }: NodeProps & { on?: boolean; ref?: (node: Node) => void }) => (
  <Sprite frame={on ? 'kit/toggle_on' : 'kit/toggle_off'} {...props} ref={s => ref?.(s.node)}>
    <Label
      text={on ? '开' : '关'}
      x={on ? -17 : 17}
      y={1}
      size={20}
      fill={0xffffff}
      stroke={on ? 0x0f5a22 : 0x5a6a80}
      strokeWidth={4}
    />
  </Sprite>
);

/** An on/off switch. */
export const Switch = (props: ToggleProps) => (
  <Toggle width={88} height={42} {...props} mark={<SwitchFace on z={1} />}>
    <SwitchFace />
  </Toggle>
);

/** Additional touch area around the check box and its text. */
const REACH = 14;

/** A check box with a text. Both can be tapped. */
export const CheckBox = ({
  text = '',
  rich,
  stress,
  size = 19,
  height = 48,
  ...props
}: ToggleProps & { text?: string; rich?: boolean; stress?: boolean; size?: number }) => {
  // agreements are more prominent than hints
  const Text = stress ? Body : Note;
  const words = text ? <Text text={text} rich={rich} stress={stress} size={size} align="left" x={22} /> : null;
  const width = words ? 14 + REACH + 8 + words.width + REACH : 28 + 2 * REACH;
  return (
    <Toggle width={width} height={height} anchorX={(14 + REACH) / width} {...props} mark={<Sprite frame="kit/check_on" z={1} />}>
      <Sprite frame="kit/check_off" />
      {words}
    </Toggle>
  );
};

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

/** A progress bar. */
export const Progress = ({
  tone = 'green',
  thin = false,
  width = 240,
  text,
  label,
  children,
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
      <Label
        grouped
        text={text ?? ''}
        size={18}
        width={width - 12}
        height={28}
        overflow="shrink"
        fill={0xffffff}
        stroke={0x0b2447}
        strokeWidth={4}
        ref={label}
      />
    )}
    {toNodes(children)}
  </ProgressBar>
);

import { Button, type HandlersProp, Label, type NodeProps, Sprite, toNodes } from '#engine';

export type ButtonColor = 'yellow' | 'green' | 'blue' | 'red' | 'grey';

/** Outline of the caption. */
const STROKE: Record<ButtonColor, number> = { yellow: 0x8a3a06, green: 0x0f5a22, blue: 0x0a3b80, red: 0x7d1220, grey: 0x5a6a80 };
/** The picture has room around the button for its shadow and contour. */
const ROOM = 12;

export interface ButtonTagProps extends NodeProps {
  text?: string;
  /** Type size of the caption. */
  size?: number;
  onClick?: HandlersProp;
  data?: string;
  interactable?: boolean;
  ref?: (button: Button) => void;
  /** The caption, for views that change it. */
  caption?: (label: Label) => void;
}

/** A button whose caption sinks with its face. */
export class CaptionButton extends Button {
  label: Label | null = null;
  protected override look(): void {
    super.look();
    if (!this.label) return;
    this.label.node.y = this.lookFrame() && this.interactable ? -1 : 3;
    this.label.node.opacity = this.interactable ? 255 : 230;
  }
}

const colored =
  (color: ButtonColor) =>
  ({ text = '', size, width = 166, height = 54, caption, ref, children, ...props }: ButtonTagProps) => {
    const kind = height > 50 ? 54 : 46;
    let button!: CaptionButton;
    const label = (
      <Label
        y={3}
        text={text}
        size={size ?? Math.min(28, height * 0.46)}
        fill={0xffffff}
        stroke={STROKE[color]}
        strokeWidth={5}
        ref={l => caption?.(l)}
      />
    );
    return (
      <CaptionButton
        frame={`kit/btn_${color}_${kind}`}
        pressedFrame={`kit/btn_${color}_${kind}_down`}
        disabledFrame={`kit/btn_off_${kind}`}
        width={width + ROOM}
        height={height + ROOM}
        {...props}
        ref={(b: CaptionButton) => {
          button = b;
          button.label = label.get(Label);
          ref?.(button);
        }}
      >
        {label}
        {toNodes(children)}
      </CaptionButton>
    );
  };

/** The one thing to do: confirm, claim, buy. */
export const YellowButton = colored('yellow');
/** The other answer: cancel, back. */
export const GreenButton = colored('green');
/** Neutral: look, get a code, records. */
export const BlueButton = colored('blue');
/** Loses something: delete, leave. */
export const RedButton = colored('red');
export const GreyButton = colored('grey');

export const CloseButton = (props: Omit<ButtonTagProps, 'text'>) => <Button frame="kit/close" press="scale" {...props} />;

/** A round button with a picture: side columns, skills, around the turret. `face` names the enamel. */
export const RoundButton = ({
  face = 'blue',
  icon,
  r = 36,
  text,
  size = 21,
  caption,
  children,
  ...props
}: ButtonTagProps & { face?: 'blue' | 'dark' | 'coral' | 'violet' | 'green' | 'sky' | 'off'; icon?: string; r?: number }) => (
  <Button frame={`kit/ring_${face}`} width={r * 2 + ROOM} height={r * 2 + ROOM} press="scale" {...props}>
    {icon && <Sprite frame={icon} width={r * 1.35} height={r * 1.35} y={text ? 4 : 0} />}
    {text && <Label text={text} y={-r + 4} size={size} fill={0xffffff} stroke={0x0b2447} strokeWidth={4.5} ref={caption} />}
    {toNodes(children)}
  </Button>
);

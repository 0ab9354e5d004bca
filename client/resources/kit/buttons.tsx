import { Button, type HandlersProp, Label, Layout, type Node, type NodeProps, type Sprite, toNodes } from '#engine';
import { Icon } from './marks.tsx';
import { Caption, Num } from './text.tsx';

export type ButtonColor = 'yellow' | 'green' | 'blue' | 'red' | 'grey';

/** Colour of the caption's outline. */
const STROKE: Record<ButtonColor, number> = { yellow: 0x8a3a06, green: 0x0f5a22, blue: 0x0a3b80, red: 0x7d1220, grey: 0x5a6a80 };
/** Space around the button in its picture, for the shadow. */
const ROOM = 12;

export interface ButtonTagProps extends NodeProps {
  text?: string;
  /** Font size of the caption. */
  size?: number;
  onClick?: HandlersProp;
  data?: string;
  interactable?: boolean;
  takesTurns?: boolean;
  ref?: (button: Button) => void;
  /** Gets the label of the caption. */
  caption?: (label: Label) => void;
}

/** A button whose caption moves and changes colour with it. */
class CaptionButton extends Button {
  declare readonly props: ButtonTagProps &
    Partial<Pick<CaptionButton, 'face' | 'label' | 'ink'>> &
    Record<`${string}Frame` | 'frame', string>;

  /** Everything that is drawn on the button. */
  face: Node | null = null;
  label: Label | null = null;
  ink = 0;

  protected override look(): void {
    super.look();
    if (this.face) this.face.y = this.interactable && this.lookFrame() ? -1 : 3;
    if (this.label) this.label.stroke = this.interactable ? this.ink : STROKE.grey;
  }
}

const Colored = ({
  paint,
  face,
  width = 166,
  height = 54,
  ref,
  children,
  ...props
}: Omit<ButtonTagProps, 'text' | 'size' | 'caption'> & { paint: ButtonColor; face: Node; label?: Label }) => {
  face.y = 3;
  const picture = `kit/btn_${paint}_${height > 50 ? 54 : 46}`;
  return (
    <CaptionButton
      frame={picture}
      pressedFrame={`${picture}_down`}
      disabledFrame={picture.replace(paint, 'off')}
      width={width + ROOM}
      height={height + ROOM}
      ink={STROKE[paint]}
      face={face}
      {...props}
      ref={ref}
    >
      {face}
      {toNodes(children)}
    </CaptionButton>
  );
};

const colored =
  (color: ButtonColor) =>
  ({ text = '', size, caption, ...props }: ButtonTagProps) => {
    const type = size ?? Math.min(28, (props.height ?? 54) * 0.46);
    const face = <Label text={text} size={type} fill={0xffffff} stroke={STROKE[color]} strokeWidth={(4.8 * type) / 28} />;
    const label = face.get(Label)!;
    caption?.(label);
    return <Colored paint={color} face={face} label={label} {...props} />;
  };

/** For the main action: confirm, claim, buy. */
export const YellowButton = colored('yellow');
/** For the alternative: cancel, back. */
export const GreenButton = colored('green');
/** For neutral actions: show records, get a code. */
export const BlueButton = colored('blue');
/** For actions that lose something: delete, leave. */
export const RedButton = colored('red');
export const GreyButton = colored('grey');

/** A yellow button with a price: the picture of the currency and the amount. */
export const PriceButton = ({
  currency = 'common/iconVORN/icon_shell_vorn',
  text = '0',
  width = 158,
  height = 46,
  icon,
  caption,
  ...props
}: Omit<ButtonTagProps, 'size'> & { currency?: string; icon?: (sprite: Sprite) => void }) => (
  <Colored
    paint="yellow"
    face={
      <Layout gap={2}>
        <Icon frame={currency} size={36} ref={icon} />
        <Num text={text} ref={caption} />
      </Layout>
    }
    width={width}
    height={height}
    {...props}
  />
);

export const CloseButton = (props: Omit<ButtonTagProps, 'text'>) => <Button frame="kit/close" press="scale" {...props} />;

/** A round button with a picture. `face` is its colour. */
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
    {icon && <Icon frame={icon} size={r * 1.35} y={text ? 4 : 0} />}
    {text !== undefined && <Caption text={text} y={-r + 4} size={size} ref={caption} />}
    {toNodes(children)}
  </Button>
);

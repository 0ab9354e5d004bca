import { type BitmapFont, type Font, isValid, Label, type NodeProps, type Overflow, RichText } from '#engine';

/** Attributes of all texts. A width or height limits the text to a box. */
export interface TextProps extends NodeProps {
  text?: string | number;
  size?: number;
  /** Text colour. */
  fill?: number;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'center' | 'bottom';
  overflow?: Overflow;
  lineHeight?: number;
  letterSpacing?: number;
  underline?: boolean;
  /** Adds small gaps to long numbers at the end and in fractions. */
  grouped?: boolean;
  font?: BitmapFont | Font | string;
  /** Enables tags for colour and size. */
  rich?: boolean;
  /** Highlights words in [square brackets]. */
  stress?: boolean;
  ref?: (label: Label) => void;
}

interface Style {
  size: number;
  fill: number;
  /** Colour of the outline. −1 means the text colour. */
  stroke: number;
  strokeWidth: number;
  letterSpacing?: number;
}

const ON_DARK = '#FFE04A';
export const ON_PEARL = '#1270D4';

/** Left-aligned text begins at the node's position, right-aligned text ends there. */
const anchorOf = (align: TextProps['align'], given?: number): number =>
  given ?? (align === 'left' ? 0 : align === 'right' ? 1 : 0.5);

/** Creates a text style. The outline makes the text bolder and scales with its size. */
const style =
  (s: Style, stressed = ON_DARK) =>
  ({ rich, stress, ref, align, ...props }: TextProps) => {
    const { size = s.size, fill = s.fill, letterSpacing = s.letterSpacing } = props;
    const all = {
      ...props,
      size,
      fill,
      letterSpacing,
      stroke: s.stroke,
      strokeWidth: (s.strokeWidth * size) / s.size,
      align: align ?? 'center',
      anchorX: anchorOf(align, props.anchorX),
    };
    if (!rich && !stress) return <Label {...all} ref={ref} />;
    const text = stress ? String(props.text).replace(/\[(.+?)\]/g, `<color=${stressed}>$1</color>`) : props.text;
    return <RichText {...all} text={text} ref={ref as never} />;
  };

export const Title = style({ size: 36, fill: 0xffffff, stroke: 0x7d1220, strokeWidth: 6, letterSpacing: 3 });
export const BlueTitle = style({ size: 36, fill: 0xffffff, stroke: 0x0a2f66, strokeWidth: 6, letterSpacing: 3 });
/** For titles of rows and labels of fields, on light backgrounds. */
export const Heading = style({ size: 26, fill: 0x17386b, stroke: -1, strokeWidth: 0.9 }, ON_PEARL);
export const Body = style({ size: 21, fill: 0x17386b, stroke: -1, strokeWidth: 0.5 }, ON_PEARL);
export const Note = style({ size: 19, fill: 0x5b7ba6, stroke: -1, strokeWidth: 0.3 }, ON_PEARL);
/** For dark backgrounds. */
export const Light = style({ size: 21, fill: 0xeaf7ff, stroke: -1, strokeWidth: 0.5 });
/** For captions below icons. */
export const Caption = style({ size: 21, fill: 0xffffff, stroke: 0x0b2447, strokeWidth: 4.5 });
/** For texts directly on the sea. */
export const Hud = style({ size: 21, fill: 0xffffff, stroke: 0x061a3d, strokeWidth: 4 });
export const Gold = style({ size: 24, fill: 0xffe27a, stroke: 0x5a2500, strokeWidth: 4.5 });

/** For long texts such as agreements and rules. It uses a plainer font. */
export const LongText = (props: TextProps) =>
  style(
    { size: 20, fill: 0x17386b, stroke: -1, strokeWidth: 0 },
    ON_PEARL,
  )({
    font: 'font/plain',
    align: 'left',
    valign: 'top',
    overflow: 'wrap',
    anchorY: 1,
    ...props,
  });

export type NumTone = 'white' | 'gold' | 'ice' | 'red' | 'green';

/** Draws a number again when its digits have loaded. Rows that are created late may be the first to need them. */
function drawWhenLoaded(label: Label): void {
  const pages = new Set([...(label.bitmap?.glyphs.values() ?? [])].map(glyph => glyph.frame.page));
  for (const page of pages) if (page.state !== 'ready') page.load(() => isValid(label) && label.onReshaped());
}

/**
 * Numbers with round digits: white for amounts, gold for wins, ice for wins of others, red for critical hits, green for a
 * bonus. Long numbers have small gaps after every three digits. Available characters:
 * 0-9 , . + - x : / % 万 亿 倍 天 时 分 秒 次 级 张 个 元 名. White digits are 24 high, others 48.
 */
export const Num = ({
  tone = 'white',
  size,
  align,
  ref,
  ...props
}: Omit<TextProps, 'font' | 'fill' | 'rich' | 'stress'> & { tone?: NumTone }) => (
  <Label
    grouped
    {...props}
    align={align ?? 'center'}
    anchorX={anchorOf(align, props.anchorX)}
    font={`kit/num_${tone}`}
    scale={(size && size / (tone === 'white' ? 24 : 48)) || props.scale}
    ref={label => {
      drawWhenLoaded(label);
      ref?.(label);
    }}
  />
);

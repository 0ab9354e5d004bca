import { type BitmapFont, type Font, Label, type NodeProps, type Overflow, RichText } from '#engine';

/** What every text of the kit accepts. A width or height makes it keep to a box. */
export interface TextProps extends NodeProps {
  text?: string | number;
  size?: number;
  /** Colour of the letters. */
  fill?: number;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'center' | 'bottom';
  overflow?: Overflow;
  lineHeight?: number;
  letterSpacing?: number;
  underline?: boolean;
  font?: BitmapFont | Font | string;
  /** Reads colour and size tags. */
  rich?: boolean;
  ref?: (label: Label) => void;
}

interface Style {
  size: number;
  fill: number;
  /** −1 for the colour of the letters. */
  stroke: number;
  strokeWidth: number;
  letterSpacing?: number;
}

/** The weight of a text comes from its outline, which grows with it. */
const style =
  (s: Style) =>
  ({ rich, ref, align, ...props }: TextProps) => {
    const strokeWidth = (s.strokeWidth * (props.size ?? s.size)) / s.size;
    // a left-aligned text begins at its place, a right-aligned one ends there
    const anchorX = props.anchorX ?? (align === 'left' ? 0 : align === 'right' ? 1 : 0.5);
    const all = { ...s, strokeWidth, ...props, align: align ?? 'center', anchorX } as const;
    return rich ? <RichText {...all} ref={ref as never} /> : <Label {...all} ref={ref} />;
  };

export const Title = style({ size: 36, fill: 0xffffff, stroke: 0x7d1220, strokeWidth: 6, letterSpacing: 3 });
export const BlueTitle = style({ size: 36, fill: 0xffffff, stroke: 0x0a2f66, strokeWidth: 6, letterSpacing: 3 });
/** Row titles and names of fields, on pearl. */
export const Heading = style({ size: 26, fill: 0x17386b, stroke: -1, strokeWidth: 0.9 });
export const Body = style({ size: 21, fill: 0x17386b, stroke: -1, strokeWidth: 0.5 });
export const Note = style({ size: 19, fill: 0x5b7ba6, stroke: -1, strokeWidth: 0.3 });
/** On enamel and on the night. */
export const Light = style({ size: 21, fill: 0xeaf7ff, stroke: -1, strokeWidth: 0.5 });
/** Under icons. */
export const Caption = style({ size: 21, fill: 0xffffff, stroke: 0x0b2447, strokeWidth: 4.5 });
/** Straight on the sea. */
export const Hud = style({ size: 21, fill: 0xffffff, stroke: 0x061a3d, strokeWidth: 4 });
export const Gold = style({ size: 24, fill: 0xffe27a, stroke: 0x5a2500, strokeWidth: 4.5 });

/** Agreements and rules: long text in the plain face, from the top left of its box. */
export const LongText = (props: TextProps) =>
  style({ size: 20, fill: 0x17386b, stroke: -1, strokeWidth: 0 })({
    font: 'font/plain',
    align: 'left',
    valign: 'top',
    overflow: 'wrap',
    anchorY: 1,
    ...props,
  });

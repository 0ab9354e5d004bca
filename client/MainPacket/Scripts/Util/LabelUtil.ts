import { type BitmapFont, isValid, Label, Layout, Node, Sprite } from '#engine';
import { DEFAULT_TTF_FONT } from '../Core/BaseRes.ts';
import { CommonUtil } from './CommonUtil.ts';

interface Rgb {
  r: number;
  g: number;
  b: number;
}

/** Converts a colour to a number, for nodes and labels. */
export const toColor = ({ r, g, b }: Rgb): number => (r << 16) | (g << 8) | b;

/** A part of a line: plain text, text in a bitmap font, or a picture. */
export class KKTEXTCONFIG {
  text = '';
  color: Rgb = { r: 255, g: 255, b: 255 };
  /** Uses the bitmap font at `path`. */
  fnt = false;
  path = '';
  img = '';
  fontSize = 26;
}

function makePart(part: Partial<KKTEXTCONFIG>, defaultSize: number): Node {
  const node = new Node();
  node.color = part.color ? toColor(part.color) : 0xffffff;
  if (!part.fnt && part.img) {
    CommonUtil.updateSpriteFrame(node.addComponent(new Sprite()), part.img);
    return node;
  }
  const label = node.addComponent(new Label());
  label.text = part.text ?? '';
  const setFont = (font: Label['font']): void => {
    if (isValid(label)) label.font = font;
  };
  if (part.fnt) CommonUtil.loadBMFont(part.path ?? '', (font: BitmapFont) => setFont(font));
  else {
    label.size = label.lineHeight = part.fontSize || defaultSize;
    CommonUtil.loadFont(DEFAULT_TTF_FONT, setFont);
  }
  return node;
}

export const LabelUtil = {
  /** Creates a line of texts and pictures. The position of the node is the left end. */
  getRichLabel(parts: Partial<KKTEXTCONFIG>[], height = 30, fontSize = 26): Node {
    const row = new Node();
    row.anchorX = 0;
    row.height = height;
    const layout = row.addComponent(new Layout());
    layout.gap = 3;
    for (const part of parts) row.add(makePart(part, fontSize));
    return row;
  },
};

/*
 * Measures and paints texts, in two separate steps. A change only marks the label as stale and
 * queues it in `unpainted`; `settle` measures it when its size is needed, and `paint` draws it
 * before the next frame. Outline fonts are painted into a texture for the whole text, bitmap fonts
 * are put together from one sprite per character. Trees passed to `showWhenPainted` spread their
 * painting over several frames and are shown when none of their labels is left over.
 */
import type { Container, Sprite } from 'pixi.js';
import { guard } from '#platform/turn';
import { Component, type WidgetProps } from './component.ts';
import { fonts } from './fonts.ts';
import { drawWhenThere } from './frame.ts';
import type { Rect } from './geometry.ts';
import { pixi } from './gfx.ts';
import { beginsGroup, GROUP_GAP, inGroups } from './groups.ts';
import { loop, registry } from './loop.ts';
import type { Node, Settler } from './node.ts';
import { type BitmapFont, type Font, resources } from './resources.ts';
import { LINE, layoutText, parseRich, type Span, type TextBlock } from './textlayout.ts';
import { newEdition, paintText, releaseText } from './textpaint.ts';

export type Overflow = 'none' | 'clamp' | 'shrink' | 'wrap';

const unpainted = registry('unpainted labels', new Set<BaseLabel>());
/** Trees that are shown when all their texts are painted. */
const unshown = registry('unshown trees', new Map<Node, () => void>());
/** Milliseconds per frame for the texts of these trees. */
const BUDGET = 30;

loop.beforeDraw(() => {
  const end = performance.now() + BUDGET;
  const unfinished = new Set<Node>();
  for (const label of unpainted) {
    // Only labels in unshown trees wait when the time is up; the others are painted in any case.
    // The clock is read before a label is painted, so one that starts at 29 ms is still finished.
    const tree = unshown.size && performance.now() > end && unshownTreeOf(label.node);
    if (tree) {
      unfinished.add(tree);
      continue;
    }
    // Removed before painting, so that a change during `paint` can queue the label again.
    unpainted.delete(label);
    guard('Label.paint', () => label.paint());
  }
  // A tree is shown in the first frame that leaves none of its labels waiting. A tree destroyed
  // meanwhile is dropped without a call.
  for (const [tree, show] of unshown) {
    if (unfinished.has(tree)) continue;
    unshown.delete(tree);
    if (tree.valid) guard('showWhenPainted', show);
  }
});

function unshownTreeOf(node: Node | null): Node | null {
  while (node && !unshown.has(node)) node = node.parent;
  return node;
}

/** Paints the texts of an invisible tree, over several frames if they are many, and then calls `show`. */
export function showWhenPainted(tree: Node, show: () => void): void {
  // Without Pixi nothing gets painted, so there is nothing to wait for.
  if (pixi) unshown.set(tree, show);
  else show();
}

/** Labels that own a texture with their text. */
const painted = registry('painted labels', new Set<BaseLabel>());
/** Redraws all texts, for a new resolution in pixels per unit or after a lost WebGL context. */
export function repaintTexts(sharpness?: number): void {
  if (newEdition(sharpness)) for (const label of painted) unpainted.add(label);
}

/** A text. Its size is correct immediately after every change. */
export class BaseLabel extends Component implements Settler {
  protected content = '';
  protected face: BitmapFont | Font | null = null;
  private type = 24;
  private leading = 0;
  private spacing = 0;
  private lined = false;
  private groups = false;
  private side: 'left' | 'center' | 'right' = 'center';
  private vertical: 'top' | 'center' | 'bottom' = 'center';
  private over: Overflow = 'none';
  private inkFill = 0xffffff;
  private inkStroke = -1;
  private inkWidth = 0;
  /**
   * The box that limits the text in all modes except `none`. 0 means no limit on that axis.
   */
  private boxWidth = 0;
  private boxHeight = 0;
  /**
   * True if the text must be measured again before its size is used.
   */
  private stale = true;
  private block: TextBlock | null = null;
  private picture: Sprite | null = null;
  private glyphs: Container | null = null;
  /**
   * Key of the texture that this label holds. It must go to `releaseText` once the label no longer
   * uses it.
   */
  private key = '';
  /**
   * True while `settle` sets the node's size, so that `onReshaped` doesn't take this for a change
   * from outside.
   */
  private writing = false;
  /** True while the font for some characters is loading. */
  private lacksLetters = false;

  override onAttached(): void {
    this.node.measure = this;
    this.changed();
  }
  /** A size in the prefab limits the text to this box. */
  override onSized(): void {
    // reading the size must return the size from the prefab, not that of the text
    this.stale = false;
    this.boxWidth = this.node.width;
    this.boxHeight = this.node.height;
    // A width alone makes the text wrap, and its height follows. With 200 × 40 the text is cut at
    // the box instead.
    if (this.over === 'none') this.over = this.boxHeight ? 'clamp' : 'wrap';
    this.changed();
  }
  onReshaped(): void {
    if (this.writing) return;
    if (this.over !== 'none') {
      const { width, height } = this.node.content();
      // When wrapping, the height results from the text, so a different height is no reason to
      // measure again.
      if (width !== this.boxWidth || (this.over !== 'wrap' && height !== this.boxHeight)) {
        this.boxWidth = width;
        if (this.over !== 'wrap') this.boxHeight = height;
        this.changed();
        return;
      }
    }
    // The measured text is still right, but its place in the node may not be.
    unpainted.add(this);
  }
  override onEnable(): void {
    // `paint` skips labels that aren't live, although they have left the queue by then. They must
    // be queued again here.
    unpainted.add(this);
  }

  get text(): string {
    return this.content;
  }
  set text(value: string | number) {
    // Converted before the comparison, so 5 in place of "5" causes no work.
    const text = value == null ? '' : String(value);
    if (text !== this.content) this.write('content', text);
  }
  /** Font size. Bitmap fonts have their own. */
  get size(): number {
    return this.bitmap?.size ?? this.type;
  }
  set size(value: number) {
    this.write('type', value);
  }
  get lineHeight(): number {
    return this.leading || (this.bitmap?.lineHeight ?? 0);
  }
  set lineHeight(value: number) {
    this.write('leading', value);
  }
  get letterSpacing(): number {
    return this.spacing;
  }
  set letterSpacing(value: number) {
    this.write('spacing', value);
  }
  get underline(): boolean {
    return this.lined;
  }
  set underline(value: boolean) {
    this.write('lined', value);
  }
  /** Adds small gaps to long numbers at the end of the text and in fractions, after every three digits. */
  get grouped(): boolean {
    return this.groups;
  }
  set grouped(value: boolean) {
    this.write('groups', value);
  }
  get align(): 'left' | 'center' | 'right' {
    return this.side;
  }
  set align(value: 'left' | 'center' | 'right') {
    this.write('side', value);
  }
  /** Vertical alignment in a box that is higher than the text. */
  get valign(): 'top' | 'center' | 'bottom' {
    return this.vertical;
  }
  set valign(value: 'top' | 'center' | 'bottom') {
    this.write('vertical', value);
  }
  get overflow(): Overflow {
    return this.over;
  }
  set overflow(value: Overflow) {
    // The box is read before the mode changes, while the node still has the free size of its text.
    // A box known from before is kept.
    if (value !== 'none' && this.over === 'none') {
      this.boxWidth ||= this.node.width;
      this.boxHeight ||= this.node.height;
    }
    this.write('over', value);
  }
  /** Text colour. It is multiplied by the node's colour. */
  get fill(): number {
    return this.inkFill;
  }
  set fill(value: number) {
    this.write('inkFill', value);
  }
  /** Colour of the outline. −1 means the text colour, which makes the text bolder. */
  get stroke(): number {
    return this.inkStroke;
  }
  set stroke(value: number) {
    this.write('inkStroke', value);
  }
  get strokeWidth(): number {
    return this.inkWidth;
  }
  set strokeWidth(value: number) {
    this.write('inkWidth', value);
  }
  /** A font or a bitmap font, or its path. */
  get font(): BitmapFont | Font | null {
    return this.face;
  }
  set font(value: BitmapFont | Font | string | null) {
    if (typeof value !== 'string') this.write('face', value);
    else {
      // A path is first looked up among the font families, and is taken for a bitmap font if there
      // is none.
      const family = fonts.family(value);
      this.write('face', family ? { family } : resources.bitmapFont(value));
    }
  }
  private get family(): string {
    return this.face && 'family' in this.face ? this.face.family : fonts.own;
  }
  get bitmap(): BitmapFont | null {
    return this.face && 'glyphs' in this.face ? this.face : null;
  }

  /**
   * All setters end here. Fields are given by name as strings, so whoever renames a private field
   * must also change its setter; the compiler doesn't notice.
   */
  private write(field: string, value: unknown): void {
    const data = this as unknown as Record<string, unknown>;
    if (data[field] === value) return;
    data[field] = value;
    this.changed();
  }
  protected changed(): void {
    this.stale = true;
    // Before the component is attached, values are only stored. `onAttached` calls this again.
    if (!this.node) return;
    unpainted.add(this);
    // The parent's layout must move the other children if this text gets wider or higher.
    (this.node.parent?.arrange as { onReshaped?(): void } | null)?.onReshaped?.();
  }
  protected spans(): Span[] {
    return [{ text: this.groups ? inGroups(this.content) : this.content }];
  }

  settle(): void {
    if (!this.stale) return;
    // Cleared first, because the node's size is used below, and that may lead back here.
    this.stale = false;
    const { family } = this;
    // If letters are missing, the text is measured with what there is and isn't painted. When the
    // font arrives, `changed` starts both again.
    this.lacksLetters = !this.bitmap && !fonts.has(this.content, family, () => this.node.valid && this.changed());
    const style = { family, size: this.type, lineHeight: this.leading, letterSpacing: this.spacing };
    const spans = this.spans();
    const block = this.bitmap ? this.measureGlyphs(this.bitmap) : this.fitted(spans, style);
    this.block = block;
    this.writing = true;
    // `none` takes both sizes from the text and `wrap` only the height. With `clamp` and `shrink`
    // the node keeps its own size.
    if (this.over === 'none') this.node.setSize(block.width, block.height);
    else if (this.over === 'wrap') this.node.setSize(this.boxWidth, block.height);
    this.writing = false;
  }
  private fitted(spans: Span[], style: { family: string; size: number; lineHeight: number; letterSpacing: number }): TextBlock {
    // Apart from `wrap`, lines are broken only if the box has room for about two. With a line
    // height of 30 the limit is 57: a box 60 high wraps, one 50 high keeps a single line.
    const wraps = this.over === 'wrap' || (this.over !== 'none' && this.boxHeight >= (this.leading || this.type * LINE) * 1.9);
    const block = layoutText(spans, style, wraps && this.boxWidth ? this.boxWidth : undefined);
    if (this.over !== 'shrink' || !this.boxWidth) return block;
    let fit = block;
    // a single line fits if its letters do, because the space between lines isn't needed
    const tooHigh = (): boolean => (fit.lines.length > 1 ? fit.height : fit.height / LINE) > this.boxHeight + 0.5;
    for (let size = style.size; size > 8 && (fit.width > this.boxWidth || (this.boxHeight && tooHigh())); ) {
      const ratio = wraps ? 0.95 : Math.min(0.98, this.boxWidth / fit.width);
      size = Math.max(8, size * ratio);
      // Relative to the original style, since the original spans are scaled each time. At 12
      // instead of 24, a span of size 40 becomes 20.
      const k = size / style.size;
      const scaled = spans.map(s => ({ ...s, size: s.size && s.size * k }));
      fit = layoutText(
        scaled,
        { ...style, size, lineHeight: style.lineHeight * k, letterSpacing: style.letterSpacing * k },
        wraps ? this.boxWidth : undefined,
      );
    }
    return fit;
  }
  /**
   * In "12000" the gap comes before the first 0, where three digits remain. With a font size of 30
   * it is 6 wide.
   */
  private gapBefore(index: number, font: BitmapFont): number {
    return this.groups && beginsGroup(this.content, index) ? font.size * GROUP_GAP : 0;
  }
  private measureGlyphs(font: BitmapFont): TextBlock {
    let width = 0;
    for (const [i, char] of [...this.content].entries())
      width += this.gapBefore(i, font) + (font.glyphs.get(char)?.advance ?? 0) + this.spacing;
    // No spacing follows the last character. For an empty text the difference could be negative.
    width = Math.max(0, width - this.spacing);
    const height = this.leading || font.lineHeight;
    // A text of 200 × 40 in a box of 100 × 40 gets the factor 0.5 and becomes 100 × 20. `|| 1`
    // covers a box without a limit and 0 / 0 for an empty text. Bitmap text is never enlarged.
    const room = this.over === 'shrink' ? Math.min(this.boxWidth / width || 1, this.boxHeight / height || 1, 1) : 1;
    return { lines: [], width: width * room, height: height * room };
  }

  /** Redraws the text if it has changed. Called before each frame for visible labels. */
  paint(): void {
    if (!pixi || !this.node?.valid || !this.node.live) return;
    this.settle();
    const block = this.block!;
    const { width, height } = this.node.content();
    // Negative if the text is wider than the node. Centred text then sticks out equally on both
    // sides.
    const free = width - block.width;
    const left = -this.node.anchorX * width + (this.side === 'left' ? 0 : this.side === 'right' ? free : free / 2);
    const rest = height - block.height;
    // From here on y points down, with the node's anchor at 0. For a height of 50, anchor 0.5 and
    // a centred text 30 high, this is −25 + 10 = −15.
    const top = -(1 - this.node.anchorY) * height + (this.vertical === 'top' ? 0 : this.vertical === 'bottom' ? rest : rest / 2);
    if (this.bitmap) this.paintGlyphs(this.bitmap, left, top);
    else this.paintOutline(block, left, top);
  }
  private paintOutline(block: TextBlock, left: number, top: number): void {
    // The label may have had a bitmap font before.
    if (this.glyphs) this.node.unshow(this.glyphs);
    this.glyphs = null;
    if (!this.content || this.lacksLetters) {
      this.dropPicture();
      return;
    }
    const old = this.key;
    const p = paintText(block, {
      family: this.family,
      fill: this.inkFill,
      stroke: this.inkStroke,
      strokeWidth: this.inkWidth,
      letterSpacing: this.spacing,
      underline: this.lined,
      align: this.side,
      window: this.over === 'clamp' ? this.windowOn(block, left, top) : null,
    });
    this.key = p.key;
    // Lets `repaintTexts` find this label. Bitmap labels aren't in this set, as they have no
    // texture of their own.
    painted.add(this);
    if (!this.picture) this.node.show((this.picture = new pixi!.Sprite(p.texture)));
    else this.picture.texture = p.texture;
    // Released only now that the sprite has its new texture.
    if (old) releaseText(old);
    // The texture begins `pad` outside the text on both axes.
    this.picture.position.set(left - p.pad, top - p.pad);
  }
  /** The part of the text that fits into the box, or null if all of it does. */
  private windowOn(block: TextBlock, left: number, top: number): Rect | null {
    const box = this.node.content();
    if (block.width <= box.width + 0.5 && block.height <= box.height + 0.5) return null;
    // Relative to the text's top left corner, with y down. If the box starts at (−50, −20) and is
    // 100 × 40, and a text 160 wide starts at (−80, −20), the window starts at (30, 0), which cuts
    // 30 from each side.
    return { x: box.x - left, y: -box.y - box.height - top, width: box.width, height: box.height };
  }
  private paintGlyphs(font: BitmapFont, left: number, top: number): void {
    this.dropPicture();
    if (!this.glyphs) this.node.show((this.glyphs = new pixi!.Container()));
    const row = this.glyphs;
    row.position.set(left, top);
    // The same factor as in `measureGlyphs`, regained from the height.
    row.scale.set(this.block!.height / (this.leading || font.lineHeight));
    const glyphs = [...this.content].map(char => font.glyphs.get(char));
    let x = 0;
    let used = 0;
    for (const [i, glyph] of glyphs.entries()) {
      x += this.gapBefore(i, font);
      if (glyph) {
        // Sprites are reused from the last painting. Characters that the font lacks take none, so
        // `used` can fall behind `i`.
        const sprite = (row.children[used] ?? row.addChild(new pixi!.Sprite())) as Sprite;
        sprite.texture = glyph.frame.texture ?? pixi!.Texture.EMPTY;
        sprite.position.set(x + glyph.dx, glyph.dy);
        sprite.visible = true;
        used++;
      }
      x += (glyph?.advance ?? 0) + this.spacing;
    }
    // Left over from a longer text. They are hidden and kept for later.
    for (let i = used; i < row.children.length; i++) row.children[i].visible = false;
    // Queues the label again when pictures that are still loading have arrived.
    drawWhenThere(
      this,
      glyphs.map(glyph => glyph?.frame ?? null),
      () => unpainted.add(this),
    );
  }
  private dropPicture(): void {
    if (this.picture) this.node.unshow(this.picture);
    this.picture = null;
    this.forget();
  }
  private forget(): void {
    painted.delete(this);
    // The key is cleared afterwards, so a texture is released only once even if this runs twice.
    if (this.key) releaseText(this.key);
    this.key = '';
  }
  override onDestroy(): void {
    // Otherwise the `painted` set would keep the destroyed label in memory.
    this.forget();
  }
}

type LabelKeys =
  | 'size'
  | 'lineHeight'
  | 'letterSpacing'
  | 'underline'
  | 'grouped'
  | 'align'
  | 'valign'
  | 'overflow'
  | 'fill'
  | 'stroke'
  | 'strokeWidth';
/**
 * `text` and `font` are declared here because their setters accept more types than their getters
 * return.
 */
export type LabelProps<T extends BaseLabel> = WidgetProps<T, LabelKeys> & {
  text?: string | number;
  font?: BitmapFont | Font | string | null;
};

export class Label extends BaseLabel {
  declare readonly props: LabelProps<Label>;
}

/** A label with tags for colour and size. Pass players' names through `escapeRich`. */
export class RichText extends BaseLabel {
  declare readonly props: LabelProps<RichText>;
  protected override spans(): Span[] {
    return parseRich(this.content);
  }
}

import type { Mesh, NineSliceSprite, Sprite as PlainSprite } from 'pixi.js';
import { Component, type WidgetProps } from './component.ts';
import type { Frame } from './frame.ts';
import { pixi } from './gfx.ts';
import { FAN_POINTS, FAN_TRIANGLES, fan } from './radial.ts';
import { resources } from './resources.ts';

type Borders = readonly [left: number, top: number, right: number, bottom: number];
type Kind = 'plain' | 'nine' | 'radial';

export type SpriteProps<T extends Sprite, K extends keyof T = never> = WidgetProps<
  T,
  K | 'fixedSize' | 'borders' | 'radial' | 'ratio' | 'startAngle' | 'clockwise'
> & { frame?: Frame | string | null };

/** Finds a picture by path. An unknown path is logged, and the old picture stays. */
export const toFrame = (given: Frame | string | null, old: Frame | null): Frame | null =>
  typeof given === 'string' ? (resources.frame(given) ?? old) : given;

/** A picture: normal, with nine-slice borders, or only a sector of it. */
export class Sprite extends Component {
  declare readonly props: SpriteProps<Sprite>;

  private picture: Frame | null = null;
  /** Replaces the picture temporarily, for example while a button is pressed. */
  private other: Frame | null = null;
  private keepWidth = false;
  private keepHeight = false;
  private ownBorders: Borders | null = null;
  private isRadial = false;
  private part = 1;
  private from = 90;
  private rightTurn = true;
  private leaf: PlainSprite | NineSliceSprite | Mesh | null = null;
  private kind: Kind | null = null;
  /** The last picture that was drawn. It stays visible until the next one has loaded. */
  private drawn: Frame | null = null;
  private awaited: Frame | null = null;
  private sizing = false;

  override onAttached(): void {
    // the picture was set before `node`
    if (this.picture && !this.node.width && !this.node.height) this.takeSize();
    this.draw();
  }
  override onEnable(): void {
    // the picture may have been freed while the node was hidden
    if (this.drawn && !this.drawn.texture) this.draw();
  }
  override onSized(): void {
    this.keepWidth = this.node.width !== 0;
    this.keepHeight = this.node.height !== 0;
  }
  onReshaped(): void {
    if (!this.sizing) this.draw();
  }

  /** A frame, or the path of a picture. Null draws nothing. */
  get frame(): Frame | null {
    return this.picture;
  }
  set frame(value: Frame | string | null) {
    this.picture = toFrame(value, this.picture);
    if (this.node) this.takeSize();
    this.draw();
  }
  /** If true, a new picture doesn't change the size of the node. */
  get fixedSize(): boolean {
    return this.keepWidth && this.keepHeight;
  }
  set fixedSize(value: boolean) {
    this.keepWidth = this.keepHeight = value;
  }
  /** Nine-slice borders: left, top, right, bottom. The default comes from the picture. */
  get borders(): Borders | null {
    return this.ownBorders;
  }
  set borders(value: Borders | null) {
    this.ownBorders = value;
    this.draw();
  }
  /** If true, only a sector is visible, whose size is `ratio`. */
  get radial(): boolean {
    return this.isRadial;
  }
  set radial(value: boolean) {
    this.isRadial = value;
    this.draw();
  }
  get ratio(): number {
    return this.part;
  }
  set ratio(value: number) {
    if (value === this.part) return;
    this.part = value;
    this.draw();
  }
  /** Start of the sector in degrees, counter-clockwise; 0 is right. The default is the top. */
  get startAngle(): number {
    return this.from;
  }
  set startAngle(value: number) {
    this.from = value;
    this.draw();
  }
  get clockwise(): boolean {
    return this.rightTurn;
  }
  set clockwise(value: boolean) {
    this.rightTurn = value;
    this.draw();
  }

  protected showInstead(frame: Frame | null): void {
    if (frame === this.other) return;
    this.other = frame;
    this.draw();
  }

  private takeSize(): void {
    const { picture, node } = this;
    if (!picture) return;
    this.sizing = true;
    node.setSize(this.keepWidth ? node.width : picture.width, this.keepHeight ? node.height : picture.height);
    this.sizing = false;
  }

  private draw(): void {
    if (!pixi || !this.node) return;
    const wanted = this.other ?? this.picture;
    if (!wanted || wanted.texture) this.drawn = wanted;
    else this.fetch(wanted);
    const frame = this.drawn;
    const texture = frame?.texture;
    if (!frame || !texture) {
      if (this.leaf) this.leaf.texture = pixi.Texture.EMPTY;
      return;
    }
    const borders = this.ownBorders ?? frame.nine;
    const kind = this.isRadial ? 'radial' : borders ? 'nine' : 'plain';
    if (kind !== this.kind) this.begin(kind);
    const leaf = this.leaf!;
    leaf.texture = texture;
    const { width, height } = this.node.content();
    const { anchorX, anchorY } = this.node;
    if (kind === 'plain') {
      (leaf as PlainSprite).anchor.set(anchorX, 1 - anchorY);
      if (!this.node.merge(leaf, width === frame.width && height === frame.height))
        leaf.scale.set(width / frame.width, height / frame.height);
    } else if (kind === 'nine') {
      const [leftWidth, topHeight, rightWidth, bottomHeight] = borders!;
      Object.assign(leaf, { leftWidth, topHeight, rightWidth, bottomHeight, width, height });
      (leaf as NineSliceSprite).anchor.set(anchorX, 1 - anchorY);
    } else {
      const { geometry } = leaf as Mesh;
      const points = fan(this.part, this.from, this.rightTurn);
      geometry.uvs.set(points);
      for (let i = 0; i < points.length; i += 2) {
        geometry.positions[i] = (points[i] - anchorX) * width;
        geometry.positions[i + 1] = (points[i + 1] - 1 + anchorY) * height;
      }
      geometry.getBuffer('aUV').update();
      geometry.getBuffer('aPosition').update();
    }
  }
  private begin(kind: Kind): void {
    if (this.leaf) this.node.unshow(this.leaf);
    this.kind = kind;
    if (kind === 'plain') this.leaf = new pixi!.Sprite();
    else if (kind === 'nine') this.leaf = new pixi!.NineSliceSprite(pixi!.Texture.EMPTY);
    else {
      const geometry = new pixi!.MeshGeometry({
        positions: new Float32Array(FAN_POINTS * 2),
        uvs: new Float32Array(FAN_POINTS * 2),
        indices: FAN_TRIANGLES,
      });
      this.leaf = new pixi!.Mesh({ geometry, texture: pixi!.Texture.EMPTY });
    }
    this.node.show(this.leaf, kind === 'plain');
  }
  private fetch(frame: Frame): void {
    if (this.awaited === frame) return;
    this.awaited = frame;
    frame.page.load(error => {
      if (this.awaited === frame) this.awaited = null;
      if (!this.node.valid) return;
      if (!error) this.draw();
      else if (this.picture === frame && this.drawn) this.frame = this.drawn;
      else frame.page.drawLater(this, () => this.draw());
    });
  }
}

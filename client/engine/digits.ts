import type { Container, Sprite } from 'pixi.js';
import { Component, type WidgetProps } from './component.ts';
import { type Atlas, drawWhenThere, type Frame } from './frame.ts';
import { pixi } from './gfx.ts';
import { beginsGroup, GROUP_GAP } from './groups.ts';
import type { Settler } from './node.ts';
import { resources } from './resources.ts';

/** A text made of one picture for each character. The game uses it for large numbers. */
export class Digits extends Component implements Settler {
  declare readonly props: WidgetProps<Digits, 'text' | 'atlas' | 'pattern' | 'spacing' | 'grouped'>;
  private chars = '';
  private path = '';
  private format = '{0}';
  private gap = 2;
  private groups = false;
  private source: Atlas | null = null;
  private stale = true;
  private row: Container | null = null;

  override onAttached(): void {
    this.node.measure = this;
    if (pixi) this.node.show((this.row = new pixi.Container()));
    this.changed();
  }
  override onEnable(): void {
    // the pictures may have been freed since the last drawing
    this.draw();
  }
  onReshaped(): void {
    this.place();
  }

  get text(): string {
    return this.chars;
  }
  set text(value: string) {
    if (String(value) === this.chars) return;
    this.chars = String(value);
    this.changed();
  }
  /** Path of the atlas. */
  get atlas(): string {
    return this.path;
  }
  set atlas(path: string) {
    this.path = path;
    this.source = path ? resources.atlas(path) : null;
    this.changed();
  }
  /** Pattern of the frame names. "{0}" is replaced by the character. */
  get pattern(): string {
    return this.format;
  }
  set pattern(value: string) {
    this.format = value;
    this.changed();
  }
  /** Units between two pictures. 0 means the default of 2; negative values make them overlap. */
  get spacing(): number {
    return this.gap;
  }
  set spacing(value: number) {
    this.gap = value || 2;
    this.changed();
  }

  /** Adds small gaps to long numbers, after every three digits. */
  get grouped(): boolean {
    return this.groups;
  }
  set grouped(value: boolean) {
    this.groups = value;
    this.changed();
  }

  private changed(): void {
    this.stale = true;
    if (this.node) this.draw();
  }
  private frames(): (Frame | null)[] {
    return [...this.chars].map(char => this.source?.get(this.format.replace('{0}', char)) ?? null);
  }
  /** Units between a picture and the one before it. */
  private before(index: number, height: number): number {
    if (!index) return 0;
    return this.gap + (this.groups && beginsGroup(this.chars, index) ? height * GROUP_GAP : 0);
  }
  settle(): void {
    if (this.stale) this.fit(this.frames());
  }
  private fit(frames: (Frame | null)[]): void {
    this.stale = false;
    let width = 0;
    let height = 0;
    for (const [i, frame] of frames.entries()) {
      width += this.before(i, frame?.height ?? 0) + (frame?.width ?? 0);
      height = Math.max(height, frame?.height ?? 0);
    }
    this.node.setSize(width, height);
  }
  private draw(): void {
    const frames = this.frames();
    this.fit(frames);
    const row = this.row;
    if (!row) return;
    let x = 0;
    frames.forEach((frame, i) => {
      const sprite = (row.children[i] ?? row.addChild(new pixi!.Sprite())) as Sprite;
      sprite.texture = frame?.texture ?? pixi!.Texture.EMPTY;
      x += this.before(i, frame?.height ?? 0);
      sprite.x = x;
      sprite.visible = true;
      x += frame?.width ?? 0;
    });
    for (let i = frames.length; i < row.children.length; i++) row.children[i].visible = false;
    this.place();
    drawWhenThere(this, frames, () => this.draw());
  }
  private place(): void {
    const { width, height } = this.node.content();
    this.row?.position.set(-this.node.anchorX * width, -(1 - this.node.anchorY) * height);
  }
}

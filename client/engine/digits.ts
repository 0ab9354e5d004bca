import type { Container, Sprite } from 'pixi.js';
import { Component, type WidgetProps } from './component';
import type { Atlas } from './frame';
import { pixi } from './gfx';
import type { Settler } from './node';
import { resources } from './resources';

/** A row of pictures that spells a text: the game's big numbers. */
export class Digits extends Component implements Settler {
  declare readonly props: WidgetProps<Digits, 'text' | 'atlas' | 'pattern' | 'spacing'>;
  private chars = '';
  private path = '';
  private format = '{0}';
  private gap = 2;
  private source: Atlas | null = null;
  private stale = true;
  private $row: Container | null = null;
  private $waits = false;

  override onAttached(): void {
    this.node.measure = this;
    if (pixi) this.node.show((this.$row = new pixi.Container()));
    this.changed();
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
  /** Frame name of a character, which stands for "{0}". */
  get pattern(): string {
    return this.format;
  }
  set pattern(value: string) {
    this.format = value;
    this.changed();
  }
  /** Units between two pictures; missing or 0 means 2, a negative one overlaps them. */
  get spacing(): number {
    return this.gap;
  }
  set spacing(value: number) {
    this.gap = value || 2;
    this.changed();
  }

  private changed(): void {
    this.stale = true;
    if (this.node) this.draw();
  }
  private frames() {
    return [...this.chars].map(char => this.source?.get(this.format.replace('{0}', char)) ?? null);
  }
  settle(): void {
    if (!this.stale) return;
    this.stale = false;
    const frames = this.frames();
    const width = frames.reduce((sum, f) => sum + (f?.width ?? 0), 0) + this.gap * Math.max(0, frames.length - 1);
    this.node.setSize(width, Math.max(0, ...frames.map(f => f?.height ?? 0)));
  }
  private draw(): void {
    this.settle();
    const row = this.$row;
    if (!row) return;
    const frames = this.frames();
    let x = 0;
    frames.forEach((frame, i) => {
      const sprite = (row.children[i] ?? row.addChild(new pixi!.Sprite())) as Sprite;
      sprite.texture = frame?.texture ?? pixi!.Texture.EMPTY;
      sprite.x = x;
      sprite.visible = true;
      x += (frame?.width ?? 0) + this.gap;
    });
    for (let i = frames.length; i < row.children.length; i++) row.children[i].visible = false;
    this.place();
    const missing = frames.find(f => f && !f.ready);
    if (!missing || this.$waits) return;
    this.$waits = true;
    missing.page.load(error => {
      this.$waits = false;
      if (!error && this.node.valid) this.draw();
    });
  }
  private place(): void {
    const { width, height } = this.node.content();
    this.$row?.position.set(-this.node.anchorX * width, -(1 - this.node.anchorY) * height);
  }
}

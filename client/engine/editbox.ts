import { Component, type HandlersProp, type WidgetProps } from './component';
import type { Rect } from './geometry';
import { callHandlers, type Handler, toHandlers } from './handler';
import { keys } from './keys';
import { Label } from './label';
import type { Node } from './node';

/** What lies over the canvas while a text is edited; the screen supplies it, tests type by themselves. */
export interface TextField {
  open(box: EditBox, area: () => Rect): void;
  close(): void;
}
let field: TextField | null = null;
export function setTextField(by: TextField | null): void {
  field = by;
}

let editing: EditBox | null = null;

/** A line or a page of text that the player types. */
export class EditBox extends Component {
  declare readonly props: WidgetProps<
    EditBox,
    'focus' | 'placeholder' | 'password' | 'multiline' | 'maxLength' | 'text' | 'placeholderColor' | 'numeric'
  > & { onBegin?: HandlersProp; onChange?: HandlersProp; onEnded?: HandlersProp; data?: string; size?: number; fill?: number };

  multiline = false;
  /** −1 for no limit. */
  maxLength = -1;
  /** Asks the phone for its number keys. */
  numeric = false;
  placeholderColor = 0x8ca6c6;
  begin: Handler[] = [];
  change: Handler[] = [];
  ended: Handler[] = [];
  data = '';
  size = 22;
  fill = 0x17386b;
  /** Holds exactly the typed text, and "" while the placeholder shows. */
  textLabel!: Label;
  private rim: Node | null = null;
  private hint = '';
  private secret = false;
  private value = '';
  private shown!: Label;

  override onAttached(): void {
    if (!this.shown) {
      this.textLabel = this.addLabel('text');
      this.shown = this.addLabel('shown');
      this.textLabel.node.visible = false;
    }
    this.node.on('end', this.edit, this);
    this.refresh();
  }
  private addLabel(name: string): Label {
    const label = new Label();
    const node = this.node.add(new (this.node.constructor as new () => typeof this.node)());
    node.name = name;
    node.anchorX = 0;
    node.addComponent(label);
    label.align = 'left';
    return label;
  }
  onReshaped(): void {
    this.refresh();
  }
  override onDisable(): void {
    if (editing === this) this.finish();
  }

  set onBegin(h: HandlersProp) {
    this.begin = toHandlers(h);
  }
  set onChange(h: HandlersProp) {
    this.change = toHandlers(h);
  }
  set onEnded(h: HandlersProp) {
    this.ended = toHandlers(h);
  }

  get text(): string {
    return this.value;
  }
  /** Writing raises nothing. */
  set text(text: string) {
    this.value = this.cut(String(text ?? ''));
    this.refresh();
  }
  get placeholder(): string {
    return this.hint;
  }
  set placeholder(text: string) {
    this.hint = text;
    this.refresh();
  }
  get password(): boolean {
    return this.secret;
  }
  set password(value: boolean) {
    this.secret = value;
    this.refresh();
  }
  /** Shown under the text while the player types. */
  get focus(): Node | null {
    return this.rim;
  }
  set focus(node: Node | null) {
    this.rim = node;
    if (!node) return;
    node.active = false;
    this.node.add(node, -1);
  }
  get isEditing(): boolean {
    return editing === this;
  }

  private cut(text: string): string {
    const line = this.multiline ? text : text.replace(/[\r\n]+/g, ' ');
    return this.maxLength >= 0 ? [...line].slice(0, this.maxLength).join('') : line;
  }

  edit(): void {
    if (!this.enabled || editing === this) return;
    editing?.finish();
    editing = this;
    keys.typing = true;
    if (this.rim) this.rim.active = true;
    this.shown.node.visible = !field;
    field?.open(this, () => this.node.worldBox());
    this.raise(this.begin);
  }
  /** The player changed the text. */
  typed(text: string): void {
    const value = this.cut(text);
    if (value === this.value) return;
    this.value = value;
    this.refresh();
    this.raise(this.change);
  }
  finish(): void {
    if (editing !== this) return;
    editing = null;
    keys.typing = false;
    if (this.rim) this.rim.active = false;
    field?.close();
    this.shown.node.visible = true;
    this.raise(this.ended);
  }
  private raise(list: Handler[]): void {
    callHandlers(list, this.node, this, this.data);
  }

  private refresh(): void {
    if (!this.shown) return;
    const { x, width, height } = this.node.content();
    this.textLabel.text = this.value;
    const label = this.shown;
    label.size = this.size;
    label.text = this.value ? (this.secret ? '●'.repeat([...this.value].length) : this.value) : this.hint;
    label.fill = this.value ? this.fill : this.placeholderColor;
    label.overflow = this.multiline ? 'wrap' : 'shrink';
    label.valign = 'center';
    label.node.setSize(Math.max(0, width - 28), this.multiline ? label.node.height : height);
    label.node.setPosition(x + 14, 0);
  }
}

/** Ends typing; a tap elsewhere does so. */
export const endEditing = (): void => editing?.finish();

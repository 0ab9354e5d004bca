import { now } from './clock.ts';
import { Component, type HandlersProp, type WidgetProps } from './component.ts';
import { contains, type Rect } from './geometry.ts';
import { callHandlers, type Handler, toHandlers } from './handler.ts';
import { keys } from './keys.ts';
import { Label } from './label.ts';
import { Node } from './node.ts';
import { watchFingers } from './touch.ts';

/** The HTML field above the canvas while the player types. `screen.ts` provides it; tests use their own. */
export interface TextField {
  open(box: EditBox, area: () => Rect): void;
  /** Passes on the latest text, then removes the field. */
  close(): void;
}
let field: TextField | null = null;
export function setTextField(by: TextField | null): void {
  field = by;
}

let editing: EditBox | null = null;
let finishedAt = Number.NEGATIVE_INFINITY;
/**
 * Whether the touch that starts now has ended the typing. Some phones take the focus from the text field just before they report the
 * touch.
 */
export const endsTyping = (): boolean => now() - finishedAt < 50;

watchFingers(at => {
  if (editing && !contains(editing.node.worldBox(), at)) editing.finish();
});

/** Space at the sides of the text, and above a text with several lines. */
export const SIDE = 14;
export const ABOVE = 8;

/** A text field with one or several lines. */
export class EditBox extends Component {
  declare readonly props: WidgetProps<
    EditBox,
    'focus' | 'placeholder' | 'password' | 'multiline' | 'maxLength' | 'text' | 'placeholderColor' | 'numeric'
  > & { onBegin?: HandlersProp; onChange?: HandlersProp; onEnded?: HandlersProp; data?: string; size?: number; fill?: number };

  multiline = false;
  /** Maximum number of characters. −1 means no limit. */
  maxLength = -1;
  /** Opens the phone's number keyboard. */
  numeric = false;
  placeholderColor = 0x8ca6c6;
  begin: Handler[] = [];
  change: Handler[] = [];
  ended: Handler[] = [];
  data = '';
  size = 22;
  fill = 0x17386b;
  /** Contains exactly the typed text, so it is empty while the placeholder is visible. */
  textLabel!: Label;
  private rim: Node | null = null;
  private hint = '';
  private secret = false;
  private value = '';
  private shown!: Label;

  override onAttached(): void {
    this.textLabel = this.addLabel('text');
    this.shown = this.addLabel('shown');
    this.textLabel.node.visible = false;
    this.node.on('end', this.edit, this);
    this.refresh();
  }
  private addLabel(name: string): Label {
    const label = new Label();
    const node = this.node.add(new Node());
    node.name = name;
    node.anchorX = 0;
    node.addComponent(label);
    label.align = 'left';
    return label;
  }
  onReshaped(): void {
    this.refresh();
  }
  override onEnable(): void {
    // a prefab may set other attributes after the text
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
    return this.cut(this.value);
  }
  /** Sets the text without raising an event. */
  set text(text: string) {
    this.value = String(text ?? '');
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
  /** A node that is visible while the player types. */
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
    keys.typing = this;
    if (this.rim) this.rim.active = true;
    this.shown.node.visible = !field;
    field?.open(this, () => this.node.worldBox());
    this.raise(this.begin);
  }
  /** Called when the player changes the text. */
  typed(text: string): void {
    const value = this.cut(text);
    if (value === this.text) return;
    this.value = value;
    this.refresh();
    this.raise(this.change);
  }
  finish(): void {
    if (editing !== this) return;
    editing = keys.typing = null;
    finishedAt = now();
    if (this.rim) this.rim.active = false;
    field?.close();
    this.shown.node.visible = true;
    if (this.node.valid) this.raise(this.ended);
  }
  private raise(list: Handler[]): void {
    callHandlers(list, this.node, this, this.data);
  }

  private refresh(): void {
    if (!this.shown) return;
    const { x, y, width, height } = this.node.content();
    const { text, shown: label } = this;
    this.textLabel.text = text;
    label.size = this.size;
    label.text = text ? (this.secret ? '●'.repeat([...text].length) : text) : this.hint;
    label.fill = text ? this.fill : this.placeholderColor;
    label.overflow = this.multiline ? 'clamp' : 'shrink';
    label.valign = this.multiline ? 'top' : 'center';
    label.node.setSize(Math.max(0, width - 2 * SIDE), Math.max(0, height - (this.multiline ? 2 * ABOVE : 0)));
    label.node.setPosition(x + SIDE, y + height / 2);
  }
}

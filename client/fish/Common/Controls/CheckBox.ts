/*
 * Drives a list that slides down from behind its header and back up. `refresh` supplies the
 * entries and resets the list to closed; the rows are built anew at each opening. A tapped row
 * reports its index through `selectNumItemClick`, which moves the mark, closes the list and tells
 * the owner. While a slide runs, requests to open or close are ignored.
 */
import { Component, call, type Label, moveTo, type Node, ScrollView, sequence } from '#engine';
import { make, type Template } from '../template.ts';
import { SelectNumItem } from './SelectNumItem.ts';

const SLIDE = 0.2;
const CLOSED = -180;
/** Lists with at least this many entries are scrolled to the end when they open. */
const MANY = 4;

/** A drop-down list of past periods. */
export class CheckBox extends Component {
  numLabel!: Label;
  /** An arrow that points up. */
  arrowLabel!: Label;
  ScrollView!: Node;
  pContent!: Node;
  numItem!: Template;
  private entries: readonly string[] = [];
  private index = 0;
  private sliding = false;
  private callback: ((index: number) => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this.node.on('end', this.hideSelectNumNode, this);
  }

  refresh(entries: readonly string[], index: number, callback: (index: number) => void): void {
    this.entries = entries;
    this.index = index;
    this.callback = callback;
    // `stopAll` below also drops the step that would clear this flag, so it has to be reset here,
    // or the list could not open again.
    this.sliding = false;
    this.numLabel.text = '往期排行';
    this.turnArrow(CLOSED);
    const list = this.ScrollView;
    list.stopAll();
    list.active = false;
    // One full height up is the closed position, and 0 is the open one.
    list.y = list.height;
  }

  selectNumBtnClick(): void {
    if (this.ScrollView.active) this.hideSelectNumNode();
    else this.showSelectNumNode();
  }

  showSelectNumNode(): void {
    const list = this.ScrollView;
    if (list.active || this.sliding) return;
    this.turnArrow(0);
    this.pContent.destroyChildren();
    for (const [i, text] of this.entries.entries()) {
      const row = make(this.numItem);
      this.pContent.add(row);
      row.get(SelectNumItem)?.init(i, this.index, text, (index, value) => this.selectNumItemClick(index, value));
    }
    list.active = true;
    list.y = list.height;
    this.slide(0);
    if (this.entries.length >= MANY || list.height <= this.pContent.height) list.get(ScrollView)?.scrollTo('end');
  }
  hideSelectNumNode(): void {
    const list = this.ScrollView;
    if (!list.active || this.sliding) return;
    this.turnArrow(CLOSED);
    // The list stays active until the slide has ended, so it remains visible on its way up.
    this.slide(list.height, () => {
      list.active = false;
    });
  }
  selectNumItemClick(index: number, value: string): void {
    this.index = index;
    for (const [i, row] of this.pContent.children.entries()) {
      const mark = row.get(SelectNumItem)?.selected;
      if (mark) mark.active = i === index;
    }
    this.hideSelectNumNode();
    // The label is written after the callback, because an owner that calls `refresh` in it would
    // put the default caption back.
    this.callback?.(index);
    this.numLabel.text = value;
  }

  private slide(y: number, ended = () => {}): void {
    const list = this.ScrollView;
    this.sliding = true;
    list.stopAll();
    list.run(
      sequence(
        moveTo(SLIDE, list.x, y),
        call(() => {
          this.sliding = false;
          ended();
        }),
      ),
    );
  }
  private turnArrow(angle: number): void {
    this.arrowLabel.node.angle = angle;
  }
}

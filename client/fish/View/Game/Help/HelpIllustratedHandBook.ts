import { Component, isValid, type List, type Node, type TouchEvent } from '#engine';
import { LabelUtil } from '#main/Util/LabelUtil';
import { make, type Template } from '../../../Common/template.ts';
import { HelpBookItem } from './HelpBookItem.ts';
import { type BookRow, bookRows, SECTIONS } from './handbook.ts';

const TITLE_HEIGHT = 61;
const FISH_HEIGHT = 180;
const LINE = { height: 30, size: 24, x: -300 };
const CYAN = { r: 44, g: 237, b: 254 };

/** All fish, divided into sections. A tap on a title opens a tip, and the next touch closes it. */
export class HelpIllustratedHandBook extends Component {
  list!: List;
  kindTipPrefab!: Template;
  oListInfo: BookRow[] = [];
  _tipBg: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.node.on('end', this.closeTip, this);
    this.oListInfo = bookRows(section => this.onHelpClick(section));
    this.list.setSizes(this.oListInfo.map(row => (row.data ? FISH_HEIGHT : TITLE_HEIGHT)));
    this.list.setCount(this.oListInfo.length);
  }
  updateItem(item: Node, index: number): void {
    item.get(HelpBookItem)?.updateView(this.oListInfo[index]);
  }

  onHelpClick(section: number): void {
    if (this._tipBg) return;
    this.scrolls = false;
    const tip = make(this.kindTipPrefab);
    this._tipBg = this.node.add(tip);
    tip.setPosition(0, -this.node.height / 2);
    tip.active = false;
    for (const line of SECTIONS[section - 1].tip) {
      const parts = typeof line === 'string' ? [line] : line;
      const row = LabelUtil.getRichLabel(
        parts.map((text, i) => (i % 2 ? { text, color: CYAN } : { text })),
        LINE.height,
        LINE.size,
      );
      row.x = LINE.x;
      tip.add(row);
    }
    this.scheduleOnce(() => {
      if (isValid(tip)) tip.active = true;
    }, 0.1);
  }
  private closeTip(e: TouchEvent): void {
    e.stopPropagation();
    this._tipBg?.destroy();
    this._tipBg = null;
    this.scrolls = true;
  }
  private set scrolls(value: boolean) {
    this.list.touchScroll = value;
  }
}

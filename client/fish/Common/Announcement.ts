import { SuddenView } from './SuddenView.ts';

const open = new Set<Announcement>();

/** A pop-up with good news. If several are open, only the topmost is visible. The next one appears when it closes. */
export class Announcement extends SuddenView {
  static get isShown(): boolean {
    return open.size > 0;
  }

  override onLoad(): void {
    super.onLoad();
    open.add(this);
    takeTurns();
  }
  override onDestroy(): void {
    super.onDestroy();
    open.delete(this);
    takeTurns();
  }
}

function takeTurns(): void {
  const all = [...open].sort((a, b) => a.node.z - b.node.z);
  for (const announcement of all) {
    const { node } = announcement;
    const shown = announcement === all.at(-1);
    if (shown && !node.visible) announcement.appear();
    node.visible = shown;
  }
}

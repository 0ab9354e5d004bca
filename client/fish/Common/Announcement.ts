import { Component } from '#engine';

const open = new Set<Announcement>();

/** A pop-up with good news. If several are open, only the topmost is visible. The next one appears when it closes. */
export class Announcement extends Component {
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
  const nodes = [...open].map(({ node }) => node).sort((a, b) => a.z - b.z);
  for (const node of nodes) node.visible = node === nodes.at(-1);
}

import { instantiate, isValid, Layout, type Node, type Point, scene, view } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { takeLateTaps } from '#main/Common/lateTaps';
import { DialogManager } from '#main/DialogManager';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { PREFAB } from '../../Core/AppRes.ts';

/** A bubble next to an award that was tapped. It stays inside the window, and its pointer stays at the award. */
export class ActivityTip extends BaseDialog {
  content!: Node;
  triangleNode!: Node;
  /** Default position of the pointer, measured from the centre of the bubble. */
  _triangleX = -94;

  /** `gap` is the distance from the centre of the award to the bubble. */
  refresh({ x, y }: Point, content?: Node | null, gap = 0): void {
    const { container, triangleNode } = this;
    if (!container) return;
    const fit = WindowUtil.SCALE_FIT;
    const half = container.width / 2;
    const crosses = x + (half - this._triangleX) * fit > view.width;
    const below = y + gap + container.height * fit > view.height;
    container.scale = fit;
    container.setPosition(
      crosses ? view.width - half * fit : x - this._triangleX * fit,
      y + (below ? -1 : 1) * ((container.height / 2) * fit + gap),
    );
    const layout = container.get(Layout);
    if (layout) layout.flow = below ? 'up' : 'down';
    triangleNode.x = crosses ? half - (view.width - x) / fit : this._triangleX;
    triangleNode.scaleY = below ? -1 : 1;
    if (content) this.content.add(content);
  }

  /** Bubbles aren't opened by a mediator, so they have to remove themselves. */
  override onClose(): void {
    DialogManager.removeDialog(this.node);
    takeLateTaps(this.node);
    this.node.destroy();
  }
}

/** Opens a bubble next to a tapped cell. `createDetail` creates the description of the prop. */
export function explainProp(cell: Node, createDetail: () => Node): void {
  const center = cell.toWorld();
  CommonUtil.loadPrefab(PREFAB.ACTIVITY_TIP, prefab => {
    if (!isValid(cell)) return;
    const bubble = instantiate(prefab);
    bubble.get(ActivityTip)?.refresh(center, createDetail(), (cell.height / 2) * WindowUtil.SCALE_FIT);
    scene.root.add(bubble);
  });
}

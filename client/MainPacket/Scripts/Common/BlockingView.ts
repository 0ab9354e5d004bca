import { Component, swallowTouches } from '#engine';
import { DialogManager } from '../DialogManager.ts';

/**
 * A view that can only be closed with its own buttons. It also blocks the back key, which would open the exit dialog below it.
 */
export class BlockingView extends Component {
  override onLoad(): void {
    super.onLoad();
    swallowTouches(this.node);
    DialogManager.pushDialog(this, () => {});
  }
  override onDestroy(): void {
    super.onDestroy();
    DialogManager.removeDialog(this.node);
  }
}

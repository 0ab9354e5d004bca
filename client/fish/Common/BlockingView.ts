import { Component, swallowTouches } from '#engine';
import { DialogManager } from '#main/DialogManager';

/** A view that only its own buttons close. It keeps the back key too, which would open the way out unseen below it. */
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

import { Component, instantiate, isValid, keys, loop, type Node, touch } from '#engine';
import { BaseDialog } from '../Common/BaseDialog.ts';
import { BlockingView } from '../Common/BlockingView.ts';
import { takeLateTaps } from '../Common/lateTaps.ts';
import { DialogManager } from '../DialogManager.ts';
import type { EventName } from '../Event/EventTable.ts';
import { addListener, type EventRecord, removeAllListeners } from '../Event/EventWrapper.ts';
import { CommonUtil } from '../Util/CommonUtil.ts';
import { tellNotFetched } from '../Util/notFetched.ts';
import { WindowUtil } from '../Util/WindowUtil.ts';

/** Opens and closes the dialogs of a scene by the path of their prefab. Each dialog can be open once. */
export class DialogHost extends Component {
  /** The parent of the dialogs. */
  dialogLayer!: Node;
  protected _dialogMap = new Map<string, Node>();
  /** Paths of the dialogs that are being loaded. */
  private readonly loading = new Set<string>();
  /** The step of the loop in which the player last closed each dialog. */
  protected readonly left = new Map<string, number>();

  override onDestroy(): void {
    super.onDestroy();
    this._dialogMap.clear();
    removeAllListeners(this);
  }

  /** Adds an event listener. It is removed when the host is destroyed. */
  protected hear<K extends EventName>(name: K, handler: (event: EventRecord<K>) => void): void {
    addListener(name, event => handler.call(this, event), this);
  }

  /** Called just before a dialog is destroyed, with the event that closed it, if there is one. */
  checkForcedPopDeal(_path: string, _event: EventRecord | null): void {}

  /** Opens a dialog. If it is already open, the old one is closed when the new one has loaded. */
  createDialogByPath(
    path: string,
    zOrder = 0,
    created?: ((dialog: Node) => void) | null,
    showWaiting = false,
    failed = (): void => tellNotFetched(path),
  ): void {
    this.loading.add(path);
    CommonUtil.loadPrefab(
      path,
      prefab => {
        this.loading.delete(path);
        this.closeDialogByPath(path);
        if (!isValid(this.dialogLayer)) return;
        const dialog = instantiate(prefab);
        dialog.scaleX *= WindowUtil.SCALE_FIT;
        dialog.scaleY *= WindowUtil.SCALE_FIT;
        this._dialogMap.set(path, dialog);
        this.dialogLayer.add(dialog, zOrder);
        created?.(dialog);
      },
      showWaiting,
      () => {
        this.loading.delete(path);
        failed();
      },
    );
  }

  /** Whether a dialog is loading or open. Some dialogs don't count, such as news that take turns. */
  protected isInDialog(counts: (dialog: Node) => boolean): boolean {
    return this.loading.size > 0 || [...this._dialogMap.values()].some(dialog => isValid(dialog) && counts(dialog));
  }

  getDialogByPath(path: string): Node | null {
    const dialog = this._dialogMap.get(path);
    return dialog && isValid(dialog) ? dialog : null;
  }

  /** Closes the dialog with this root node. Dialogs of other hosts are ignored. */
  closeDialogByNode(event: EventRecord<'CLOSE_DIALOG' | 'MTF_CLOSE_LOGIN_DIALOG'>): void {
    const node = event.getUserData();
    const held = [...this._dialogMap].find(([, dialog]) => dialog === node);
    if (held) this.closeDialogByPath(held[0]);
  }

  closeDialogByPath(path: string, event: EventRecord | null = null): void {
    const dialog = this._dialogMap.get(path);
    if (!dialog || !isValid(this)) return;
    if (isValid(dialog)) {
      this.checkForcedPopDeal(path, event);
      if (touch.handled || keys.handled) this.left.set(path, loop.step);
      const view = dialog.get(BaseDialog);
      if (view?.physicsBack) DialogManager.removeDialog(dialog);
      if ((view ?? dialog.get(BlockingView))?.started) takeLateTaps(dialog);
      dialog.destroy();
    }
    this._dialogMap.delete(path);
  }
}

/**
 * Calls a method or sets a field of a dialog's component. Pass the component's class as `View`, so that the name is type-checked.
 */
export function hand<View extends Component>(dialog: Node, member: keyof View & string, ...data: unknown[]): void {
  const component = dialog.components.find(c => member in c) as unknown as Record<string, unknown> | undefined;
  if (!component) throw new Error(`dialog ${dialog.name} has no component with ${member}`);
  if (typeof component[member] === 'function') component[member](...data);
  else component[member] = data[0];
}

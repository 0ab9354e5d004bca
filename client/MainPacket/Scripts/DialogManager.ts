import { type Component, isValid, type Node } from '#engine';
import { BaseEvent } from './Core/BaseEvent.ts';
import { dispatchEvent } from './Event/EventWrapper.ts';

interface Entry {
  dialog: Component;
  onBack: () => void;
}

/** Open dialogs. The newest one is first. */
let stack: Entry[] = [];

export const DialogManager = {
  reset(): void {
    stack = [];
  },

  removeDialog(node: Node): void {
    const at = stack.findLastIndex(({ dialog }) => dialog.node === node);
    if (at >= 0) stack.splice(at, 1);
  },

  pushDialog(dialog: Component, onBack: () => void): void {
    if (isValid(dialog)) stack.unshift({ dialog, onBack });
  },

  /** Passes the back key to the newest visible dialog. That stays on the stack until its host closes it. */
  popDialog(): void {
    const top = stack.find(({ dialog }) => !isValid(dialog) || dialog.node.visible);
    if (!top) DialogManager.onSceneClose();
    else if (isValid(top.dialog)) top.onBack.call(top.dialog);
    else stack = stack.filter(entry => entry !== top);
  },

  onSceneClose(): void {
    dispatchEvent(BaseEvent.EVT_PHYSICAL_BACK);
  },
};

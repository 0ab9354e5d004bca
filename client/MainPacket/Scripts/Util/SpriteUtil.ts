import { Armature, instantiate, isValid, type Node } from '#engine';
import { CommonUtil } from './CommonUtil.ts';

export { KKTEXTCONFIG } from './LabelUtil.ts';

const LOCK = 'game/prefabVORN/prefab_lock.prefab';
const GREY = 0xa6a6a6;

/** Shows a lock on buttons for features that the player hasn't unlocked yet. */
export const SpriteUtil = {
  /** Adds a lock to a node. An empty `flag` also greys the node out. */
  addLockIcon(node: Node | null | undefined, flag?: string): void {
    CommonUtil.loadPrefab(LOCK, prefab => {
      if (!node || !isValid(node)) return;
      const known = node.child('lock');
      if (known) {
        known.active = true;
        return;
      }
      const lock = instantiate(prefab);
      lock.name = 'lock';
      lock.setPosition(0, 10);
      lock.stopAll();
      node.add(lock);
    });
    if (flag === '' && node) node.color = GREY;
  },

  playLockAction(node: Node | null | undefined): void {
    node?.child('lock')?.child('vorn_Unlock_ske')?.get(Armature)?.play('vorn_lock', 1);
  },

  hideLockIcon(node: Node | null | undefined, _name?: string): void {
    if (!node) return;
    const lock = node.child('lock');
    if (lock) lock.active = false;
    node.color = 0xffffff;
  },
};

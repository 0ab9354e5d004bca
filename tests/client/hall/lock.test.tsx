/*
 * Follows the lock on a button through being added, hidden, added again and shaken. Only the
 * lock's own prefab is loaded, and the button is an empty node.
 */
import { beforeEach, expect, test } from 'vitest';
import { Armature, resources, scene } from '#engine';
import { advance } from '#engine/testing';
import { bootMain } from '#main/testing';
import { SpriteUtil } from '#main/Util/SpriteUtil';

const LOCK = 'game/prefabVORN/prefab_lock';

beforeEach(async () => {
  bootMain();
  resources.add({ modules: { [LOCK]: () => import('#res/game/prefabVORN/prefab_lock') } });
  await resources.importAll(path => path === LOCK);
});

test('a button has one lock, which can be hidden, shown again and shaken', () => {
  const button = scene.root.add(<node />);
  SpriteUtil.addLockIcon(button, '');
  advance(100);
  expect(button.color).toBe(0xa6a6a6);
  // Hiding gives the button its white back but keeps the lock node, which is only inactive.
  SpriteUtil.hideLockIcon(button, 'shop');
  const lock = button.child('lock')!;
  expect([button.color, lock.active]).toEqual([0xffffff, false]);
  // The existing lock is used again, so there is still one child. With this second argument the
  // button is not greyed.
  SpriteUtil.addLockIcon(button, 'button');
  advance(100);
  expect([button.color, button.children.length, lock.active]).toEqual([0xffffff, 1, true]);
  const { node } = lock.children[0].get(Armature)!;
  SpriteUtil.playLockAction(button);
  advance(100);
  expect(node.children[0].angle).not.toBe(0);
});

/*
 * Checks how the lists of bullets and fish change, and which calls destroy a node and which only
 * forget it. `valid` on a node turns false once it is destroyed, so the tests read it next to the
 * counts.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, Node } from '#engine';
import { GameEntityModel as entities } from './GameEntityModel.ts';
import { GameModel } from './GameModel.ts';

/**
 * `isDying` looks for `bDie` on any component, so this small class is enough to make a fish count
 * as caught.
 */
class Fish extends Component {
  bDie = false;
}
const counts = () => [entities.sceneBulletNum, entities.myBulletNum];

beforeEach(() => {
  entities.reset();
  // The player's bullets are those whose key starts with the seat, so '215' is counted and '115'
  // is not.
  GameModel.myRealSeat = 2;
});

test('bullets in flight are counted, and also those of the player', () => {
  const first = new Node();
  entities.pushBullet('215', first);
  entities.pushBullet('115', new Node());
  expect(counts()).toEqual([2, 1]);

  // a new bullet with the same key replaces the old one
  const second = new Node();
  entities.pushBullet('215', second);
  expect([first.valid, ...counts()]).toEqual([false, 2, 1]);

  entities.popBullet('215');
  // Popping a missing key does nothing, and popping leaves the node valid.
  entities.popBullet('215');
  expect([second.valid, ...counts()]).toEqual([true, 1, 0]);
  entities.removeAllBullet();
  expect(counts()).toEqual([0, 0]);
});

test('a fish can be hit as long as it is registered and alive', () => {
  const node = new Node();
  const fish = node.addComponent(new Fish());
  entities.pushFish(5, node);
  // An id that is already listed keeps its first node, unlike a bullet key.
  entities.pushFish(5, new Node());
  entities.pushInScreenFishList(5);
  expect([entities.getFishById(5), entities.checkFishValid(5)]).toEqual([node, true]);
  fish.bDie = true;
  expect([entities.checkFishInList(5), entities.checkFishValid(5)]).toEqual([true, false]);
  entities.removeFish(5);
  expect([node.valid, entities.checkFishInList(5), entities.inScreenFishList.size]).toEqual([false, false, 0]);
});

test('fish of the previous scene continue to swim, and all fish are destroyed at the end of the room', () => {
  const [leaving, left] = [new Node(), new Node()];
  entities.pushFish(1, leaving);
  // Fish 1 is forgotten but not destroyed, so `removeAllFish` later reaches only fish 2.
  entities.clearAllFishs();
  entities.pushFish(2, left);
  entities.removeAllFish();
  expect([leaving.valid, left.valid, entities.fishList.size]).toEqual([true, false, 0]);
});

import type { Node, Prefab } from '#engine';
import { Model } from '#main/Models/Model';
import { log } from '#platform';
import { withFields } from './fields.ts';
import { GameModel } from './GameModel.ts';

/** Returns whether a fish has been caught. It doesn't import `FishEntity`, because that imports this file. */
const isDying = (fish: Node): boolean => fish.components.some(component => (component as { bDie?: boolean }).bDie);

/** The fish and bullets on the play field. */
class Entities extends withFields(Model, () => ({
  fishList: new Map<number, Node>(),
  inScreenFishList: new Set<number>(),
  /** Bullets in flight, by `bulletKey`. */
  bulletList: new Map<string, Node>(),
  /** Prefabs of the bullets, by turret skin. */
  _bulletPrefabs: new Map<number, Prefab>(),
})) {
  override reset(): void {
    this.removeAllFish();
    this.removeAllBullet();
    super.reset();
  }

  pushFish(id: number, node: Node): void {
    if (!this.fishList.has(id)) this.fishList.set(id, node);
  }
  getFishById = (id: number): Node | null => this.fishList.get(id) ?? null;
  checkFishInList = (id: number): boolean => this.fishList.has(id);
  checkFishValid(id: number): boolean {
    const fish = this.fishList.get(id);
    return !!fish && !isDying(fish);
  }
  removeFish(id: number): void {
    this.inScreenFishList.delete(id);
    const fish = this.fishList.get(id);
    this.fishList.delete(id);
    fish?.destroy();
  }
  removeAllFish(): void {
    const all = [...this.fishList.values()];
    this.clearAllFishs();
    for (const fish of all) fish.destroy();
  }
  /** Removes all fish from the list. Their nodes stay, and leave the field by themselves. */
  clearAllFishs(): void {
    this.fishList.clear();
    this.inScreenFishList.clear();
  }
  pushInScreenFishList(id: number): void {
    this.inScreenFishList.add(id);
  }
  deleteInScreenFish(id: number): void {
    this.inScreenFishList.delete(id);
  }

  pushBullet(key: string, node: Node): void {
    if (this.bulletList.has(key)) {
      log(`重复的子弹 >>> ${key}`);
      this.removeBullet(key);
    }
    this.bulletList.set(key, node);
  }
  /** Removes a bullet from the list. The caller returns its node to the pool. */
  popBullet(key: string): void {
    this.bulletList.delete(key);
  }
  removeBullet(key: string): void {
    const bullet = this.bulletList.get(key);
    this.bulletList.delete(key);
    bullet?.destroy();
  }
  removeAllBullet(): void {
    for (const key of [...this.bulletList.keys()]) this.removeBullet(key);
  }
  getBulletById = (key: string): Node | null => this.bulletList.get(key) ?? null;

  get sceneBulletNum(): number {
    return this.bulletList.size;
  }
  get myBulletNum(): number {
    const seat = String(GameModel.myRealSeat);
    let count = 0;
    for (const key of this.bulletList.keys()) if (key.startsWith(seat)) count++;
    return count;
  }

  getBulletPrefab = (type: number): Prefab | null => this._bulletPrefabs.get(type) ?? null;
  setBulletPrefab(type: number, prefab: Prefab): void {
    this._bulletPrefabs.set(type, prefab);
  }
}

export const GameEntityModel = new Entities();

import type { Node } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { BulletPools } from '../../../BulletPools.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Member } from '../RoomLayer.ts';
import { moveBullet, shotSound } from './bullets.ts';

/** Highest bullet id. After that, the ids start again from 0. */
const LAST_BULLET = 1000;
export const bulletAfter = (id: number): number => (id < LAST_BULLET ? id + 1 : 0);

/** The bullets on the field, and the ids of this player's bullets. */
export class Magazine implements Member {
  /** Id of this player's next bullet. The server tells the first one. */
  private _bulletIndex: number | null = null;

  clear(): void {
    GameEntityModel.removeAllBullet();
    this._bulletIndex = null;
  }
  destroy(): void {
    BulletPools.clear();
  }

  takeId(): number {
    const id = this._bulletIndex ?? 0;
    this._bulletIndex = bulletAfter(id);
    return id;
  }
  setPlayerBoard = (seat: number, bullets: number): void => {
    if (seat !== GameModel.myRealSeat) return;
    // the server sends this again when another player joins, and may not know the latest bullets yet
    this._bulletIndex ??= Math.max(0, bullets);
    const skin = GameModel.skinOf(AccountModel.myId);
    if (skin) MusicUtil.preloadEffect(shotSound(skin));
  };
  _updateBullet = (dt: number): void => {
    GameEntityModel.bulletList.forEach(node => {
      moveBullet(node, dt);
    });
  };
  /** Returns a bullet to its pool, after the explosion. */
  putBullet = (node: Node): void => {
    BulletPools.putBullet(node);
  };
}

import { Component, isValid, type Prefab } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { type Hears, hearWhileAlive } from '../../Common/whileAlive.ts';

export type { Hears };

/** A part of a layer, with its own task and state. All methods are optional. */
export interface Member {
  /** Events that it listens to while the room is open. */
  readonly hears?: Hears;
  /** Called when the layer is loaded. */
  load?(): void;
  /** Called when this player sits down: in the beginning, after a change of tables, and after a reconnection. */
  enter?(): void;
  /** Called when any player has left a seat. */
  vacate?(seat: number): void;
  /**
   * Called when this player leaves the table. The layer stops its timers and drops prefabs that are still loading, so this isn't
   * necessary here.
   */
  clear?(): void;
  destroy?(): void;
}

/** A layer of the room. It calls the methods of its members, in the order in which they were added. */
export class RoomLayer extends Component {
  private members: Member[] = [];
  private visit = 0;

  protected hold<T extends Member>(member: T): T {
    this.members.push(member);
    return member;
  }

  override onLoad(): void {
    super.onLoad();
    for (const member of this.members) {
      if (member.hears) hearWhileAlive(this, member.hears);
      member.load?.();
    }
  }
  override onDestroy(): void {
    super.onDestroy();
    for (const member of this.members) member.destroy?.();
  }
  refreshView(): void {
    for (const member of this.members) member.enter?.();
  }
  delPlayer(seat: number): void {
    for (const member of this.members) member.vacate?.(seat);
  }
  onClear(): void {
    this.visit++;
    for (const member of this.members) member.clear?.();
    this.unscheduleAll();
  }

  /** Loads a prefab. `arrived` isn't called if the room was cleared in the meantime. */
  load(path: string, arrived: (prefab: Prefab) => void, failed?: () => void): void {
    CommonUtil.loadPrefab(path, this.whileHere(arrived), false, failed);
  }
  whileHere<T>(arrived: (asset: T) => void): (asset: T) => void {
    const here = this.sameVisit();
    return asset => {
      if (here()) arrived(asset);
    };
  }
  sameVisit(): () => boolean {
    const { visit } = this;
    return () => isValid(this) && visit === this.visit;
  }
}

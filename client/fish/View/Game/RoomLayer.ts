import { Component, isValid, type Prefab } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { type Hears, hearWhileAlive } from '../../Common/whileAlive.ts';

export type { Hears };

/** One job in a layer of the room, with its own state. It has those of these methods that it needs. */
export interface Member {
  /** The events that it acts on, for as long as the room stands. */
  readonly hears?: Hears;
  /** The layer has come onto the screen. */
  load?(): void;
  /** The player sits down: at first, after a change of table and after a lost link. */
  enter?(): void;
  /** Somebody has left a seat. */
  vacate?(seat: number): void;
  /** The player gets up. The layer drops its schedules, and what it still loads, by itself. */
  clear?(): void;
  destroy?(): void;
}

/** A layer of the room. It holds members and tells them, in their order, how a visit goes. */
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

  /** What still loads when the room is cleared comes no more. */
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

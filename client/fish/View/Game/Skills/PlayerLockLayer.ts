import { Component, type Node, type Point } from '#engine';
import { ENUM_LOCK_SKILL_TYPE } from '../../../Core/AppDef.ts';

/** The lock-on or speed skill of a seat. Its node is active while the skill is. */
export class PlayerLockLayer extends Component {
  /** The marks on the targets, one for each barrel. */
  lockIcons: Node[] = [];
  speedIcons: Node[] = [];
  /** Creates a dot of the aiming line. */
  lineIcon!: () => Node;
  lineLayer!: Node;
  /** Runs the timer of the skill. */
  skillNode!: Node;
  /** The dots that have been created so far. */
  points: Node[] = [];

  /** Start time on the room clock, and the remaining ms at that time. */
  time = 0;
  remain = 0;
  /** Whether the targets are confirmed, so that the skill can fire. */
  fire = false;
  /** How many times the normal price a shot costs. */
  mc = 0;
  ghost = 0;
  /** The target of each barrel. */
  fid: (number | null)[] = [];
  /** Whether the server was already told during this skill that there aren't enough chips. */
  bankruptcntReq = false;

  getLockIcon(type: ENUM_LOCK_SKILL_TYPE, barrel: number): Node | undefined {
    if (type === ENUM_LOCK_SKILL_TYPE.kAimCardSkill) return this.lockIcons[barrel];
    if (type === ENUM_LOCK_SKILL_TYPE.kSpeedCardSkill) return this.speedIcons[barrel];
  }

  addFid(barrel: number, id: number | null): void {
    this.fid[barrel] = id;
  }
  getFidByIndex = (barrel: number): number | null => this.fid[barrel] || null;
  haveFishId = (): boolean => this.fid.some(id => id);
  resetFishId(): void {
    this.fid = [];
  }

  showLine(places: Point[]): void {
    for (const [i, { x, y }] of places.entries()) {
      const dot = (this.points[i] ??= this.lineLayer.add(this.lineIcon()));
      dot.setPosition(x, y);
      dot.active = true;
    }
    for (let i = places.length; i < this.points.length; i++) this.points[i].active = false;
  }
  hideLine(): void {
    for (const dot of this.points) dot.active = false;
  }
  hideLock(): void {
    for (const icon of [...this.lockIcons, ...this.speedIcons]) {
      icon.stopAll();
      icon.active = false;
    }
    this.hideLine();
  }

  endLock(): void {
    this.node.stopAll();
    this.skillNode.stopAll();
    this.hideLock();
    this.resetData();
  }
  resetData(): void {
    this.time = this.remain = this.mc = this.ghost = 0;
    this.fire = this.bankruptcntReq = false;
    this.resetFishId();
  }
}

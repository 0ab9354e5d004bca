import { Component, type Node, type Point } from '#engine';
import { ENUM_LOCK_SKILL_TYPE } from '../../../Core/AppDef.ts';

/** The lock or speed skill of one seat; its node is active while the skill runs. */
export class PlayerLockLayer extends Component {
  /** One for each barrel. */
  lockIcons: Node[] = [];
  speedIcons: Node[] = [];
  /** Makes one dot of the aiming line. */
  lineIcon!: () => Node;
  lineLayer!: Node;
  /** Runs the skill's clock. */
  skillNode!: Node;
  /** Dots made so far. */
  points: Node[] = [];

  /** Start on the room clock, and ms left at that time. */
  time = 0;
  remain = 0;
  /** Whether it may fire, since the targets are confirmed. */
  fire = false;
  /** How many times its usual price a shot costs. */
  mc = 0;
  ghost = 0;
  /** The fish of each barrel. */
  fid: (number | null)[] = [];
  /** The shortage was reported during this skill. */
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

import { type Armature, Component, isValid, Node, Particles, type Point, Shape } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameEntityModel } from './Models/GameEntityModel.ts';

/** Names a bullet of the table: its seat and its id, written one after the other. */
export const bulletKey = (seat: number, bid: number): string => `${seat}${bid}`;

/** A shot on its way and its end in a net. Idle ones wait in the pool of their type. */
export class Bullet extends Component {
  bullet!: Armature;
  // animations of the figure
  bulletLevel1 = '';
  bulletLevel2 = '';
  bulletLevel3 = '';
  bulletBoom = '';
  /** Animation of the blast, for skins whose shots take everything around along. */
  bulletBoomExt = '';
  boomParticle = '';

  /** Turret skin; names the pool. */
  type = -1;
  /** Direction of flight, one long. */
  readonly speed: Point = { x: 0, y: 1 };
  /** px/s */
  bulletSpeed = 1000;
  /** The fish it homes on. */
  fid = -1;
  level = 1;
  /** Blast radius before the window's factor. */
  aoe = 0;
  bid = -1;
  /** Seat of the shooter. */
  player = -1;
  /** Fish that it may still pass through. */
  penetration = 0;
  /** The fish it has just passed through. */
  ignore = -1;
  /** Damage to the world boss, once the server has told it. */
  damage = -1;
  private sparks: Node | null = null;

  private get shape(): Shape | null {
    return this.node.get(Shape);
  }

  /** Times its lowest size. What it hits stays the same, and so does what a blast takes along. */
  set size(size: number) {
    this.bullet.node.scale = size;
    this.bullet.resize('blast', 1 / size);
  }

  fly(level: number): void {
    this.level = level;
    this.bullet.play([this.bulletLevel1, this.bulletLevel2, this.bulletLevel3][level - 1] ?? this.bulletLevel1, 0);
  }

  boom(): void {
    this.node.angle = 0;
    this.bullet.play(this.bulletBoom, 1);
    if (!this.boomParticle) return;
    const { bid } = this;
    CommonUtil.loadParticle(this.boomParticle, asset => {
      if (!isValid(this) || this.bid !== bid || this.sparks) return;
      this.sparks = new Node();
      this.sparks.addComponent(Object.assign(new Particles(), { asset, removeWhenDone: true, attached: true }));
      this.bullet.node.add(this.sparks);
    });
  }
  bigBoom(): void {
    if (!this.bulletBoomExt) return this.boom();
    this.node.angle = 0;
    this.bullet.play(this.bulletBoomExt, 1);
  }

  popBullet(): void {
    GameEntityModel.popBullet(bulletKey(this.player, this.bid));
  }

  reuse(): void {
    this.node.active = true;
    if (this.shape) this.shape.enabled = true;
  }
  unuse(): void {
    this.node.stopAll();
    this.node.setPosition(0, 0);
    this.node.active = false;
    if (this.shape) this.shape.enabled = false;
    this.bullet.stop();
    this.sparks?.destroy();
    this.sparks = null;
    this.reset();
  }
  reset(): void {
    this.bulletSpeed = 1000;
    this.level = 1;
    this.aoe = this.penetration = 0;
    this.fid = this.bid = this.player = this.ignore = this.damage = -1;
  }
}

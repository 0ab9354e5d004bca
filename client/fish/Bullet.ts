import { type Armature, Box, Component, isValid, Node, Particles, type Point, Shape } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameEntityModel } from './Models/GameEntityModel.ts';

/** Key of a bullet, unique at its table: the number of the seat, followed by the bullet's id. */
export const bulletKey = (seat: number, bid: number): string => `${seat}${bid}`;

/** The area of each level's picture in which it hits fish, at the size of the smallest bullet. */
const AREAS = [
  { boxWidth: 24, boxHeight: 36 },
  { boxWidth: 44, boxHeight: 42 },
  { boxWidth: 64, boxHeight: 66 },
];

/** A bullet in flight, and the net that opens where it hits. Unused bullets are kept in the pool of their type. */
export class Bullet extends Component {
  bullet!: Armature;
  // animations of the armature
  bulletLevel1 = '';
  bulletLevel2 = '';
  bulletLevel3 = '';
  bulletBoom = '';
  /** Animation of the explosion, for skins whose bullets also catch the fish nearby. */
  bulletBoomExt = '';
  boomParticle = '';

  /** Turret skin, which is also the key of the pool. */
  type = -1;
  /** Direction of flight, as a unit vector. */
  readonly speed: Point = { x: 0, y: 1 };
  /** px/s */
  bulletSpeed = 1000;
  /** Id of the fish that the bullet follows. */
  fid = -1;
  level = 1;
  /** Blast radius, before it is scaled to the window. */
  aoe = 0;
  bid = -1;
  /** Seat of the player who fired the bullet. */
  player = -1;
  /** Number of fish that the bullet can still pass through. */
  penetration = 0;
  /** Id of the last fish that the bullet passed through. */
  ignore = -1;
  /** Damage to the sea god. It is −1 until the server sends it. */
  damage = -1;
  private sparks: Node | null = null;

  private get shape(): Shape | null {
    return this.node.get(Shape);
  }

  /** Scales the picture relative to the smallest bullet. The blast radius stays the same. */
  set size(size: number) {
    this.bullet.node.scale = size;
    this.bullet.resize('blast', 1 / size);
  }

  fly(level: number): void {
    this.level = level;
    this.bullet.play([this.bulletLevel1, this.bulletLevel2, this.bulletLevel3][level - 1] ?? this.bulletLevel1, 0);
    const { boxWidth, boxHeight } = AREAS[level - 1] ?? AREAS[0];
    const { scale } = this.bullet.node;
    Object.assign(this.node.get(Box) ?? {}, { boxWidth: boxWidth * scale, boxHeight: boxHeight * scale });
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
    this.size = 1;
    this.bulletSpeed = 1000;
    this.level = 1;
    this.aoe = this.penetration = 0;
    this.fid = this.bid = this.player = this.ignore = this.damage = -1;
  }
}

import {
  type Armature,
  type Clips,
  Component,
  curve,
  ease,
  fadeIn,
  fadeOut,
  instantiate,
  type Node,
  type Point,
  random,
  scaleTo,
  sequence,
  tintTo,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Moment } from '../../../Common/Moment.ts';
import { goesAfter } from '../../../Common/motions.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_EFFCT_LIGHTNING } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { bossPrefab, SIZES, WorldBossState } from './phases.ts';
import { WorldBossDamage } from './WorldBossDamage.ts';

const { kUnknow, kMove, kViolent, kWeak } = WorldBossState;

const HAND = 'sanchaji2';
/** Bones of the belt from which the stones fall, by colour. */
const STONE_BONES = ['bone25', 'bone26', 'bone27'];
const CALL = 'violent';
const FADE = 0.2;
const FLASH = 8888;
/**
 * The colour of the sea god when he is hit. It is lighter than that of other fish, because he is hit for minutes and has to stay
 * recognisable.
 */
const HURT = 0xff9484;

const HITS: Record<string, string> = { moveA: 'moveA2be_hit', moveA_p2: 'moveA2be_hit_p2', weak: 'weak2be_hit' };
/** The animation that is repeated after each of these. */
const LOOPS: Record<string, string> = {
  moveA2be_hit: 'moveA',
  weak2moveA: 'moveA',
  moveA2be_hit_p2: 'moveA_p2',
  P1toP2: 'moveA_p2',
  weak2be_hit: 'weak',
};

const side = (): number => (random() < 0.5 ? -1 : 1);

/** Seconds for the change to another phase. */
const CHANGING = 3;
/** Seconds that his escape takes, and how small he gets. */
const ESCAPES = 1.5;
const FAR = 0.2;

/** The body of the sea god. It shows his current phase and his reactions. */
export class WorldBossAction extends Component {
  bossSpine!: Armature;
  /** The glow at his trident while he calls fish. */
  action: Clips | null = null;
  redPS!: Node;
  yellowPS!: Node;
  bluePS!: Node;
  /** True if he is only a picture. The parts below don't exist then. */
  static = false;
  container!: Node;
  lightning!: Node;
  deadEffect!: Node;
  lightTop!: Node;
  lightDown!: Node;
  lightP3!: Node;
  /** Whether the fish that carries him is mirrored. */
  bFlipY = false;

  private _state: number = kUnknow;

  get state(): number {
    return this._state;
  }
  set state(next: number) {
    const last = this._state;
    if (next === last) return;
    if (next === kUnknow || next === kMove) this.walk(last);
    else if (next === kViolent) this.rage();
    else if (next === kWeak) this.weaken(last);
    this._state = next;
  }

  override onLoad(): void {
    super.onLoad();
    if (this.static) return;
    hearWhileAlive(this, {
      NTF_UPDATE_WORLD_BOSS_PANL: () => this.updateView(),
      NTF_FALL_WORLD_BOSS_STONE: count => this.onFallStone(count),
      NTF_WORLD_BOSS_HIT: () => this.hitBoss(),
      NFT_WORLD_BOSS_CALL_FISHS: () => this.callFish(),
      NTF_SHOW_WORLD_BOSS_DAMAGE: damage => this.showWorldBossDamage(damage),
      NTF_SHOW_WORLD_BOSS_DIE: () => this.onBossDie(),
    });
    this.bossSpine.listen('start', name => name === CALL && this.showCall(true));
    this.bossSpine.listen('loop', () => this.showCall(false));
    this.state = kMove;
    this.updateView();
    // fade in, because he appears in the centre of the temple and doesn't swim in
    this.node.opacity = 0;
    this.node.run(fadeIn(0.8));
  }

  updateView(): void {
    this.state = GameModel.worldBossInfo.bossState;
  }

  override update(): void {
    const { bossSpine, node } = this;
    for (const [sparks, bone] of [
      [this.redPS, 'bone26'],
      [this.yellowPS, 'bone25'],
      [this.bluePS, 'bone27'],
    ] as const) {
      const at = bossSpine.bone(bone);
      if (at) sparks.setPosition(at.x, at.y);
    }
    if (this.static) return;
    const hand = this.inWindow(HAND);
    if (hand && this.action) {
      const { x, y } = node.toLocal(hand);
      this.action.node.setPosition(x, y);
      GameModel.worldBossHandPos = hand;
    }
    const facing = node.scaleX < 0 ? -1 : 1;
    // if he was stopped while turning around, he would stay too narrow
    if (this._state > kMove) node.scaleX = facing;
    // keep the numbers readable in both directions
    this.container.scaleX = this.bFlipY ? -facing : facing;
  }
  private inWindow(bone: string): Point | null {
    const at = this.bossSpine.bone(bone);
    return at && this.bossSpine.node.toWorld(at);
  }

  private walk(last: number): void {
    this.unschedule(this.createLightning);
    if (last === kWeak) this.perform('weak2moveA', 'moveA');
    else if (this.bossSpine.current !== 'moveA') this.bossSpine.play('moveA', 0);
  }
  private rage(): void {
    this.grow(SIZES[kViolent]);
    this.unschedule(this.createLightning);
    this.lightTop.active = this.lightDown.active = true;
    this.perform('P1toP2', 'moveA_p2');
  }
  private weaken(last: number): void {
    this.grow(SIZES[kWeak]);
    this.lightP3.run(fadeIn(1));
    this.createLightning();
    this.schedule(this.createLightning, 2);
    if (last === kMove || last === kViolent) this.perform('moveA2weak', 'weak');
  }
  private grow(size: number): void {
    const scale = size * WindowUtil.SCALE_FIT;
    Moment.last(this.node, CHANGING);
    this.node.parent?.run(scaleTo(0.5, scale, this.bFlipY ? -scale : scale));
  }
  /** Plays an animation once, and then repeats `loop`. The animations fade into each other. */
  private perform(name: string, loop?: string, fadeBack = 0): void {
    const { bossSpine } = this;
    bossSpine.mix(bossSpine.current, name, FADE);
    bossSpine.play(name, 1);
    if (!loop) return;
    bossSpine.mix(name, loop, fadeBack);
    bossSpine.queue(loop, 0);
  }

  /** Colours him red for a moment. Only critical hits play an animation. */
  flash(): void {
    const { node } = this.bossSpine;
    if (!node.isRunning(FLASH)) node.run(sequence(tintTo(0.08, HURT), tintTo(0.25, 0xffffff), wait(0.37)), FLASH);
  }

  hitBoss(): void {
    const { current } = this.bossSpine;
    if (this._state !== kUnknow && HITS[current]) this.perform(HITS[current], current, 0.5);
  }

  callFish(): void {
    const { current } = this.bossSpine;
    if (current === CALL) return;
    const weakened = this._state === kWeak ? 'weak' : 'moveA';
    this.perform(CALL, current === 'moveA2weak' ? weakened : (LOOPS[current] ?? current), FADE);
  }
  private showCall(shown: boolean): void {
    if (!this.action) return;
    this.action.node.active = shown;
    if (shown) this.action.play();
    else this.action.stop();
  }

  /** Drops the latest stones. They are already included in the model's number. */
  onFallStone(count: number): void {
    const total = GameModel.worldBossInfo.stone;
    for (let ordinal = total - count + 1; ordinal <= total; ordinal++) {
      const color = GameModel.getWorldBossStoneColor(ordinal);
      const pos = this.inWindow(STONE_BONES[color] ?? STONE_BONES[0]) ?? this.node.toWorld({ x: 0, y: 0 });
      dispatchEvent(AppEvent.NTF_ACTION_WORLD_BOSS_STONE, { pos, color });
    }
  }

  createLightning(): void {
    CommonUtil.loadPrefab(bossPrefab('world_boss_lightning'), prefab => {
      if (!this.lightning.valid) return;
      const [across, along] = [side(), side()];
      // lightning that strikes higher up is behind him
      this.lightning.z = -along;
      const strike = instantiate(prefab);
      strike.x += across * Math.round(300 * random());
      strike.y += along * Math.round(100 * random());
      strike.scaleX = across;
      this.lightning.add(strike);
      MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_LIGHTNING);
      strike.run(goesAfter(1.05));
    });
  }

  showWorldBossDamage(damage: number): void {
    CommonUtil.loadPrefab(bossPrefab('world_boss_damage_label'), prefab => {
      if (!this.node.valid) return;
      const label = instantiate(prefab);
      label.get(WorldBossDamage)!.setDamage(damage);
      // use random positions, because there can be five shots per second
      label.setPosition(side() * (70 + 60 * random()), 60 * random() - 50);
      this.container.add(label);
    });
  }

  /** He swims away into the distance. */
  private escape(): void {
    const { node } = this.bossSpine;
    node.run(ease(curve.in(2), scaleTo(ESCAPES, node.scaleX * FAR, node.scaleY * FAR)));
    this.node.run(fadeOut(ESCAPES));
  }
  onBossDie(): void {
    this.unschedule(this.createLightning);
    this.lightP3.active = this.lightDown.active = this.lightTop.active = false;
    if (GameModel.worldBossEscaped) return this.escape();
    this.deadEffect.active = true;
    this.perform('weak2be_dead');
    this.bossSpine.node.run(sequence(wait(2.5), fadeOut(0.5)));
  }
}

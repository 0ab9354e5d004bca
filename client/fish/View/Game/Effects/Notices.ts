/*
 * Shows what happens in a fish room as short effects: banners, the task chest, lucky bets, skills,
 * the warhead flash and emojis. Methods tied to a seat first look up a point near its turret or
 * head and show nothing if there is none. They then usually give `spawnEffect` a prefab, a `show`
 * callback that fills in the new node, and a sequence that ends by removing it. Banners, multiples
 * and skill badges are remembered between calls, so that later ones can make room for or replace
 * earlier ones.
 */
import {
  Armature,
  Clips,
  call,
  curve,
  ease,
  fadeIn,
  fadeOut,
  instantiate,
  isValid,
  moveBy,
  moveTo,
  Node,
  type ParticleData,
  Particles,
  type Point,
  parallel,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { type AwardMap, ENUM_ZORDER, type KKUSEEMOJINFO, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import {
  FIHS_MUSIC_TASK_FAIL,
  FISH_MUSIC_COIN_CANNON,
  FISH_MUSIC_EFFCT_AWARD,
  FISH_MUSIC_EFFCT_BOSS_COM,
  FISH_MUSIC_FISH_TIDE_COME,
  FISH_MUSIC_FOCARD_COMING,
  FISH_MUSIC_TASK_ONE,
  FISH_MUSIC_TASK_OVER,
  FISH_MUSIC_TASK_START,
  FISH_MUSIC_TASK_THREE,
  FISH_MUSIC_TASK_TWO,
  FISH_MUSIC_USE_CARD_CALL,
  FISH_MUSIC_USE_CARD_ICE,
  FISH_MUSIC_USE_CARD_LOCAK,
  FISH_MUSIC_USE_CARD_SPEED,
  FISH_MUTI_COMING,
  PREFAB,
} from '../../../Core/AppRes.ts';
import { wonDigits } from '../Binggo/FishBinggo.ts';
import { type ComingBoss, FishComing } from '../Binggo/FishComing.ts';
import { FishFatal } from '../Binggo/FishFatal.ts';
import { FoCardComing } from '../Binggo/FoCardComing.ts';
import { isAnnounced, SpecialFishComing } from '../Binggo/SpecialFishComing.ts';
import { layerOf } from '../layers.ts';
import { inward, isAtTop } from '../positions.ts';
import { RoleEiAction } from '../Role/RoleEiAction.ts';
import { SeatNodes } from '../Role/SeatNodes.ts';
import { seatOf } from '../table.ts';
import { BigWins, glideTime } from './BigWins.ts';

const { BINGGO, PROP_FLY, BOSS_COMMING } = ENUM_ZORDER;

/** Figure and sound of a skill that starts at a seat. */
const SKILLS: Record<number, [animation: string, sound: string]> = {
  [SKILL_ID.ac]: ['vorn_collimation', FISH_MUSIC_USE_CARD_LOCAK],
  [SKILL_ID.fc]: ['vorn_freeze', FISH_MUSIC_USE_CARD_ICE],
  [SKILL_ID.cc]: ['vorn_call', FISH_MUSIC_USE_CARD_CALL],
  [SKILL_ID.sc]: ['vorn_power', FISH_MUSIC_USE_CARD_SPEED],
};

/** What comes and what happens in the room. */
export class Notices extends BigWins {
  /**
   * Creates the badge for a running skill. While this is null, `playSkillState` still plays the
   * sound but shows no badge.
   */
  skillStateEffect: (() => Node) | null = null;
  /**
   * Holds one badge for a seat. `playSkillState` removes the old badge before it puts the new one
   * here.
   */
  _skillStateNode = new SeatNodes(this);
  /** Multiples of running lucky bets, by place on the screen. */
  actionNodePool: Node[][] = [[], [], [], []];
  /**
   * The latest warhead flash. As long as this node is valid, no second flash is started.
   */
  _warheadBlinkNode: Node | null = null;
  /**
   * The index is the line on the screen. An entry stays after its banner has gone, and an invalid
   * node marks the line as free.
   */
  private banners: Node[] = [];

  // ---- banners

  private announce(sound: string, tell: (banner: FishComing) => void): void {
    // The line is chosen before the text is filled in, and also for a prefab without a
    // `FishComing` component.
    const show = (node: Node): void => {
      this.findLine(node);
      const banner = node.get(FishComing);
      if (banner) tell(banner);
    };
    this.spawnEffect('game/prefabVORN/prefab_boss_coming', { at: this.middle, z: BOSS_COMMING, sound, show });
  }
  /** Banners that come together stand below one another. */
  private findLine(banner: Node): void {
    const free = this.banners.findIndex(other => !other.valid);
    const line = free < 0 ? this.banners.length : free;
    this.banners[line] = banner;
    banner.y += (70 - 150 * line) * WindowUtil.SCALE_FIT;
  }
  onBossComing(boss: ComingBoss): void {
    this.announce(FISH_MUSIC_EFFCT_BOSS_COM, banner => banner.bossComing(boss));
  }
  onFishTideComing(): void {
    this.announce(FISH_MUSIC_FISH_TIDE_COME, banner => banner.tideComing());
  }
  onLimitTimeTaskComing(): void {
    // The countdown starts when the banner is shown, not when the task is reported. The sounds
    // follow after 3, 4 and 5 seconds. They run on this layer's node, so they don't depend on how
    // long the banner stays.
    this.announce(FISH_MUSIC_TASK_START, banner => {
      banner.limitTimeTaskComing();
      const say = (sound: string) => call(() => MusicUtil.playEffectMusic(sound));
      const count = [wait(3), say(FISH_MUSIC_TASK_THREE), wait(1), say(FISH_MUSIC_TASK_TWO), wait(1), say(FISH_MUSIC_TASK_ONE)];
      this.node.run(sequence(...count));
    });
  }
  onMutiFishComing(): void {
    this.announce(FISH_MUTI_COMING, banner => banner.mutiFishComing());
  }
  showLimitTimeOver(): void {
    this.announce(FISH_MUSIC_TASK_OVER, banner => banner.showLimitTimeOver());
  }
  showLimitTimeFail(): void {
    this.announce(FIHS_MUSIC_TASK_FAIL, banner => banner.showLimitTimeFail());
  }
  onSpFishComing(kind: number): void {
    // Kinds without an announcement stop here, before a prefab is requested.
    if (!isAnnounced(kind)) return;
    const show = (node: Node): void => node.get(SpecialFishComing)?.refresh(kind);
    this.spawnEffect(PREFAB.SPECIAL_FISH_COMING, { at: this.middle, z: BOSS_COMMING, show });
  }

  /** A chest comes to the winner and opens there. */
  showLimitTimeTaskAward(seat: number, award: AwardMap): void {
    // The chest starts near the top right corner of the window, waits 3 seconds and flies for 1.5.
    // It opens after 4.5 seconds, drops its props after 5 and is removed after 8.
    const { DEVICE_W: w, DEVICE_H: h, SCALE_X, SCALE_Y } = WindowUtil;
    const to = this.before(seat, 160);
    const drop = this.before(seat, 260);
    if (!to || !drop) return;
    this.spawnEffect('game/prefabVORN/prefab_TaskChest_Close', {
      at: { x: w - 80 * SCALE_X, y: h - 155 * SCALE_Y },
      z: PROP_FLY,
      run: sequence(
        wait(3),
        moveTo(1.5, to.x, to.y),
        call(chest => {
          // The ranking is cleared when the chest has reached the winner, not when the award
          // arrives.
          dispatchEvent(AppEvent.NTF_CLEAR_TASK_RANK);
          figureOf(chest)?.play('vorn_TaskChest_open', 1);
        }),
        wait(0.5),
        call(() => this.createProps(seat, drop, award, true)),
        wait(3),
        removeSelf(),
      ),
    });
  }

  // ---- lucky bets

  onFatalStart(seat: number, money: number, multiple: number): void {
    // The multiple starts close to the turret and moves 100 further out, where it can be read.
    const from = this.before(seat, 60);
    const to = this.before(seat, 160);
    if (!from || !to) return;
    this.spawnEffect('game/prefabVORN/prefab_poker_coin_boom', {
      at: from,
      z: PROP_FLY,
      sound: this.isMine(seat) ? FISH_MUSIC_COIN_CANNON : undefined,
      // Seats at the top face the other way, so their effect is turned upside down.
      show: node => {
        if (isAtTop(seat)) node.angle = -180;
      },
    });
    this.stackMultiple(seat, multiple, from, to);
    if (money > 0) this.createMoneyNum(seat, money);
  }
  /** The latest is next to the turret, the earlier ones make room. */
  private stackMultiple(seat: number, multiple: number, from: Point, to: Point): void {
    // The list belongs to a place on the screen, not to a seat number, so the seat has to be
    // converted first.
    const stack = this.actionNodePool[GameConfig.getTopoSeat(seat)];
    const fit = WindowUtil.SCALE_FIT;
    const label = this.place(wonDigits(`x${multiple}`).node, { at: from, z: PROP_FLY, size: 0.2 });
    label.opacity = 0;
    // Runs before the new label is added, so that one isn't pushed away. With a third bet, the
    // first label has moved 110 in total and the second 55. Labels that have faded out stay in the
    // list until it is replaced, which is why they are checked here.
    for (const earlier of stack) if (earlier.valid) earlier.run(moveBy(0.2, 0, inward(seat, 55)));
    stack.push(label);
    // A label lives for 1.7 seconds: 0.2 to appear, 1 to be read and 0.5 to fade.
    label.run(
      sequence(parallel(fadeIn(0.2), scaleTo(0.2, 0.55 * fit), moveTo(0.2, to.x, to.y)), wait(1), fadeOut(0.5), removeSelf()),
    );
  }
  /**
   * The `type` is part of the prefab's name, so a prefab with that number must exist.
   */
  onFatalOver(seat: number, money: number, type = 1): void {
    const at = this.before(seat, 50);
    if (!at) return;
    // Starts a new list without destroying the old labels. They finish their own fading, and the
    // multiples of the next bet don't push them any more.
    this.actionNodePool[GameConfig.getTopoSeat(seat)] = [];
    this.spawnEffect(`game/prefabVORN/prefab_fatal_over_${type}`, {
      at,
      z: PROP_FLY,
      size: 0.2,
      sound: FISH_MUSIC_EFFCT_AWARD,
      // The amount is filled in while the panel is still small. It then grows to full size as it
      // moves from 50 to 150 in front of the turret.
      show: node => node.get(FishFatal)?.updateView(money),
      run: sequence(parallel(scaleTo(0.2, WindowUtil.SCALE_FIT), moveBy(0.2, 0, inward(seat, 100))), wait(3), removeSelf()),
    });
  }
  /**
   * Removes the multiples at once instead of letting them fade, and leaves an empty list for each
   * of the four places.
   */
  protected clearMultiples(): void {
    for (const label of this.actionNodePool.flat()) label.destroy();
    this.actionNodePool = [[], [], [], []];
  }

  /**
   * Without cards there is no position either, so one check covers both cases. The panel stays for
   * 4.1 seconds, swells briefly and shrinks to nothing.
   */
  showFoCardComeing(cards: { num: number; player: number } | null): void {
    const at = cards && this.before(cards.player, 160);
    if (!at) return;
    const fit = WindowUtil.SCALE_FIT;
    this.spawnEffect('game/prefabVORN/prefab_TreasureDraw_bingo', {
      at,
      z: BOSS_COMMING,
      sound: FISH_MUSIC_FOCARD_COMING,
      show: node => node.get(FoCardComing)?.init(cards.num),
      run: sequence(wait(4.1), scaleTo(0.3, 1.2 * fit), scaleTo(0.3, 0), removeSelf()),
    });
  }

  // ---- skills

  showWarheadBlinkAction(): void {
    // The check is inside the callback because loading can take time. If two calls wait for the
    // same prefab, the first creates the flash and the second finds it valid and stops.
    this.load('game/prefabVORN/prefab_warhead_ bomb_light', prefab => {
      if (isValid(this._warheadBlinkNode)) return;
      const node = instantiate(prefab);
      this._warheadBlinkNode = node;
      node.setPosition(this.middle.x, this.middle.y);
      // The flash is stretched only horizontally, to match the width of the window.
      node.scaleX = WindowUtil.SCALE_X;
      this.node.add(node);
      node.child('TurntableWeek_QX_light')?.get(Clips)?.play();
      node.run(sequence(wait(1), removeSelf()));
    });
  }

  /**
   * Skills that aren't in `SKILLS` are ignored completely. For the others the sound comes first,
   * so it is heard even if the seat has no position for a badge.
   */
  playSkillState(seat: number, skill: SKILL_ID): void {
    const [animation, sound] = SKILLS[skill] ?? [];
    if (!animation) return;
    MusicUtil.playEffectMusic(sound);
    this._skillStateNode.remove(seat);
    const at = this.before(seat, 100);
    if (!at || !this.skillStateEffect) return;
    const badge = this.skillStateEffect();
    badge.setPosition(at.x, at.y);
    this.node.add(badge);
    this._skillStateNode.put(seat, badge);
    layerOf<{ play(name: string): void }>(badge).play?.(animation);
    // The badge is taken away through `_skillStateNode` after 4 seconds, so the seat's entry is
    // cleared together with it.
    badge.run(
      sequence(
        wait(4),
        call(() => this._skillStateNode.remove(seat)),
      ),
    );
  }

  /**
   * A distance of 0 lets the trail begin at the turret itself.
   */
  playSummonAction(seat: number, to: Point): void {
    const from = this.before(seat, 0);
    if (from) this.playCommonSummonAction(from, to);
  }
  /** A trail of light flies to where the fish will come. */
  playCommonSummonAction(from: Point, to: Point, seconds = 1): void {
    // The flash is created when the trail arrives, after `seconds`. The trail stays for another
    // 0.4 seconds, and the flash removes itself after one second.
    const fly = this.whileHere<ParticleData>(sparks => {
      const trail = new Node();
      const particles = trail.addComponent(new Particles());
      particles.asset = sparks;
      trail.setPosition(from.x, from.y);
      this.node.add(trail, BINGGO);
      trail.run(
        sequence(
          moveTo(seconds, to.x, to.y),
          call(() =>
            this.spawnEffect('game/prefabVORN/prefab_skill_call', { at: to, z: BINGGO, run: sequence(wait(1), removeSelf()) }),
          ),
          // the trail fades behind the flash
          wait(0.4),
          removeSelf(),
        ),
      );
    });
    CommonUtil.loadParticle('game/particleVORN/Call_Particle', fly);
  }

  // ---- emojis

  shwoEmojiAction({ uId, tId, key }: KKUSEEMOJINFO): void {
    // An emoji needs a configured picture and two users who both have a position. If one of them
    // has none, nothing is thrown.
    const emoji = GameConfig.getEiCfgByKey(key);
    const [from, to] = [this.aboveHead(uId), this.aboveHead(tId)];
    if (!emoji?.actRes || !from || !to) return;
    this.spawnEffect(emoji.actRes, {
      at: from,
      // The picture is set at the start and bursts on arrival. The flight speeds up towards the
      // end. At a scale of 1, a distance of 770 takes 0.5 + 0.03 * (770 / 70 - 1) = 0.8 seconds.
      show: node => node.get(RoleEiAction)?.refreshView(emoji),
      run: sequence(
        ease(curve.in(3), moveTo(glideTime(from, to), to.x, to.y)),
        call(node => node.get(RoleEiAction)?.showBoom()),
        wait(2),
        removeSelf(),
      ),
    });
  }
  /**
   * Gives a point in this layer's coordinates, or null if the user has no seat or the seat has no
   * head position. The seat is compared with null because 0 is a number that a plain truth test
   * would reject.
   */
  private aboveHead(userId: number): Point | null {
    const seat = seatOf(userId);
    const head = seat === null ? null : this._delegate?.getHeadWordPos(seat);
    if (seat === null || !head) return null;
    const { x, y } = this.node.toLocal(head);
    return { x, y: y + (isAtTop(seat) ? -20 : 50) * WindowUtil.SCALE_FIT };
  }
}

/**
 * Searches the node itself first and then its descendants, because the armature may be nested.
 * Gives null if there is none.
 */
const figureOf = (node: Node): Armature | null => node.get(Armature) ?? node.children.map(figureOf).find(Boolean) ?? null;

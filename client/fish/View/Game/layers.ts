import type { Component, Node, Point } from '#engine';
import type { KKUSERINFO } from '#main/Core/BaseDef';
import type { Events } from '#main/Event/EventTable';
import type { AwardMap, KKPLAYERBOARDINFO, KKUSEEMOJINFO, SKILL_ID } from '../../Core/AppDef.ts';
import type { WarheadLaunch } from '../../Core/Event/data.ts';

/**
 * What the layers of the room offer each other through its root. The component of a layer implements its interface.
 * A seat is always the real one at the table.
 */

/** The four seats with what stands in and around them. */
export interface Seats {
  refreshView(): void;
  onClear(): void;

  /** On the screen. */
  getTurretPos(seat: number): Point | null;
  getTurretRotation(seat: number): number;
  turretFire(seat: number, angle: number, fire?: boolean, barrel?: number): void;
  rotateMyTurret(point: Point): void;
  getTurretShadowCount(seat: number): number;
  getTurretOtherCount(seat: number): number;
  setTurretShadowVisible(seat: number, visible: boolean): void;
  setTurretOtherVisible(seat: number, visible: boolean): void;
  getHeadWordPos(seat: number): Point | null;
  updateTurret(seat: number, skin: number): void;

  initPlayerInfo(seat: number, user: KKUSERINFO): void;
  delPlayer(seat: number): void;
  onPlayerScore(seat: number, user: KKUSERINFO): void;
  onPlayerMultiple(seat: number, multiple: number, animate: boolean): void;
  onPlayerPower(seat: number, power: number, animate: boolean): void;
  onPlayerUnlockMul(seat: number, multiple: number): void;
  onPlayerAntiAddict(seat: number, board: KKPLAYERBOARDINFO): void;
  playSkillAction(seat: number, skill: SKILL_ID): void;
  removeSkillAction(seat: number): void;
  updateNoble(): void;

  rotateMyArms(seat: number, point: Point): void;
  fireArms(seat: number, point: Point): void;
  getArmsState(seat: number): number;
  onSwitchArms(seat: number, type: number): void;
  rotateArms(seat: number, point: Point): void;
  launchArms(seat: number, points: any, amount: any): void;
  removeArms(seat: number, animate: boolean): void;
  onSwitchWarheadOrTurret(change: Events['NTF_SWITH_WAR_HEAD_OR_TURRET']): void;
  onLaunchWarhead(launch: WarheadLaunch): void;

  handleAutoFire(): void;
  stopAutoFireLeftTime(): void;
  onShowChangeBatteryItem(): void;
  onCloseChangeBatteryItem(): void;
  showTopTask(): void;
  topTaskSchChange(): void;
  showLimitTimeTask(): void;
  closeLimitTimeTask(): void;
  showBossComeTime(): void;
  closeBossComeTime(): void;
  onOneDayEnd(): void;
  onMonthCardTimeEnd(): void;
  onShowRoomCurSelPirate(): void;
  showWorldBossPanel(): void;
  hideWorldBossPanel(): void;
  showWorldBossComeTime(): void;
  hideWorldBossComeTime(): void;
}

/** A big win as its panel shows it. */
export interface Bingo {
  fType: number;
  /** In the field. */
  fPos: Point;
  /** Seat. */
  player: number;
  userId: number;
  bingo: number;
  health: number;
  score: number;
  fishName: string;
  mul: number;
  /** Amount shown. */
  co: number;
  isCrown: boolean;
  isKing: boolean;
}

export interface WarheadBingo {
  player: number;
  userId: number;
  co: number;
  award: number;
}

/** Everything that flies, bursts and is celebrated over the field. Points of fish are places in the field. */
export interface Effects {
  setDelegate(room: EffectsDelegate): void;
  refreshView(): void;
  onClear(): void;
  delPlayer(seat: number): void;

  createMoney(seat: number, from: Point, amount: number, layout: number, kind: number, tickets?: number): void;
  createProps(seat: number, from: Point, award: AwardMap): void;
  noviceGiftAction(from: Point): void;
  fishBinggo(bingo: Bingo): void;
  fishWarheadBinggo(bingo: WarheadBingo): void;
  showFoCardComeing(cards: { num: number; player: number }): void;
  showFishSeckillEffect(at: Point, seat: number): void;
  showFishParticle(seat: number, at: Point, particle: number): void;
  playSkillState(seat: number, skill: SKILL_ID): void;
  playSummonAction(seat: number, to: Point): void;
  playCommonSummonAction(from: Point, to: Point, seconds: number): void;

  fishPrizePoolAward(award: any): void;
  onBossComing(boss: any): void;
  onFishTideComing(): void;
  onLimitTimeTaskComing(): void;
  onMutiFishComing(): void;
  onSpFishComing(kind: number): void;
  onFatalStart(seat: number, money: number, multiple: number): void;
  onFatalOver(seat: number, money: number, type: number): void;
  onSunderArmor(at: Point, userId: number, money: number): void;
  showLimitTimeTaskAward(seat: number, award: AwardMap): void;
  showLimitTimeOver(): void;
  showLimitTimeFail(): void;
  shwoEmojiAction(emoji: KKUSEEMOJINFO): void;
  playerUseWarhead(use: any): void;
  showWarheadBlinkAction(): void;
  showHarpoonBingo(seat: number, amount: number): void;

  /** The relief button, if it is there. */
  amslPrefab: Node | null;
  fishCreateAlmsBtn(relief: any): void;
  fishPlayBorke(data: any): void;
  deleteBrokeIcon(data: any): void;
  delPlayerBrokenIcon(seat: number): void;
  createMoneyNum(seat: number, amount: number): void;

  showFortuneCat(seat: number, info: any): void;
  showFreeGame(seat: number, info: any): void;
  deleteMiniBingo(seat: number): void;
  showCommonInGame(seat: number): void;
  showThiefElvesAward(award: Events['NTF_SHOW_THIEF_ELVES_AWARD']): void;
  showMidAutumnResult(result: Events['NTF_SHOW_MIDAUTUMN_RESULT']): void;
  startSail(userId: number, ship: number, time: number): void;
  showBingoShip(seat: number, amount: number, score: number): void;

  onFallWorldBossStone(at: Point, color: number): void;
  onWorldBossStoneAward(userId: number, amount: number): void;
  onWorldBossDamageBingo(damage: number): void;
  /** 1 beaten, 2 not. */
  onWorldBossBingo(result: 1 | 2): void;
  onWorldBossAward(userId: number, amount: number): void;
  onWorldBossCrit(at: Point, userId: number, money: number): void;
}

/** The left column with its drawers, and the menu. */
export interface Menu {
  refreshView(): void;
  onClear(): void;
  removeNavigateItem(name: string): void;
}

export interface TeamStrip {
  initView(): void;
  onClear(): void;
  showTeamNumber(): void;
}

export interface FireGuide {
  refreshView(): void;
}

/** What the play field asks of the rest of the room. */
export type FieldDelegate = Pick<
  Seats,
  | 'getTurretPos'
  | 'getTurretRotation'
  | 'turretFire'
  | 'rotateMyTurret'
  | 'getTurretShadowCount'
  | 'getTurretOtherCount'
  | 'setTurretShadowVisible'
  | 'setTurretOtherVisible'
  | 'rotateMyArms'
  | 'fireArms'
  | 'getArmsState'
  | 'playSkillAction'
> &
  Pick<
    Effects,
    | 'createMoney'
    | 'createProps'
    | 'noviceGiftAction'
    | 'fishBinggo'
    | 'fishWarheadBinggo'
    | 'showFoCardComeing'
    | 'showFishSeckillEffect'
    | 'showFishParticle'
    | 'playSkillState'
    | 'playSummonAction'
  > & {
    removeSkillAction(seat: number, skill: SKILL_ID): void;
    /** From the hand of the world boss. */
    playBossSummonAction(to: Point): void;
  };

/** What the effects ask of the seats. */
export type EffectsDelegate = Pick<Seats, 'getTurretPos' | 'getHeadWordPos'>;

/** The component that a layer's node was made for; nothing while it is missing. */
export const layerOf = <T>(node: Node | null): Partial<T> => (node?.components[0] ?? {}) as Component & Partial<T>;

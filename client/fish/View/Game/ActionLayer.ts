/*
 * Builds the effect objects of the room on one shared stage and offers their functions as its own,
 * so that callers can use the layer without knowing which effect does the work. Control goes
 * straight from a copied function to its effect, and the layer adds no step in between. The seats
 * arrive later through the delegate and are put on the stage, where the effects can find them. The
 * order of the fields matters, because initializers run from top to bottom and use the fields
 * above them.
 */
import { Banners } from './Effects/Banners.ts';
import { BigWins } from './Effects/BigWins.ts';
import { BossFight } from './Effects/BossFight.ts';
import { Bursts } from './Effects/Bursts.ts';
import { EffectStage } from './Effects/EffectStage.ts';
import { Emojis } from './Effects/Emojis.ts';
import { GameSigns } from './Effects/GameSigns.ts';
import { GameWins } from './Effects/GameWins.ts';
import { LuckyBets } from './Effects/LuckyBets.ts';
import { MoneyFlight } from './Effects/MoneyFlight.ts';
import { Podium } from './Effects/Podium.ts';
import { PoolWins } from './Effects/PoolWins.ts';
import { PropFlight } from './Effects/PropFlight.ts';
import { Relief } from './Effects/Relief.ts';
import { Ships } from './Effects/Ships.ts';
import { SkillShows } from './Effects/SkillShows.ts';
import { TaskChest } from './Effects/TaskChest.ts';
import { WeaponWins } from './Effects/WeaponWins.ts';
import type { RoomDelegate } from './Room/layers.ts';
import { RoomLayer } from './RoomLayer.ts';

/**
 * The effects above the play field: flying coins and props, explosions and celebrations. Positions of fish are given in field
 * coordinates.
 */
export class ActionLayer extends RoomLayer {
  /**
   * Has to stay the first field. The effects below receive this object in their constructors and
   * would get undefined if it were created after them.
   */
  readonly stage = new EffectStage(this);
  private podium = new Podium(this.stage);
  readonly money = this.hold(new MoneyFlight(this.stage));
  readonly drops = this.hold(new PropFlight(this.stage));
  private bursts = new Bursts(this.stage);
  private wins = new BigWins(this.stage, this.podium);
  private weapons = this.hold(new WeaponWins(this.stage, this.podium));
  /**
   * Shares the money effect with the layer instead of creating a second one, so `money` has to be
   * initialized before this line.
   */
  private bets = this.hold(new LuckyBets(this.stage, this.podium, this.money));
  private games = new GameWins(this.stage, this.podium);
  /**
   * Its functions aren't copied below, so code outside the layer reaches them through this field.
   */
  readonly signs = this.hold(new GameSigns(this.stage));
  private ships = this.hold(new Ships(this.stage));
  private pool = new PoolWins(this.stage, this.podium);
  private boss = this.hold(new BossFight(this.stage, this.podium));
  private banners = new Banners(this.stage, this.podium);
  /**
   * Uses the same `drops` object that provides `createProps`, so it has to be created after that.
   */
  private chest = new TaskChest(this.stage, this.drops);
  readonly skills = this.hold(new SkillShows(this.stage));
  private emojis = new Emojis(this.stage);
  readonly relief = this.hold(new Relief(this.stage));

  /**
   * The effects already exist when the seats arrive. They hold the same stage object, so this one
   * assignment is enough, and no effect has to be created again.
   */
  setDelegate({ seats }: RoomDelegate): void {
    this.stage.seats = seats;
  }

  /**
   * This copies a reference to the function, and a call through the layer passes the layer as
   * `this`. A function that needs its effect must therefore be bound to it, for example as an
   * arrow function in a field. The same applies to the copies below, which also have to come after
   * the fields they read.
   */
  createMoney = this.money.createMoney;
  createMoneyNum = this.money.createMoneyNum;

  createProps = this.drops.createProps;
  noviceGiftAction = this.drops.noviceGiftAction;

  showFishParticle = this.bursts.showFishParticle;
  showFishSeckillEffect = this.bursts.showFishSeckillEffect;

  fishBinggo = this.wins.fishBinggo;
  onSunderArmor = this.wins.onSunderArmor;

  showWarheadBlinkAction = this.weapons.showWarheadBlinkAction;
  playerUseWarhead = this.weapons.playerUseWarhead;
  fishWarheadBinggo = this.weapons.fishWarheadBinggo;
  showHarpoonBingo = this.weapons.showHarpoonBingo;

  onFatalStart = this.bets.onFatalStart;
  onFatalOver = this.bets.onFatalOver;

  startSail = this.ships.startSail;
  showBingoShip = this.games.showBingoShip;
  showThiefElvesAward = this.games.showThiefElvesAward;

  fishPrizePoolAward = this.pool.fishPrizePoolAward;

  onWorldBossCrit = this.boss.onWorldBossCrit;
  showWorldBossDamage = this.boss.showWorldBossDamage;

  onBossComing = this.banners.onBossComing;
  onFishTideComing = this.banners.onFishTideComing;
  onLimitTimeTaskComing = this.banners.onLimitTimeTaskComing;
  onMutiFishComing = this.banners.onMutiFishComing;
  showLimitTimeOver = this.banners.showLimitTimeOver;
  showLimitTimeFail = this.banners.showLimitTimeFail;
  onSpFishComing = this.banners.onSpFishComing;
  showFoCardComeing = this.banners.showFoCardComeing;

  showLimitTimeTaskAward = this.chest.showLimitTimeTaskAward;

  playSkillState = this.skills.playSkillState;
  playSummonAction = this.skills.playSummonAction;
  playBossSummonAction = this.skills.playBossSummonAction;
  playCommonSummonAction = this.skills.playCommonSummonAction;

  shwoEmojiAction = this.emojis.shwoEmojiAction;

  fishCreateAlmsBtn = this.relief.fishCreateAlmsBtn;
  fishPlayBorke = this.relief.fishPlayBorke;
  deleteBrokeIcon = this.relief.deleteBrokeIcon;
  delPlayerBrokenIcon = this.relief.delPlayerBrokenIcon;
}

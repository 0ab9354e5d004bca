/*
 * Runs a timed round in which falling gifts are shot for awards. It starts from the game state in
 * GameModel, shows a hint if the game is fresh, and then fills a queue from which a timer drops
 * targets. Each frame updates the clock, then the targets, then the bullets, whose hits come back
 * through strike. A missed gift returns to the queue, while a destroyed one leaves an award and is
 * reported. The stage goes from hint to play to over, and gates both the clock and the damage.
 */
import { Component, call, curve, ease, type Label, type Node, now, type Point, scaleTo, sequence, wait } from '#engine';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MathUtil } from '#main/Util/MathUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { type AwardMap, ENUM_THIEF_ELVES_STATE, type KKTHIEFBOXINFO, type KKTHIEFELVESINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ElvesReport } from '../../../Net/Socket/miniGames/types.ts';
import { ElvesDrop } from './awardFlight.ts';
import { ElvesGun } from './ElvesGun.ts';
import { ThiefElvesItem } from './ThiefElvesItem.ts';

/** Seconds for the hint before the game, seconds of the countdown in it, and the maximum duration of the layer. */
const HINT = 7;
const COUNTED = 3;
const LONGEST = 45;
/** Distance beyond the edges where targets appear and disappear. */
const BEYOND = 70;
/**
 * Added to a target's radius in the hit test, so a target of radius 60 is hit within 82 units of
 * the bullet's position.
 */
const BULLET = 22;
/**
 * The order matches scoreLable: the index of a key selects its label.
 */
export const TALLIED = ['c', 'sr', 'cbp'];

/** A mini-game in the cave of the thief elves. The player shoots at the things that they throw. */
export class GameThiefElvesLayer extends Component {
  mulNode!: Node;
  scoreLable: Label[] = [];
  time!: Label;
  turret!: Node;
  bulletLayer!: Node;
  giftItem!: () => Node;
  awardIocn!: () => Node;
  hintBg!: Node;
  hintCountDown!: Label;
  timeUp!: Node;
  private gun!: ElvesGun;
  private queue: KKTHIEFBOXINFO[] = [];
  private targets: ThiefElvesItem[] = [];
  private startTime = 0;
  /** Seconds from the start of the layer to the end of the game. */
  private length = 30;
  private countdown = 0;
  private stage: 'hint' | 'play' | 'over' = 'hint';

  override onLoad(): void {
    // otherwise the back key would open the exit dialog below this layer
    DialogManager.pushDialog(this, () => {});
    hearWhileAlive(this, { UPDATE_THIEF_ELVES_PROP_NUM: won => this.addScore(won) });
  }
  override onDestroy(): void {
    DialogManager.removeDialog(this.node);
  }
  override start(): void {
    this.startTime = now();
    // Created before the early return below, because update uses the gun in every stage.
    this.gun = new ElvesGun(this.turret, this.bulletLayer, this.node);
    const game = GameModel.getThiefEvlesInfo(GameModel.myRealSeat);
    if (game?.status !== ENUM_THIEF_ELVES_STATE.kStart) return;
    this.mulNode.add(CommonUtil.getImageLabel('game/roleVORN/fish_role', game.mul, 'turret_rank_my{0}').node);
    this.addScore(game.award);
    // A fresh game with an allTime of 30 and no time elapsed lasts 37 seconds here. One resumed
    // after 10 seconds gets 30 - 10 + 7 + 1 = 28.
    this.length = game.allTime - Math.floor((game.nowTime - game.beginTime) / 1000) + HINT + (game.isFresh ? 0 : 1);
    if (game.isFresh) this.showHint(game);
    else this.beginPlay(game);
  }

  private showHint(game: KKTHIEFELVESINFO): void {
    const count = this.hintCountDown;
    // Each beat lasts one second. After a wait of 4 seconds they show 3, 2 and 1, so play begins
    // when HINT is over.
    const beats = Array.from({ length: COUNTED }, (_, i) => {
      const say = call(() => {
        this.hintBg.active = false;
        count.text = `${COUNTED - i}秒`;
      });
      return sequence(say, ease(curve.quartOut, scaleTo(0.5, 2)), ease(curve.quartOut, scaleTo(0.5, 1)));
    });
    this.hintBg.active = true;
    count.node.run(
      sequence(
        wait(HINT - COUNTED),
        ...beats,
        call(() => this.beginPlay(game)),
      ),
    );
  }
  private beginPlay({ giftList }: KKTHIEFELVESINFO): void {
    this.stage = 'play';
    this.hintCountDown.node.active = false;
    // A gift with a num of 3 gives three entries that share one object, so damage has to be
    // counted in the target and not in the gift.
    this.queue = MathUtil.randomArray(giftList.flatMap(gift => Array<KKTHIEFBOXINFO>(gift.num).fill(gift)));
    this.schedule(this.drop, 0.2);
  }
  private drop(): void {
    // Nothing new falls once the countdown shows 2. An empty queue doesn't end the timer, since
    // missed gifts can refill it.
    const gift = this.countdown > 2 && this.queue.shift();
    if (!gift) return;
    const { DEVICE_W, DEVICE_H, SCALE_FIT } = WindowUtil;
    const target = this.giftItem().get(ThiefElvesItem)!;
    target.init(gift);
    target.node.setPosition(MathUtil.getRandomNumber(200 * SCALE_FIT, DEVICE_W - 200 * SCALE_FIT), DEVICE_H + BEYOND);
    this.bulletLayer.add(target.node);
    this.targets.push(target);
  }

  override update(dt: number): void {
    const gone = (now() - this.startTime) / 1000;
    if (this.stage === 'play') this.count(this.length - gone);
    if (gone >= LONGEST) {
      dispatchEvent(AppEvent.NTF_SHOW_OR_HIDE_GAME_PREFAB, true);
      dispatchEvent(AppEvent.NTF_CLOSE_THIEF_ELVES);
    }
    this.targets = this.targets.filter(target => {
      target.itemRun();
      if (target.node.y >= -BEYOND) return true;
      // The gift comes back as a new target with full health, as init starts its count again.
      this.queue.push(target.gift);
      target.node.destroy();
      return false;
    });
    this.gun.watchFingers();
    this.gun.moveBullets(dt, at => this.strike(at));
  }
  private count(left: number): void {
    // Rounded up, so 0.4 seconds left still shows 1.
    this.countdown = Math.max(0, Math.ceil(left));
    this.time.text = `${this.countdown}秒`;
    if (left >= 0) return;
    // Leaving the play stage keeps update from calling this again, so the end is reported once.
    this.stage = 'over';
    this.timeUp.active = true;
    this.reqServer(ElvesReport.timeUp, -1);
  }
  private strike({ x, y }: Point): boolean {
    const met = this.targets.filter(({ node, radius }) => Math.hypot(node.x - x, node.y - y) <= radius + BULLET);
    for (const target of met) {
      // After the end, bullets still burst on targets but take no health and win nothing.
      if (this.stage === 'over' || !target.subBlood()) continue;
      // Removed at once, so that no other bullet hits it while its destroyed picture is showing.
      this.targets = this.targets.filter(one => one !== target);
      const drop = this.awardIocn();
      drop.setPosition(target.node.x, target.node.y);
      this.bulletLayer.add(drop, 1);
      drop.get(ElvesDrop)!.show(target.gift.award);
      this.reqServer(ElvesReport.hit, target.gift.id);
    }
    // One bullet damages all targets that it overlaps, and is used up even if none of them is
    // destroyed.
    return met.length > 0;
  }

  private reqServer(a: ElvesReport, id: number): void {
    dispatchEvent(AppEvent.REQ_THIEF_ELVES_CATCH_FISH, { a, id });
  }
  private addScore(won: AwardMap): void {
    // The number replaces the text and isn't added to it. A key that is missing from the map
    // leaves its label unchanged.
    for (const [i, key] of TALLIED.entries()) if (key in won) this.scoreLable[i]!.text = `x${won[key]}`;
  }
}

import { call, curve, ease, moveBy, moveTo, type Node, type Point, parallel, type Rect, scaleTo, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Moment } from '../../../Common/Moment.ts';
import { bob, goesAfter } from '../../../Common/motions.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_ROOM_TOP_FUNC_TYPE, ENUM_ZORDER, KKRICHTXTINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FIHS_WORLD_BOSS_STONE, FISH_MUSIC_EFFCT_AWARD, FISH_MUSIC_PROP } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { GropPropTxt } from '../FishEffect/GropPropTxt.ts';
import { fieldToScreen } from '../positions.ts';
import type { Hears, Member } from '../RoomLayer.ts';
import { bossPrefab } from '../WorldBoss/phases.ts';
import { WorldBossBingo } from '../WorldBoss/WorldBossBingo.ts';
import { WorldBossCrit } from '../WorldBoss/WorldBossCrit.ts';
import { WorldBossDamage } from '../WorldBoss/WorldBossDamage.ts';
import { WorldBossDamageBingo } from '../WorldBoss/WorldBossDamageBingo.ts';
import { WorldBossStone } from '../WorldBoss/WorldBossStone.ts';
import { WorldBossStoneBingo } from '../WorldBoss/WorldBossStoneBingo.ts';
import type { Effect, EffectStage } from './EffectStage.ts';
import { fill, IN_MIDDLE, type Podium, prefab } from './Podium.ts';

const { BINGGO, BOSS_COMMING, MONEY_FLY, PROP_FLY } = ENUM_ZORDER;
const COLOURS = [0, 1, 2];
/** Seconds between two stones of an award. */
const STAGE = 1.8;
const OTHERS_STAY = 4;
/** Seconds for the last animation of the sea god, before the result is shown. */
const DYING = 3;
/** The stones are shown above the award, and larger than in the panel. */
const ON_AWARD = { z: BINGGO + 1, size: 1.4 };
/** The area of the awards, without the tips of their wings. */
const STONE_AWARD = { x: -140, y: -64, width: 280, height: 172 };
const DRAW_AWARD = { x: -160, y: -72, width: 320, height: 240 };

const stonePrefab = (colour: number): string => bossPrefab(`world_boss_stone_${colour}`);
const takesOff = call(fill(WorldBossStone, stone => stone.fly()));
const lands = call(
  fill(WorldBossStone, stone => {
    stone.flyEnd();
    stone.playerAction();
  }),
);

/** Effects of the fight with the sea god: critical hits, stones, and the result. */
export class BossFight implements Member {
  readonly hears: Hears = {
    NTF_ACTION_WORLD_BOSS_STONE: ({ pos, color }) => {
      dispatchEvent(AppEvent.NTF_CHANGE_ROOM_TOP_VIEW, ENUM_ROOM_TOP_FUNC_TYPE.Boss);
      this.onFallWorldBossStone(pos, color);
    },
    NTF_WORLD_BOSS_STONE_AWARD: ({ u, m }) => this.onWorldBossStoneAward(u, m),
    NTF_SHOW_WORLD_BOSS_DAMAGE_BINGO: damage => this.onWorldBossDamageBingo(damage),
    NTF_SHOW_WORLD_BOSS_SUCCEED_BING: () => this.onWorldBossBingo(1),
    NTF_SHOW_WORLD_BOSS_FAILED_BING: () => this.onWorldBossBingo(2),
    NTF_SHOW_WORLD_BOSS_AWARD_BINGO: ({ u, n }) => this.onWorldBossAward(u, n),
  };

  constructor(
    private stage: EffectStage,
    private podium: Podium,
  ) {}

  onWorldBossCrit = (inField: Point, userId: number, amount: number): void => {
    if (userId !== AccountModel.myId) return;
    const at = fieldToScreen(inField);
    this.stage.spawnEffect(bossPrefab('world_boss_crit'), {
      at,
      z: BINGGO,
      show: fill(WorldBossCrit, crit => crit.setNum(amount)),
    });
    dispatchEvent(AppEvent.NTF_WORLD_BOSS_HIT);
    this.stage.spawnEffect(prefab('prefab_boss_coin_boom_1'), { at, z: MONEY_FLY, flies: true });
  };

  showWorldBossDamage = (inField: Point, damage: number): void => {
    const show = fill(WorldBossDamage, label => label.setDamage(damage));
    this.stage.spawnEffect(bossPrefab('world_boss_damage_label'), { at: fieldToScreen(inField), z: BINGGO, show });
  };

  /** A stone jumps out of the sea god's belt, and then flies to its slot in the panel. */
  private onFallWorldBossStone(at: Point, colour: number): void {
    const fit = WindowUtil.SCALE_FIT;
    const slot = GameConfig.posStone[colour];
    const rises = parallel(moveBy(0.2, 0, 70), sequence(scaleTo(0.4, 2 * fit), scaleTo(0.4, 1.8 * fit)));
    const flies = parallel(ease(curve.inOut(3), moveTo(2, slot.x, slot.y)), scaleTo(2, fit));
    const counts = call(() => dispatchEvent(AppEvent.NTF_UPDATE_WORLD_BOSS_STONE, colour));
    const run = sequence(rises, bob(4), takesOff, flies, lands, counts, goesAfter(1));
    this.stage.spawnEffect(stonePrefab(colour), { at, z: PROP_FLY, sound: FISH_MUSIC_PROP, run });
    this.stage.spawnEffect(prefab('prefab_drop_prop_txt'), {
      at: { x: at.x, y: at.y + 20 * fit },
      z: PROP_FLY,
      show: fill(GropPropTxt, caption => caption.refresh([{ ...new KKRICHTXTINFO(), text: '三晶石x1' }])),
      run: goesAfter(2.4),
    });
  }

  private onWorldBossStoneAward(userId: number, amount: number): void {
    if (!(amount > 0)) return;
    const mine = userId === AccountModel.myId;
    const sounds = sequence(
      wait(1.2),
      call(() => MusicUtil.playEffectMusic(FIHS_WORLD_BOSS_STONE)),
    );
    const show = fill(WorldBossStoneBingo, view => {
      if (mine) view.updateAddMoney(amount, COLOURS.length, STAGE);
      else view.updateMoney(amount);
      for (const colour of COLOURS) this.setStone(colour, view, mine);
    });
    this.award(userId, 'world_boss_stone_award', STONE_AWARD, { show, run: mine ? sounds : goesAfter(OTHERS_STAY) });
  }
  /** Adds a stone to its award, so that it moves with the award. */
  private setStone(colour: number, view: WorldBossStoneBingo, mine: boolean): void {
    const award = view.node;
    const socket = award.toLocal(view.getStoneWorldPos(colour));
    if (!mine) {
      const show = (stone: Node): void => {
        award.add(stone).setPosition(socket.x, socket.y);
        stone.scale = ON_AWARD.size;
      };
      return this.stage.spawnEffect(stonePrefab(colour), { wanted: () => award.valid, show });
    }
    const joins = call(stone => {
      const { x, y } = award.toLocal(stone);
      stone.scale /= award.scale;
      award.add(stone).setPosition(x, y);
    });
    const flies = parallel(ease(curve.in(3), moveTo(STAGE, socket.x, socket.y)), scaleTo(STAGE, ON_AWARD.size));
    this.stage.spawnEffect(stonePrefab(colour), {
      at: GameConfig.posStone[colour],
      z: ON_AWARD.z,
      show: () => dispatchEvent(AppEvent.NTF_UPDATE_WORLD_BOSS_STONE, -1),
      run: sequence(takesOff, wait(STAGE * colour), joins, flies, lands, goesAfter(6 - STAGE * colour)),
    });
  }

  private onWorldBossDamageBingo(damage: number): void {
    const tally = (): void =>
      this.inMiddle(
        'world_boss_damage',
        fill(WorldBossDamageBingo, view => view.setDamage(damage)),
      );
    Moment.last(this.stage.node, DYING + 0.5);
    this.stage.node.run(sequence(wait(DYING), call(tally)));
  }
  /** Shows the result of the fight for this player: 1 with a ticket for the draw, 2 without. */
  private onWorldBossBingo(result: 1 | 2): void {
    this.inMiddle(result === 1 ? 'world_boss_succeed_bingo' : 'world_boss_fail_bingo');
  }
  private inMiddle(name: string, show?: (node: Node) => void): void {
    const arrived = (node: Node): void => {
      this.podium.judge(node);
      show?.(node);
    };
    const [at, sound] = [this.stage.middle, FISH_MUSIC_EFFCT_AWARD];
    this.stage.spawnEffect(bossPrefab(name), { at, z: BOSS_COMMING, takes: IN_MIDDLE, sound, watched: true, show: arrived });
  }

  private onWorldBossAward(userId: number, amount: number): void {
    const show = fill(WorldBossBingo, view => view.updateNum(amount));
    this.award(userId, 'hs_Bingo', DRAW_AWARD, { sound: FISH_MUSIC_EFFCT_AWARD, show });
  }
  /** Shows an award at the winner's turret. The player's next win doesn't remove it. */
  private award(userId: number, name: string, takes: Rect, { show, ...effect }: Effect): void {
    const seat = GameModel.seatOf(userId);
    if (seat === null) return;
    const at = this.stage.before(seat, 150);
    const arrived = (node: Node): void => {
      this.stage.standBefore(seat, node, takes);
      show?.(node);
    };
    if (at) this.stage.spawnEffect(bossPrefab(name), { ...effect, at, z: BINGGO, size: this.stage.winSize(seat), show: arrived });
  }
}

import { random } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Moment } from '../../../Common/Moment.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import {
  ARMS_STATE,
  type AwardMap,
  ENUM_FISH_HIT_STATE,
  ENUM_FISH_KIND,
  ENUM_WEAPON,
  FISH,
  FISH_FAMILIES,
  type KKCATCHFISHINFO,
  KKMINIBINGOINFO,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { FishEntity } from '../../../FishEntity.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { fishOf, getFishPos } from '../Fish/finding.ts';
import type { GameLayer } from '../GameLayer.ts';
import type { Bingo } from '../Room/layers.ts';
import { seatOf } from '../Room/table.ts';
import { _fishDieEffect } from './blasts.ts';

const BLASTING = FISH_FAMILIES.blasts;
/** Art ids of fish that open a mini-game. */
const PLAYFUL = [FISH.FORTUNE_CAT, FISH.RIDDLE, FISH.ELF, FISH.MOON_CAKE];
/** Kinds of fish that carry another one: the win celebrates the one inside. */
const WRAPPED = [ENUM_FISH_KIND.crown, ENUM_FISH_KIND.bubble, ENUM_FISH_KIND.king];

/** Seconds between the deaths of one catch. */
const APART = 0.04;
/** Seconds within which a celebration has begun: whatever the win has brought besides comes after it. */
const SOON = 0.5;

const valid = (id: number): FishEntity | null => (GameEntityModel.checkFishValid(id) ? fishOf(id) : null);
/** Chips, or shells where there are none. */
const worth = (award: AwardMap | undefined): number => award?.c || award?.o || 0;

interface Death {
  seat: number;
  award?: AwardMap;
  /** Seconds until it dies. */
  delay?: number;
  /** The dragon dies in its own way. */
  special?: boolean;
  /** Tickets of the prize pool. */
  tickets?: number;
}

/** Ends a caught fish: it stops at once and dies after the delay, with everything that it drops. */
function _fishDie(field: GameLayer, fish: FishEntity, { seat, award, delay = 0, special = false, tickets = 0 }: Death): void {
  const at = getFishPos(fish.id);
  const { fishData, kind } = fish;
  fish.flyTo = seat;
  fish.bDie = true;
  if (fish.type === FISH.HARPOON) loadHarpoon(field, seat);
  const end = (): void => {
    fish.die(special && fish.type === FISH.DRAGON);
    if (!fishData) return;
    const { effects } = field;
    if (award) {
      effects?.createMoney(seat, at, award.c ?? 0, fishData.moneytype, kind, tickets);
      effects?.createProps(seat, at, award);
    }
    if (fishData.particle) effects?.showFishParticle(seat, at, fishData.particle);
  };
  if (delay) field.scheduleOnce(end, delay);
  else end();
}

function loadHarpoon(field: GameLayer, seat: number): void {
  const u = GameModel.getUserIdByRealSeat(seat);
  if (seat !== GameModel.myRealSeat && !RobotModel.isMyRobot(u)) return;
  field.scheduleOnce(() => dispatchEvent(AppEvent.REQ_LAUNCH_ARMS, { u, a: ARMS_STATE.load }), 0.8);
}

function celebrate(
  field: GameLayer,
  fish: FishEntity,
  caught: KKCATCHFISHINFO,
  seat: number,
  fType: number,
  delay: number,
): void {
  const { bingo, health, score, name } = GameConfig.getFishConfigByType(fish.type);
  if (!bingo || (caught.bt !== ENUM_WEAPON.BULLET && caught.bt !== ENUM_WEAPON.SPECIAL)) return;
  // fish that take others along are celebrated with the whole catch
  const own = caught.hitFall.find(fall => fall.fishId === caught.fishId);
  const takesOthers = fType >= FISH.LIGHTNING && fType <= FISH.KING;
  const panel: Bingo = {
    fType,
    fPos: getFishPos(fish.id),
    player: seat,
    userId: caught.userId,
    bingo,
    health: health ?? 0,
    score: score ?? 0,
    fishName: name ?? '',
    mul: caught.mul,
    co: takesOthers || !own ? worth(caught.changeHitAward) : worth(own.hitAward),
    isCrown: fish.kind === ENUM_FISH_KIND.crown,
    isKing: fish.kind === ENUM_FISH_KIND.king,
  };
  if (caught.userId === AccountModel.myId) Moment.last(field.node, delay + SOON);
  field.scheduleOnce(() => field.effects?.fishBinggo(panel), APART + delay);
}

/** Plays the voice of a dying fish, with the chance that its row gives. */
function speak(field: GameLayer, type: number): void {
  const { audio, audior } = GameConfig.getFishConfigByType(type);
  if (!audio || !audior || Math.floor(random() * 100) > audior) return;
  field.scheduleOnce(() => MusicUtil.playEffectMusic(`music/${audio.split('.')[0]}`), 0.5);
}

/** The server has decided a catch: everybody at the table sees it. */
export function showCatch(field: GameLayer, caught: KKCATCHFISHINFO): void {
  const seat = seatOf(caught.userId);
  if (seat === null) return;
  for (const id of caught.fishList) field.fish._dieList.add(id);
  if (caught.wh) return fishCatchByWarhead(field, caught, seat);
  const fish = valid(caught.fishId);
  if (!fish) return;
  field.gift.checkShowNoviceGiftPack(caught);

  const { type, kind } = fish;
  const { effects } = field;
  const at = getFishPos(fish.id);
  const bossDelay = type === FISH.DRAGON && caught.fishList.length ? 2.8 : 0;
  const look = WRAPPED.includes(kind) ? fish.subType : type;
  const { res = 0, shake } = GameConfig.getFishConfigByType(type);
  const cards = caught.changeHitAward.ec;

  celebrate(field, fish, caught, seat, look, bossDelay);
  if (caught.tag === ENUM_FISH_HIT_STATE.kSeckill) effects?.showFishSeckillEffect(at, seat);
  if (PLAYFUL.includes(res))
    GameModel.setMiniBingoInfo(
      seat,
      Object.assign(new KKMINIBINGOINFO(), { posx: at.x, posy: at.y, player: seat, uid: caught.userId }),
    );
  if (FISH_FAMILIES.tickets.includes(look) && cards > 0) effects?.showFoCardComeing({ num: cards, player: seat });
  if (shake) CommonUtil.doShakeAnimation(field.node, 2, 0.04, 10 * WindowUtil.SCALE_FIT, 10 * WindowUtil.SCALE_FIT);
  speak(field, type);

  const others = caught.hitFall.filter(fall => fall.fishId !== fish.id && GameEntityModel.checkFishValid(fall.fishId));
  const chained = BLASTING.includes(type) || type === FISH.DRAGON ? others : [];
  _fishDieEffect(
    field,
    look,
    at,
    chained.map(fall => fall.fishId),
    bossDelay,
  );

  const wave = BLASTING.includes(type) ? 1 : type === FISH.DRAGON ? 1.7 : 0;
  for (const [k, { fishId, hitAward, goldPool }] of caught.hitFall.entries()) {
    const one = valid(fishId);
    if (!one) continue;
    if (one === fish && type === FISH.HARPOON) _fishDie(field, one, { seat });
    else {
      const delay = one === fish ? (look === FISH.LIGHTNING ? 1.2 : 0) : wave + APART * k;
      _fishDie(field, one, { seat, award: hitAward, delay, special: bossDelay > 0, tickets: goldPool });
    }
  }
}

function fishCatchByWarhead(field: GameLayer, caught: KKCATCHFISHINFO, seat: number): void {
  for (const [k, { fishId, hitAward }] of caught.hitFall.entries()) {
    const one = valid(fishId);
    if (one) _fishDie(field, one, { seat, award: hitAward, delay: APART * k });
  }
  const { userId, changeHitAward: award, wh } = caught;
  if (userId === AccountModel.myId && award.ec > 0) field.effects?.showFoCardComeing({ num: award.ec, player: seat });
  const panel = { player: seat, userId, co: worth(award) + (wh.g ?? 0), award: wh.a ?? 0 };
  if (userId === AccountModel.myId) Moment.last(field.node, 0.5 + SOON);
  field.scheduleOnce(() => field.effects?.fishWarheadBinggo(panel), 0.5);
}

/** The world boss dies in its place. */
export function removeBoss(field: GameLayer, id: number): void {
  const fish = fishOf(id);
  if (!fish) return;
  const at = getFishPos(id);
  fish.bDie = true;
  fish.die(false);
  if (fish.fishData?.particle) field.effects?.showFishParticle(GameModel.myRealSeat, at, fish.fishData.particle);
}

export function dropProps(field: GameLayer, userId: number, fishId: number, award: AwardMap): void {
  const seat = seatOf(userId);
  if (seat !== null && GameEntityModel.checkFishInList(fishId)) field.effects?.createProps(seat, getFishPos(fishId), award);
}

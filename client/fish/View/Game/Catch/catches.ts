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
import { _fishDieEffect } from './blasts.ts';

/** Differences between the catch of a special fish and any other catch. */
interface Special {
  /** Whether the celebration shows the total of all fish in this catch. */
  sharesWin?: boolean;
  /** Seconds until the fish disappears. */
  lasts?: number;
  /** Seconds until the other fish in this catch start to disappear. */
  strikes?: number;
  /** Seconds between the catch and its celebration, if there are other fish in the catch. */
  rages?: number;
  /** Whether the fish drops nothing. */
  isEmpty?: boolean;
  opensGame?: boolean;
  bringsTickets?: boolean;
}
const ORDINARY: Special = {};
const all = (types: number[], special: Special) => Object.fromEntries(types.map(type => [type, special]));
const SPECIAL: Record<number, Special | undefined> = {
  [FISH.LIGHTNING]: { sharesWin: true, strikes: 1, lasts: 1.2 },
  [FISH.ICE]: { sharesWin: true, strikes: 1 },
  [FISH.BOMB]: { sharesWin: true, strikes: 1 },
  [FISH.DRAGON]: { strikes: 1.7, rages: 2.8 },
  [FISH.HARPOON]: { isEmpty: true },
  ...all([FISH.ELF, ...FISH_FAMILIES.cats, FISH.MOON_CAKE, FISH.RIDDLE], { opensGame: true }),
  ...all(FISH_FAMILIES.tickets, { bringsTickets: true }),
};
/** Fish that carry another fish. The celebration shows the fish inside. */
const WRAPPED = [ENUM_FISH_KIND.crown, ENUM_FISH_KIND.bubble, ENUM_FISH_KIND.king];

/** Seconds between the fish of one catch. */
const APART = 0.04;
/** Seconds after which the celebration has started. Other dialogs have to wait until then. */
const SOON = 0.5;

const valid = (id: number): FishEntity | null => (GameEntityModel.checkFishValid(id) ? fishOf(id) : null);
/** The number of chips, or of shells if there are no chips. */
const worth = (award: AwardMap | undefined): number => award?.c || award?.o || 0;

interface Death {
  seat: number;
  award?: AwardMap;
  /** Seconds until the fish disappears. */
  delay?: number;
  /** Whether to play the special animation of the dragon. */
  special?: boolean;
  /** Number of tickets for the prize pool. */
  tickets?: number;
}

/** Removes a caught fish. It stops immediately, and disappears after the delay. Then its awards fly to the player. */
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
  const own = caught.hitFall.find(fall => fall.fishId === caught.fishId);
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
    co: SPECIAL[fType]?.sharesWin || !own ? worth(caught.changeHitAward) : worth(own.hitAward),
    isCrown: fish.kind === ENUM_FISH_KIND.crown,
    isKing: fish.kind === ENUM_FISH_KIND.king,
  };
  if (caught.userId === AccountModel.myId) Moment.last(field.node, delay + SOON);
  field.scheduleOnce(() => field.effects?.fishBinggo(panel), APART + delay);
}

/** Plays the sound of a caught fish, with the probability from the fish table. */
function speak(field: GameLayer, type: number): void {
  const { audio, audior } = GameConfig.getFishConfigByType(type);
  if (!audio || !audior || Math.floor(random() * 100) > audior) return;
  field.scheduleOnce(() => MusicUtil.playEffectMusic(`music/${audio.split('.')[0]}`), 0.5);
}

/** Shows a catch that the server has confirmed. All players at the table see it. */
export function showCatch(field: GameLayer, caught: KKCATCHFISHINFO): void {
  const seat = GameModel.seatOf(caught.userId);
  if (seat === null) return;
  for (const id of caught.fishList) field.fish._dieList.add(id);
  if (caught.wh) return fishCatchByWarhead(field, caught, seat);
  const fish = valid(caught.fishId);
  if (!fish) return;
  field.gift.checkShowNoviceGiftPack(caught);

  const { type, kind } = fish;
  const { effects } = field;
  const at = getFishPos(fish.id);
  const look = WRAPPED.includes(kind) ? fish.subType : type;
  const { strikes = 0, rages = 0, isEmpty, opensGame } = SPECIAL[type] ?? ORDINARY;
  const { lasts = 0, bringsTickets } = SPECIAL[look] ?? ORDINARY;
  const bossDelay = caught.fishList.length ? rages : 0;
  const tickets = caught.changeHitAward.ec;

  celebrate(field, fish, caught, seat, look, bossDelay);
  if (caught.tag === ENUM_FISH_HIT_STATE.kSeckill) effects?.showFishSeckillEffect(at, seat);
  if (opensGame)
    GameModel.setMiniBingoInfo(
      seat,
      Object.assign(new KKMINIBINGOINFO(), { posx: at.x, posy: at.y, player: seat, uid: caught.userId }),
    );
  if (bringsTickets && tickets > 0) effects?.showFoCardComeing({ num: tickets, player: seat });
  if (GameConfig.getFishConfigByType(type).shake)
    CommonUtil.doShakeAnimation(field.node, 2, 0.04, 10 * WindowUtil.SCALE_FIT, 10 * WindowUtil.SCALE_FIT);
  speak(field, type);

  const others = caught.hitFall.map(fall => fall.fishId).filter(id => id !== fish.id && GameEntityModel.checkFishValid(id));
  _fishDieEffect(field, look, at, strikes ? others : [], bossDelay);

  for (const [k, { fishId, hitAward, goldPool }] of caught.hitFall.entries()) {
    const one = valid(fishId);
    if (!one) continue;
    if (one === fish && isEmpty) _fishDie(field, one, { seat });
    else {
      const delay = one === fish ? lasts : strikes + APART * k;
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

/** Called when the sea god was defeated. */
export function removeBoss(field: GameLayer, id: number): void {
  const fish = fishOf(id);
  if (!fish) return;
  const at = getFishPos(id);
  fish.bDie = true;
  fish.die(false);
  if (fish.fishData?.particle) field.effects?.showFishParticle(GameModel.myRealSeat, at, fish.fishData.particle);
}

export function dropProps(field: GameLayer, userId: number, fishId: number, award: AwardMap): void {
  const seat = GameModel.seatOf(userId);
  if (seat !== null && GameEntityModel.checkFishInList(fishId)) field.effects?.createProps(seat, getFishPos(fishId), award);
}

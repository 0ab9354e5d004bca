import { call, fadeOut, type Node, sequence } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import type { GameLayer } from '../GameLayer.ts';
import { endAutoFire } from './autoFire.ts';
import { skillFactor } from './prices.ts';

interface Cheaper {
  multiple?: number;
  power?: number;
  /** Whether the player can pay for a shot after this change. */
  pays: boolean;
}

/**
 * Finds a cheaper shot for a player who doesn't have enough chips. It is the highest multiple that the player can pay for, or
 * else the lowest one with less power. `factor` is the price factor of the active skill.
 */
export function cheaperShot(userId: number, chips: number, factor: number): Cheaper {
  const affordable = GameModel.getMul(0, factor, userId);
  if (affordable !== null) return { multiple: affordable, pays: true };
  const room = HallModel.getRoomInfoById(GameModel.getMyRoomId());
  if (!room) return { pays: false };
  const { canon_mul, canon_pow } = GameModel.getPlayerBoardInfoById(userId);
  const [lowest] = room.multiple;
  const multiple = canon_mul > lowest ? lowest : undefined;
  if (canon_pow > room.power[0])
    for (let power = canon_pow; power >= 1; power--) if (chips >= lowest * factor * power) return { multiple, power, pays: true };
  return { multiple, pays: false };
}

/** Seconds until a hint has faded out. */
const HINT = 2;

function showHint(hint: Node | null): void {
  if (!hint) return;
  hint.stopAll();
  hint.opacity = 255;
  hint.active = true;
  const away = call(() => {
    hint.active = false;
  });
  hint.run(sequence(fadeOut(HINT), away));
}

/**
 * Called when this player doesn't have enough chips for a shot. `explicit` is true if the player has touched the field, and false
 * for automatic shots of a skill.
 */
export function fireNotEnough(field: GameLayer, explicit: boolean): void {
  const { myLock } = field;
  const { multiple, power, pays } = cheaperShot(AccountModel.myId, ViewModel.myCurShowChip, skillFactor(myLock));
  if (multiple !== undefined) dispatchEvent(AppEvent.REQ_SWITCH_BARREL, multiple);
  if (power !== undefined) dispatchEvent(AppEvent.REQ_SWITCH_POWER, power);
  if (pays) return showHint(power === undefined ? field.imgHint : field.imgHintPow);
  if (myLock?.node.active) {
    myLock.hideLock();
    myLock.resetFishId();
  }
  field.onInitiativeStopFire();
  endAutoFire();
  offerHelp(field, explicit);
}

/**
 * Tells the server that the player is bankrupt. If the server already knows, it offers the daily gift pack, unless there is
 * relief money.
 */
export function offerHelp(field: GameLayer, explicit: boolean): void {
  const { myLock } = field;
  if (myLock?.node.active && !explicit) {
    // otherwise a skill would repeat this with each shot
    if (myLock.bankruptcntReq) return;
    myLock.bankruptcntReq = true;
  }
  if (!ViewModel.isShowBankruptIcon) dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, true);
  else if (!GameModel.isHaveRelief) field._beanNotEnoughDeal();
}

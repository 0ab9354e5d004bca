import type { MainLayer } from '../../../MainLayer.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { EffectsDelegate, FieldDelegate } from './layers.ts';

/** Passes the questions and wishes of one layer on to another. */
export const roomDelegate = (room: MainLayer): FieldDelegate & EffectsDelegate => ({
  getTurretPos: seat => room.seats.getTurretPos(seat),
  getTurretRotation: seat => room.seats.getTurretRotation(seat),
  turretFire: (...shot) => room.seats.turretFire(...shot),
  rotateMyTurret: point => room.seats.rotateMyTurret(point),
  getTurretShadowCount: seat => room.seats.getTurretShadowCount(seat),
  getTurretOtherCount: seat => room.seats.getTurretOtherCount(seat),
  setTurretShadowVisible: (seat, visible) => room.seats.setTurretShadowVisible(seat, visible),
  setTurretOtherVisible: (seat, visible) => room.seats.setTurretOtherVisible(seat, visible),
  rotateMyArms: (seat, point) => room.seats.rotateMyArms(seat, point),
  fireArms: (seat, point) => room.seats.fireArms(seat, point),
  getArmsState: seat => room.seats.getArmsState(seat),
  playSkillAction: (seat, skill) => room.seats.playSkillAction(seat, skill),
  removeSkillAction: seat => room.seats.removeSkillAction(seat),
  getHeadWordPos: seat => room.seats.getHeadWordPos(seat),

  createMoney: (...drop) => room.effects.createMoney(...drop),
  createProps: (...drop) => room.effects.createProps(...drop),
  noviceGiftAction: from => room.effects.noviceGiftAction(from),
  fishBinggo: bingo => room.effects.fishBinggo(bingo),
  fishWarheadBinggo: bingo => room.effects.fishWarheadBinggo(bingo),
  showFoCardComeing: cards => room.effects.showFoCardComeing(cards),
  showFishSeckillEffect: (at, seat) => room.effects.showFishSeckillEffect(at, seat),
  showFishParticle: (seat, at, particle) => room.effects.showFishParticle(seat, at, particle),
  playSkillState: (seat, skill) => room.effects.playSkillState(seat, skill),
  playSummonAction: (seat, to) => room.effects.playSummonAction(seat, to),
  playBossSummonAction(to) {
    room.effects.playCommonSummonAction(room.actionLayer.toLocal(GameModel.worldBossHandPos), to, 0.5);
  },
});

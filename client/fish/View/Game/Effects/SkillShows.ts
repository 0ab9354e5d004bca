import { call, moveTo, Node, type ParticleData, Particles, type Point, removeSelf, sequence, wait } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { goesAfter } from '../../../Common/motions.ts';
import { ENUM_ZORDER, SKILL_ID } from '../../../Core/AppDef.ts';
import {
  FISH_MUSIC_USE_CARD_CALL,
  FISH_MUSIC_USE_CARD_ICE,
  FISH_MUSIC_USE_CARD_LOCAK,
  FISH_MUSIC_USE_CARD_SPEED,
} from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { RoleSkillStateEffect } from '../Role/RoleSkillStateEffect.ts';
import { SeatNodes } from '../Role/SeatNodes.ts';
import { viewOf } from '../Room/layers.ts';
import type { Member } from '../RoomLayer.ts';
import { centred, Spot } from '../Spot.ts';
import type { EffectStage } from './EffectStage.ts';

const { BINGGO } = ENUM_ZORDER;
const BADGE = centred(48, 30);

/** Animation and sound of each skill that starts at a seat. */
const SKILLS: Record<number, [animation: string, sound: string]> = {
  [SKILL_ID.ac]: ['vorn_collimation', FISH_MUSIC_USE_CARD_LOCAK],
  [SKILL_ID.fc]: ['vorn_freeze', FISH_MUSIC_USE_CARD_ICE],
  [SKILL_ID.cc]: ['vorn_call', FISH_MUSIC_USE_CARD_CALL],
  [SKILL_ID.sc]: ['vorn_power', FISH_MUSIC_USE_CARD_SPEED],
};

/** Shows that a skill has started. */
export class SkillShows implements Member {
  skillStateEffect!: () => Node;
  private _skillStateNode: SeatNodes;

  constructor(private stage: EffectStage) {
    this._skillStateNode = new SeatNodes(stage.layer);
  }

  clear(): void {
    this._skillStateNode.clear();
  }

  playSkillState = (seat: number, skill: SKILL_ID): void => {
    const [animation, sound] = SKILLS[skill] ?? [];
    if (!animation) return;
    MusicUtil.playEffectMusic(sound);
    this._skillStateNode.remove(seat);
    const at = this.stage.before(seat, 100);
    if (!at) return;
    const badge = this.skillStateEffect();
    this.stage.node.add(badge);
    Spot.of(badge).standNear(at, BADGE);
    this._skillStateNode.put(seat, badge);
    viewOf<RoleSkillStateEffect>(badge).play(animation);
    badge.run(
      sequence(
        wait(4),
        call(() => this._skillStateNode.remove(seat)),
      ),
    );
  };

  playSummonAction = (seat: number, to: Point): void => {
    const from = this.stage.before(seat, 0);
    if (from) this.playCommonSummonAction(from, to);
  };
  /** Shows a trail of light from the hand of the sea god to the fish that is called. */
  playBossSummonAction = (to: Point): void => {
    this.playCommonSummonAction(this.stage.node.toLocal(GameModel.worldBossHandPos), to, 0.5);
  };
  /** Shows a trail of light to the position where the fish will appear. */
  playCommonSummonAction = (from: Point, to: Point, seconds = 1): void => {
    const fly = this.stage.layer.whileHere<ParticleData>(sparks => {
      const trail = new Node();
      const particles = trail.addComponent(new Particles());
      particles.asset = sparks;
      trail.setPosition(from.x, from.y);
      this.stage.node.add(trail, BINGGO);
      trail.run(
        sequence(
          moveTo(seconds, to.x, to.y),
          call(() =>
            this.stage.spawnEffect('game/prefabVORN/prefab_skill_call', {
              at: to,
              z: BINGGO,
              run: goesAfter(1),
            }),
          ),
          // the trail fades out behind the flash
          wait(0.4),
          removeSelf(),
        ),
      );
    });
    CommonUtil.loadParticle('game/particleVORN/Call_Particle', fly);
  };
}

import { call, fadeIn, fadeOut, forever, instantiate, type Node, type Point, type Sprite, sequence, wait } from '#engine';
import type { KKUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { goesAfter } from '../../../Common/motions.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { type KKPLAYERBOARDINFO, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Member, RoomLayer } from '../RoomLayer.ts';
import { RoleInfo } from './RoleInfo.ts';
import { RoleSkillEffect } from './RoleSkillEffect.ts';
import { SeatNodes } from './SeatNodes.ts';
import type { SeatTurrets } from './SeatTurrets.ts';

/** Seconds for which an empty seat shows an invitation. */
const INVITES = 10;
const UNLOCKED = 'cannonUpAction';

/** The players at the table, and the panels around their turrets. */
export class SeatPlayers implements Member {
  roles: Node[] = [];
  waitIcons: Sprite[] = [];
  skillUseEffect!: () => Node;

  private _skillEffectNode: SeatNodes;
  private _playerAntiNode: SeatNodes;

  constructor(
    private layer: RoomLayer,
    private turrets: SeatTurrets,
  ) {
    this._skillEffectNode = new SeatNodes(layer);
    this._playerAntiNode = new SeatNodes(layer);
  }

  enter(): void {
    for (const [place, role] of this.roles.entries()) {
      role.active = false;
      this.invite(place);
    }
  }
  clear(): void {
    for (const [place, role] of this.roles.entries()) {
      role.active = false;
      this.stopInviting(place);
    }
    this._skillEffectNode.clear();
    this._playerAntiNode.clear();
  }

  private panel = (seat: number): RoleInfo | null => this.roles[GameConfig.getTopoSeat(seat)]?.get(RoleInfo) ?? null;

  // ---- joining and leaving

  initPlayerInfo = (seat: number, user: KKUSERINFO): void => {
    const place = GameConfig.getTopoSeat(seat);
    const role = this.roles[place];
    if (role && !role.active) {
      this.stopInviting(place);
      role.active = true;
      this.turrets.holders[place].active = true;
    }
    this.updatePlayerInfo(seat, user);
  };
  updatePlayerInfo(seat: number, user: KKUSERINFO): void {
    this.panel(seat)?.updateInfo(user);
    this.turrets.updateTurret(seat, user.battery);
    this.onPlayerScore(seat, user);
  }
  /** Removes a player. The turret is only hidden, so that it doesn't have to load again for the next player. */
  vacate(seat: number): void {
    const place = GameConfig.getTopoSeat(seat);
    this.panel(seat)?.delDetail();
    if (this.roles[place]) this.roles[place].active = false;
    if (this.turrets.holders[place]) this.turrets.holders[place].active = false;
    dispatchEvent(AppEvent.NTF_DEL_PLAYER_BROKEN_ICON, seat);
    dispatchEvent(AppEvent.NTF_DELETE_MIN_GAME_BIGO, seat);
    GameModel.setCommonMiniGameIn(seat, false);
    this.invite(place);
    this.removeSkillAction(seat);
    this._playerAntiNode.remove(seat);
  }

  private invite(place: number): void {
    const icon = this.waitIcons[place]?.node;
    if (!icon) return;
    this.stopInviting(place);
    icon.active = true;
    icon.opacity = 0;
    icon.run(forever(sequence(fadeIn(1), fadeOut(1))));
    icon.run(
      sequence(
        wait(INVITES),
        call(() => this.stopInviting(place)),
      ),
    );
  }
  private stopInviting(place: number): void {
    const icon = this.waitIcons[place]?.node;
    if (!icon) return;
    icon.stopAll();
    icon.active = false;
  }

  /** Position of the portrait in the window. */
  getHeadWordPos = (seat: number): Point | null =>
    this.roles[GameConfig.getTopoSeat(seat)]?.child('role_head_default')?.toWorld() ?? null;

  // ---- amounts and marks

  onPlayerScore = (seat: number, user: KKUSERINFO): void => {
    const panel = this.panel(seat);
    panel?.setChipNum(GameModel.getUserBeanNum(user.user_id));
    panel?.setConchNum(user.conch);
  };
  onPlayerMultiple = (seat: number, multiple: number, animate: boolean): void => {
    this.panel(seat)?.updateMul(multiple);
    if (animate) this.flash(seat, 1);
  };
  onPlayerPower(seat: number, power: number, animate: boolean): void {
    this.panel(seat)?.updatePow(power);
    if (animate) this.flash(seat);
  }
  private flash(seat: number, z?: number): void {
    this.layer.load('game/prefabVORN/prefab_mul_change_effect', prefab => {
      const turret = this.turrets.holderOf(seat);
      if (!turret) return;
      const light = instantiate(prefab);
      light.y -= 50;
      turret.add(light, z);
      light.run(goesAfter(0.5));
    });
  }
  onPlayerUnlockMul = (seat: number, _multiple: number): void => {
    this.layer.load('game/prefabVORN/prefab_CannonLeverup', prefab => {
      const turret = this.turrets.holderOf(seat);
      if (!turret) return;
      turret.child(UNLOCKED)?.destroy();
      const light = instantiate(prefab);
      light.name = UNLOCKED;
      turret.add(light, 2);
    });
  };
  onPlayerAntiAddict = (seat: number, { rest, antia }: KKPLAYERBOARDINFO): void => {
    this._playerAntiNode.remove(seat);
    if (!rest && !antia) return;
    dispatchEvent(AppEvent.NTF_DEL_PLAYER_BROKEN_ICON, seat);
    this._playerAntiNode.load(seat, `game/prefabVORN/prefab_${rest ? 'Rest' : 'fangchenmi'}`, mark =>
      this.turrets.atTurret(seat, mark),
    );
  };

  playSkillAction = (seat: number, skill: SKILL_ID): void => {
    this.removeSkillAction(seat);
    const node = this.skillUseEffect();
    this._skillEffectNode.put(seat, node);
    this.turrets.atTurret(seat, node, -1);
    const light = node.get(RoleSkillEffect);
    if (skill === SKILL_ID.ac && light) {
      light.dragLock.node.active = true;
      light.playLockEffect();
    } else if (skill === SKILL_ID.sc && light) {
      light.dragSpeed.node.active = true;
      light.playSpeedEffect();
    }
  };
  removeSkillAction = (seat: number): void => {
    this._skillEffectNode.remove(seat);
  };
}

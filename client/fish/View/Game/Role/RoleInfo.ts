import { Component, instantiate, isValid, type Label, type Node, now, resources, type Sprite, type TouchEvent } from '#engine';
import { Avatar } from '#main/Common/Avatar';
import type { KKUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { closesPanel } from '../closesPanel.ts';
import { overRoom } from '../Room/layers.ts';
import { RoleInfoDetail } from './RoleInfoDetail.ts';

const ATLAS = 'game/roleVORN/fish_role';
const DETAIL = 'game/prefabVORN/prefab_game_userinfo';
const OWN_DIGITS = 0xffd84a;
/** From this amount on, there isn't enough space for all digits of the player's money. */
const LONG = 1e9;

/** The panel of a player, with portrait, money, and labels of the turret. */
export class RoleInfo extends Component {
  headNode!: Node;
  lblChip!: Label;
  lblConch!: Label;
  mulNode!: Node;
  spPow!: Sprite;
  turretTouch!: Node;
  roleBar!: Node;
  /**
   * Parts that are made of brass for this player and of steel for the others. `picture` is the name without "_own" or "_other".
   */
  trims: { sprite: Sprite; picture: string }[] = [];

  userInfo: KKUSERINFO | null = null;
  roleDetail: Node | null = null;
  private openedAt = 0;
  chipNum = 0;
  conchNum = 0;
  isMyRole = false;

  override onLoad(): void {
    super.onLoad();
    const look = (touch: TouchEvent): void => this.hideDetail(touch);
    hearWhileAlive(this, {
      NTF_GAME_LAYER_TOUCH_START: look,
      NTF_GAME_LAYER_TOUCH_END: look,
    });
  }
  override onDisable(): void {
    super.onDisable();
    if (this.roleDetail?.valid) this.roleDetail.active = false;
  }

  updateInfo(user: KKUSERINFO): void {
    this.userInfo = user;
    if (user.avatarurl) this.headNode.get(Avatar)?.refresh(user.user_id, user.avatarurl, user.avatar);
    if (user.user_id !== AccountModel.myId || this.isMyRole) return;
    this.isMyRole = true;
    for (const { sprite, picture } of this.trims) sprite.frame = `${picture}_own`;
    this.lblChip.node.color = OWN_DIGITS;
  }
  setChipNum(amount: number): void {
    if (!Number.isFinite(amount)) return;
    this.chipNum = amount;
    if (this.isMyRole) ViewModel.myCurShowChip = amount;
    const whole = this.isMyRole && amount < LONG;
    this.lblChip.text = whole ? MoneyUtil.thousandFormat(amount) : MoneyUtil.getCalculateMoney(amount);
  }
  setConchNum(amount: number): void {
    if (!Number.isFinite(amount)) return;
    this.conchNum = amount;
    this.lblConch.text = MoneyUtil.getCalculateMoney(amount);
  }

  updateMul(multiple: number): void {
    this.mulNode.destroyChildren();
    const digits = CommonUtil.getImageLabel(ATLAS, multiple, `turret_rank_${this.isMyRole ? 'my' : 'oth'}{0}`);
    this.mulNode.add(digits.node);
  }
  updatePow(power: number): void {
    const frame = resources.atlas(ATLAS)?.get(`fish_role_pow_${power}_vorn`);
    if (frame) this.spPow.frame = frame;
  }

  onClickTurret(_event: TouchEvent, place: string): void {
    if (Number(place) === GameConfig.getTopoSeat(GameModel.myRealSeat)) dispatchEvent(AppEvent.NTF_SHOW_CHANGE_BATTERY_ITEM);
  }

  // ---- player details

  onClickHead(_event: TouchEvent, data: string): void {
    if (this.roleDetail) return this.showDetail();
    CommonUtil.loadPrefab(DETAIL, prefab => {
      // the player may have tapped twice, or the other player may have left
      if (!isValid(this) || this.roleDetail || !this.node.active) return;
      const place = Number(data);
      const toLeft = place === 1 || place === 2;
      const down = place > 1;
      const detail = instantiate(prefab);
      const height = this.roleBar.height;
      detail.get(RoleInfoDetail)?.growFrom(toLeft ? 1 : 0, down ? 1 : 0);
      const { x, y } = this.node.toWorld({ x: toLeft ? -30 : 30, y: down ? -height - 10 : height + 10 });
      detail.setPosition(x, y);
      detail.scale = this.node.scale;
      this.roleDetail = detail;
      overRoom(this.node.parent, detail);
      this.showDetail();
    });
  }
  private showDetail(): void {
    this.openedAt = now();
    if (this.userInfo) this.roleDetail?.get(RoleInfoDetail)?.updateView(this.userInfo);
  }
  private hideDetail(touch: TouchEvent): void {
    if (!this.roleDetail || !this.roleBar.live) return;
    if (closesPanel(this.roleBar, this.openedAt, touch)) this.roleDetail.active = false;
  }
  delDetail(): void {
    this.roleDetail?.destroy();
    this.roleDetail = null;
  }
}

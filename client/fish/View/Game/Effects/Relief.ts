import { instantiate, moveTo, type Node, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ENUM_GIFT_ID, ENUM_GIFT_TYPE, ENUM_ZORDER, ENYM_INNER_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_BOMB_1 } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { FishSeckill } from '../FishEffect/FishSeckill.ts';
import { fieldToScreen } from '../positions.ts';
import { Amsl } from '../ReliefMoney/Amsl.ts';
import { SeatNodes } from '../Role/SeatNodes.ts';
import { seatOf } from '../table.ts';
import { Notices } from './Notices.ts';

const { BINGGO, PARTICLE } = ENUM_ZORDER;

/** Bursts that dying fish have in common. */
const BURSTS: Record<number, number> = {
  1: 20,
  2: 20,
  11: 20,
  12: 20,
  3: 21,
  13: 21,
  4: 23,
  5: 23,
  14: 23,
  15: 23,
  20: 20,
  21: 21,
  22: 22,
  23: 23,
};
/** Of shells, which look the same for everybody. */
const SHELLS = 23;

/** Players without money, and the bursts of dying fish. */
export class Relief extends Notices {
  /** Holds what marks a player without money. */
  addChildNode: Node | null = null;
  _brokeIconNode = new SeatNodes(this);
  /** The relief button, if it is there. */
  amslPrefab: Node | null = null;

  showFishParticle(seat: number, at: { x: number; y: number }, particle: number): void {
    const kind = BURSTS[particle];
    if (!kind) return;
    const metal = kind === SHELLS ? '' : `_${this._getGoldOrSliver(seat)}`;
    const sound = FISH_MUSIC_BOMB_1;
    this.spawnEffect(`game/prefabVORN/prefab_particle_coin_boom_${kind}${metal}`, { at: fieldToScreen(at), z: PARTICLE, sound });
  }
  showFishSeckillEffect(at: { x: number; y: number }, seat: number): void {
    const { x, y } = fieldToScreen(at);
    this.spawnEffect('game/prefabVORN/prefab_seckill', {
      at: { x, y: y + 50 * WindowUtil.SCALE_FIT },
      z: PARTICLE,
      show: node => node.get(FishSeckill)?.refreshView(seat),
    });
  }

  // ---- no money left

  /** The own player is out of money: relief, or the pack of the day. */
  fishCreateAlmsBtn(relief: { a?: number } | null): void {
    const seat = seatOf(AccountModel.myId);
    if (seat === null) return;
    ViewModel.isShowBankruptIcon = true;
    this.markBroke(seat, 150);
    if (!((relief?.a ?? 0) > 0)) {
      const pack = { nFstLevel: ENUM_GIFT_TYPE.everyDay, nSndLevel: ENUM_GIFT_ID.everyDay };
      dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: ENYM_INNER_TYPE.kInnerTypeGiftPack, ...pack });
      return;
    }
    this.load('game/prefabVORN/prefab_ReliefMoney', prefab => {
      const at = this.before(seat, 150);
      if (!at || !this.addChildNode || this.amslPrefab?.valid) return;
      const button = instantiate(prefab);
      this.amslPrefab = button;
      button.scale *= WindowUtil.SCALE_FIT;
      button.setPosition(at.x, at.y);
      this.addChildNode.add(button, BINGGO);
      button.get(Amsl)?.appear();
    });
  }
  fishPlayBorke({ u }: { u: number }): void {
    const seat = seatOf(u);
    if (u !== AccountModel.myId && seat !== null) this.markBroke(seat, 100);
  }
  /** A sign falls onto the turret. */
  private markBroke(seat: number, height: number): void {
    if (this._brokeIconNode.get(seat)) return;
    this._brokeIconNode.load(seat, 'game/prefabVORN/prefab_pochan_cannon', sign => {
      const from = this.before(seat, height);
      const turret = this.before(seat, 0);
      if (!from || !turret || !this.addChildNode) return this._brokeIconNode.remove(seat);
      sign.scale *= WindowUtil.SCALE_FIT;
      sign.setPosition(from.x, from.y);
      this.addChildNode.add(sign, BINGGO);
      sign.run(sequence(wait(0.1), moveTo(0.7, turret.x, turret.y)));
    });
  }

  deleteBrokeIcon({ u }: { u: number }): void {
    const seat = seatOf(u);
    if (seat !== null) this.delPlayerBrokenIcon(seat);
  }
  /** Without its sign the own player counts as solvent again, whichever way it went. */
  delPlayerBrokenIcon(seat: number): void {
    this._brokeIconNode.remove(seat);
    if (this.isMine(seat)) ViewModel.isShowBankruptIcon = false;
  }
  protected clearRelief(): void {
    this._brokeIconNode.clear();
    this.addChildNode?.destroyChildren();
    this.amslPrefab = null;
    ViewModel.isShowBankruptIcon = false;
    // a button that is gone can't be pressed: the relief has to be offered anew
    GameModel.isHaveRelief = false;
  }
}

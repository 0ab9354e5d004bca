import { instantiate, moveTo, type Node, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { WindowUtil } from '#main/Util/WindowUtil';
import { offerDailyPack } from '../../../Common/entrances.ts';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { Amsl } from '../FishEffect/Amsl.ts';
import { isAtTop } from '../positions.ts';
import { SeatNodes } from '../Role/SeatNodes.ts';
import type { Member } from '../RoomLayer.ts';
import type { EffectStage } from './EffectStage.ts';

const { BINGGO } = ENUM_ZORDER;
const CHEST = { x: -80, y: -48, width: 160, height: 138 };

/** Effects for players who have run out of money. */
export class Relief implements Member {
  /** Contains the signs at the turrets and the relief button. */
  addChildNode!: Node;
  private _brokeIconNode: SeatNodes;
  /** The relief button, while it is visible. */
  amslPrefab: Node | null = null;

  constructor(private stage: EffectStage) {
    this._brokeIconNode = new SeatNodes(stage.layer);
  }

  /** Offers relief money to this player, or else the daily gift pack. */
  fishCreateAlmsBtn = (relief: { a?: number } | null): void => {
    const seat = GameModel.seatOf(AccountModel.myId);
    if (seat === null) return;
    ViewModel.isShowBankruptIcon = true;
    this.markBroke(seat, 150);
    if (!((relief?.a ?? 0) > 0)) return offerDailyPack();
    this.stage.load('game/prefabVORN/prefab_ReliefMoney', prefab => {
      const at = this.stage.before(seat, 150);
      if (!at || this.amslPrefab?.valid || !ViewModel.isShowBankruptIcon) return;
      const button = instantiate(prefab);
      this.amslPrefab = button;
      button.scale *= WindowUtil.SCALE_FIT;
      button.setPosition(at.x, at.y);
      this.addChildNode.add(button, BINGGO);
      // on the turret, the sign would cover the chest
      this.stage.standBefore(seat, button, CHEST, 250);
      button.get(Amsl)?.appear();
      // otherwise the chest would have to give way to the buttons around the turret
      dispatchEvent(AppEvent.NTF_CLOSE_CHANGE_BATTERY_ITEM);
    });
  };
  fishPlayBorke = ({ u }: { u: number }): void => {
    const seat = GameModel.seatOf(u);
    if (u !== AccountModel.myId && seat !== null) this.markBroke(seat, 100);
  };
  /** Drops a sign onto the turret. */
  private markBroke(seat: number, height: number): void {
    if (this._brokeIconNode.get(seat)) return;
    this._brokeIconNode.load(seat, 'game/prefabVORN/prefab_pochan_cannon', sign => {
      const from = this.stage.before(seat, height);
      const turret = this.stage.before(seat, 0);
      if (!from || !turret) return this._brokeIconNode.remove(seat);
      sign.scale *= WindowUtil.SCALE_FIT;
      const purse = sign.child('purse');
      // at the top, the purse has to fit between the text and the drawers
      if (purse && isAtTop(seat)) Object.assign(purse, { y: -38, scale: 0.6 });
      sign.setPosition(from.x, from.y);
      this.addChildNode.add(sign, BINGGO);
      sign.run(sequence(wait(0.1), moveTo(0.7, turret.x, turret.y)));
    });
  }

  deleteBrokeIcon = ({ u }: { u: number }): void => {
    const seat = GameModel.seatOf(u);
    if (seat !== null) this.delPlayerBrokenIcon(seat);
  };
  /** Removes the sign. If it is that of this player, the player isn't bankrupt any more, and can't get relief money either. */
  delPlayerBrokenIcon = (seat: number): void => {
    this._brokeIconNode.remove(seat);
    if (!this.stage.isMine(seat)) return;
    ViewModel.isShowBankruptIcon = GameModel.isHaveRelief = false;
    this.removeButton();
  };
  removeButton = (): void => {
    this.amslPrefab?.destroy();
    this.amslPrefab = null;
  };
  clear(): void {
    this._brokeIconNode.clear();
    this.addChildNode.destroyChildren();
    this.amslPrefab = null;
    ViewModel.isShowBankruptIcon = false;
    // the button was removed, so relief money has to be offered again
    GameModel.isHaveRelief = false;
  }
}

import { DIALOG_ZORDER, ENUM_ID_DIALOG } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { LOGIN_PREFAB } from '#main/Core/BaseRes';
import { dispatchEvent, type EventRecord } from '#main/Event/EventWrapper';
import { prompt } from '../Common/prompt.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { PREFAB } from '../Core/AppRes.ts';
import { GameModel } from '../Models/GameModel.ts';
import { CommonMediator } from './CommonMediator.ts';
import { hallDialogs } from './hall.ts';

/** Opens and closes the dialogs of the hall. */
export class HallMediator extends CommonMediator {
  override onLoad(): void {
    super.onLoad();
    this.hear(AppEvent.VIEW_CLOSE_FORGE_DIALOG, () => {
      this.closeDialog(PREFAB.FORGE_STATE_VIEW);
      this.showForgeAward();
    });
    // this event follows each award, also if the player has closed the forge before the award arrived
    this.hear(AppEvent.NTF_UPDATE_USER_COIN, () => this.getDialogByPath(PREFAB.FORGE_VIEW) || this.showForgeAward());
    this.hear(BaseEvent.NTF_LOGIN_DIALOG, event => this.onLoginDialog(event.getUserData()));
    this.hear(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, event => {
      if (event.getUserData() === ENUM_ID_DIALOG.SETFACE) this.closeDialog(PREFAB.SET_FACE_VIEW);
    });
    this.hear(AppEvent.NTF_CLOSE_RETROACTIVE_DIALOG, () => this.closeDialog(PREFAB.SIGN_RETROACT));
    this.host(hallDialogs);
  }

  /** This message can interrupt a player who was firing in a room. */
  override onOpenAccountCommonDlg(event: EventRecord<'NTF_SHOW_COMMON_TIP'>): void {
    const row = { path: LOGIN_PREFAB.ACCOUNT_COMMON_TIP, z: DIALOG_ZORDER.third, wait: true, sudden: true, init: 'initData' };
    this.openDialog(row, event.getUserData());
  }

  /** Opens the account dialogs that belong to the hall. The login package opens the others. */
  private onLoginDialog(id: ENUM_ID_DIALOG): void {
    if (id === ENUM_ID_DIALOG.UPGRADEPROMPT) prompt('您当前为游客账号,请先升级账号');
    if (id === ENUM_ID_DIALOG.SETFACE) this.openDialog({ path: PREFAB.SET_FACE_VIEW }, null);
  }

  /** Shows an award that was held back until the player has seen the result of the forge. */
  private showForgeAward(): void {
    const award = GameModel.awardTaskInfoDelay;
    if (!award) return;
    GameModel.awardTaskInfo = award;
    GameModel.awardTaskInfoDelay = null;
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  }
}

/*
 * Turns events into the prompts, the waiting layer and the common dialogs of a scene. Dialogs are
 * loaded by the path of their prefab, and the event's data is handed to their component once the
 * node exists. The same path serves as the key for closing them. Prompts and the waiting layer
 * bypass this bookkeeping: they are instantiated here directly, so closing dialogs by path or node
 * doesn't touch them. Subclasses can move the prompts by overriding `placePrompt`.
 */
import { call, instantiate, moveBy, type Node, scene, sequence } from '#engine';
import { log, settings } from '#platform';
import type { AccountCommonDlg } from '../Common/AccountCommonDlg.ts';
import type { CommonErrorDlg } from '../Common/CommonErrorDlg.ts';
import { PromptTextBar } from '../Common/PromptTextBar.ts';
import { WaitingLayer } from '../Common/WaitingLayer.ts';
import { DIALOG_ZORDER } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { LOGIN_PREFAB, type LoginPrefab } from '../Core/BaseRes.ts';
import type { EventRecord } from '../Event/EventWrapper.ts';
import { CommonUtil } from '../Util/CommonUtil.ts';
import { WaitUtil } from '../Util/WaitUtil.ts';
import { WindowUtil } from '../Util/WindowUtil.ts';
import type { ExperienceModelRealNameDlg } from '../View/Login/ExperienceModelRealNameDlg.ts';
import type { LoginAccountTipDlg } from '../View/Login/LoginAccountTipDlg.ts';
import type { LoginCommonHintDlg } from '../View/Login/LoginCommonHintDlg.ts';
import type { LoginWebView } from '../View/Login/LoginWebView.ts';
import type { UpdateTipDlg } from '../View/Login/UpdateTipDlg.ts';
import { DialogHost, hand } from './DialogHost.ts';

/** Z-order of prompts and waiting layers, which are above all dialogs. */
const TOP = 999;

/** Shows what every scene needs: prompts, the waiting layer and common dialogs. */
export class BaseMediator extends DialogHost {
  /**
   * The last request, show or hide. It is true even if there was no prefab to create the layer
   * from.
   */
  waitingLayerShow = false;
  /**
   * Created at the first show and used again for as long as its node is valid.
   */
  private waitingLayer: WaitingLayer | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(BaseEvent.CLOSE_DIALOG, this.closeDialogByNode);
    this.hear(BaseEvent.NTF_WAITING_SHOW, this.onShow);
    this.hear(BaseEvent.NTF_WAITING_HIDE, this.onHide);
    this.hear(BaseEvent.NTF_SHOW_PROMPT, this.onShowPrompt);
    this.hear(BaseEvent.VIEW_OPEN_WEBVIEW, this.onOpenwebView);
    this.hear(BaseEvent.VIEW_CLOSE_WEBVIEW, this.onClosewebView);
    this.hear(BaseEvent.VIEW_OPEN_COMMONERROR, this.onShowCommonError);
    this.hearClose(BaseEvent.VIEW_CLOSE_COMMONERROR, 'COMMON_ERROR');
    this.hear(BaseEvent.VIEW_SHOW_LOGIN_TIP, () => this.open('LOGIN_TIP', DIALOG_ZORDER.third, null, false));
    this.hearClose(BaseEvent.VIEW_CLOSE_LOGIN_TIP, 'LOGIN_TIP');
    this.hear(BaseEvent.NTF_SHOW_TIP, this.onOpenCommonTip);
    this.hearClose(BaseEvent.NTF_CLOSE_TIP, 'COMMONTIP');
    this.hear(BaseEvent.NTF_SHOW_LOGIN_HINT_DIALOG, this.onOpenLoginCommonHintDlg);
    this.hear(BaseEvent.NTF_SHOW_COMMON_TIP, this.onOpenAccountCommonDlg);
    this.hear(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG, this.onOpenExperienceModelRealnameDlg);
    this.hearClose(BaseEvent.VIEW_CLOSE_EXPERIENCE_MODEL_REALNAME_DLG, 'EXPERIENCE_MODEL_REALNAME');
    this.hear(BaseEvent.VIEW_OPEN_EXPERIENCE_HINT_DLG, this.onOpenExperienceHinteDlg);
    this.hearClose(BaseEvent.VIEW_CLOSE_EXPERIENCE_HINT_DLG, 'EXPERIENCE_HINT');
    this.hear(BaseEvent.NTF_OPEN_UPDATE_TIP_LAYER, this.onOpenUpdateTipDlg);
    this.hearClose(BaseEvent.NTF_CLOSE_UPDATE_TIP_LAYER, 'UPDATE_TIP_DLG');
    this.hear(BaseEvent.NTF_OPEN_DEVELOP_PANEL, this.onOpenDevelopPanel);
  }

  /**
   * Passes on the event, so that `checkForcedPopDeal` can tell what closed the dialog. Closing a
   * dialog that isn't open does nothing.
   */
  private hearClose(name: Parameters<typeof this.hear>[0], dialog: LoginPrefab): void {
    this.hear(name, event => this.closeDialogByPath(LOGIN_PREFAB[dialog], event));
  }
  /**
   * Unlike `createDialogByPath`, this asks for the waiting layer by default. Callers pass false to
   * load a dialog without it.
   */
  private open(dialog: LoginPrefab, zOrder: DIALOG_ZORDER, created: ((dialog: Node) => void) | null, showWaiting = true): void {
    this.createDialogByPath(LOGIN_PREFAB[dialog], zOrder, created, showWaiting);
  }

  onOpenUpdateTipDlg(event: EventRecord<'NTF_OPEN_UPDATE_TIP_LAYER'>): void {
    // This callback runs after the prefab has loaded and the dialog is in the layer. The closure
    // keeps the event until then.
    this.open('UPDATE_TIP_DLG', DIALOG_ZORDER.second, dialog => hand<UpdateTipDlg>(dialog, 'refreshView', event.getUserData()));
  }
  /** Builds for players don't have this panel, because it can send logins to another server. */
  onOpenDevelopPanel(): void {
    if (settings.developPanel) this.open('DEVELOP_PANEL', DIALOG_ZORDER.waitting, null, false);
  }
  onOpenAccountCommonDlg(event: EventRecord<'NTF_SHOW_COMMON_TIP'>): void {
    this.open('ACCOUNT_COMMON_TIP', DIALOG_ZORDER.third, dialog =>
      hand<AccountCommonDlg>(dialog, 'initData', event.getUserData()),
    );
  }
  onOpenwebView(event: EventRecord<'VIEW_OPEN_WEBVIEW'>): void {
    this.open('WEBVIEW', DIALOG_ZORDER.third, dialog => hand<LoginWebView>(dialog, 'initView', event.getUserData()));
  }
  onClosewebView(): void {
    const dialog = this.getDialogByPath(LOGIN_PREFAB.WEBVIEW);
    // The view moves aside by 1280 before it is closed. During the move it is still registered, so
    // `getDialogByPath` continues to find it.
    dialog?.run(
      sequence(
        moveBy(0.2, 1280, 0),
        call(() => this.closeDialogByPath(LOGIN_PREFAB.WEBVIEW)),
      ),
    );
  }
  onShowCommonError(event: EventRecord<'VIEW_OPEN_COMMONERROR'>): void {
    const show = (dialog: Node): void => hand<CommonErrorDlg>(dialog, 'refreshView', event.getUserData());
    this.open('COMMON_ERROR', DIALOG_ZORDER.waitting, show, false);
  }
  onOpenCommonTip(event: EventRecord<'NTF_SHOW_TIP'>): void {
    this.open('COMMONTIP', DIALOG_ZORDER.third, dialog => hand<LoginAccountTipDlg>(dialog, 'initData', event.getUserData()));
  }
  onOpenLoginCommonHintDlg(event: EventRecord<'NTF_SHOW_LOGIN_HINT_DIALOG'>): void {
    this.open('LOGIN_COMMON_HINT', DIALOG_ZORDER.third, dialog =>
      hand<LoginCommonHintDlg>(dialog, 'hintType', event.getUserData()),
    );
  }

  /** Players in the trial are asked for their name in the hall, but not in the start scene. */
  onOpenExperienceModelRealnameDlg(event: EventRecord<'VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG'>): void {
    if (scene.name === 'start') return;
    // The hint gives way to the form. This comes before the next check, so the hint is closed even
    // if the form is already open.
    this.closeDialogByPath(LOGIN_PREFAB.EXPERIENCE_HINT);
    // Without this check `createDialogByPath` would replace the open form with a new one, and what
    // the player has typed would be lost.
    if (this.getDialogByPath(LOGIN_PREFAB.EXPERIENCE_MODEL_REALNAME)) return;
    this.open('EXPERIENCE_MODEL_REALNAME', DIALOG_ZORDER.second, dialog => {
      const next = event.getUserData();
      // Without data the field isn't touched, so the component keeps its own value.
      if (next) hand<ExperienceModelRealNameDlg>(dialog, 'closeEvent', next);
    });
  }
  onOpenExperienceHinteDlg(): void {
    // The hint must not cover the real-name form, which takes precedence over it.
    if (scene.name === 'start' || this.getDialogByPath(LOGIN_PREFAB.EXPERIENCE_MODEL_REALNAME)) return;
    this.open('EXPERIENCE_HINT', DIALOG_ZORDER.third, null);
  }

  onShowPrompt(event: EventRecord<'NTF_SHOW_PROMPT'>): void {
    // The event may come without data. The empty object then leaves all four values undefined
    // instead of throwing.
    const { text, second, actionType, pos } = event.getUserData() ?? {};
    CommonUtil.loadPrefab(LOGIN_PREFAB.PROMPT_BAR, prefab => {
      // The scene can be gone by the time the prefab has loaded, and then there is no layer to add
      // the prompt to.
      if (!this.dialogLayer.valid) return;
      const prompt = instantiate(prefab);
      prompt.scale = WindowUtil.SCALE_FIT;
      this.dialogLayer.add(prompt, TOP);
      prompt.get(PromptTextBar)?.refresh(text, second, actionType);
      // A position from the event wins over the default of the scene.
      if (pos) prompt.setPosition(pos.x, pos.y);
      else this.placePrompt(prompt);
    });
  }
  /**
   * Centres the prompt on the screen. Override it for scenes that need another place.
   */
  protected placePrompt(prompt: Node): void {
    prompt.setPosition(WindowUtil.DEVICE_W / 2, WindowUtil.DEVICE_H / 2);
  }

  onShow(event: EventRecord<'NTF_WAITING_SHOW'>): void {
    this.waitingLayerShow = true;
    // The layer belongs to the root of the scene that was current when it was created. If its node
    // has been destroyed, a new one is made here.
    if (!this.waitingLayer?.node.valid) {
      // Without the prefab nothing is shown, but `waitingLayerShow` has already recorded the
      // request.
      if (!WaitUtil.waitLayer) return;
      const layer = instantiate(WaitUtil.waitLayer);
      scene.root.add(layer, TOP);
      this.waitingLayer = layer.get(WaitingLayer);
    }
    this.waitingLayer?.onShow(event.getUserData());
  }
  onHide(): void {
    log('删除转圈动画');
    this.waitingLayerShow = false;
    // The layer is kept, so the next `onShow` needs no new instance.
    this.waitingLayer?.onHide();
  }
}

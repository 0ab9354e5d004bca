import { BaseEvent } from '#main/Core/BaseEvent';
import type { EventName } from '#main/Event/EventTable';
import type { EventRecord } from '#main/Event/EventWrapper';
import { BaseMediator } from '#main/Mediators/BaseMediator';
import { tellNotFetched } from '#main/Util/notFetched';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Announcement } from '../Common/Announcement.ts';
import { Moment } from '../Common/Moment.ts';
import { SuddenView } from '../Common/SuddenView.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { PREFAB } from '../Core/AppRes.ts';
import { HallModel } from '../Models/HallModel.ts';
import { isAskedBefore } from '../Net/asked.ts';
import { WebManager } from '../Net/Web/WebManager.ts';
import { commerceDialogs } from './commerce.ts';
import { type DialogRow, type DialogTable, handOver } from './dialog.ts';
import { featureDialogs } from './features.ts';

/** Dialogs that the server can open one after another. When one of them closes, the next one opens. */
const FORCED: string[] = [
  PREFAB.ACTIVE_VIEW,
  PREFAB.NOVICE_GIFT_LAYER,
  PREFAB.SIGN_VIEW,
  PREFAB.GIFTPACK_URL,
  PREFAB.GIFTPACK_SPEED,
  PREFAB.GIFTPACK_RECHARGE,
  PREFAB.NEW_PLAYER_CHOOSE,
  // a button of the sign-in leads to one of these, and the next pop-up has to wait
  PREFAB.NOBILITY_VIEW,
  PREFAB.NOBILITY_LIMIT,
];

/** Seconds between two attempts to load a mini-game that is already running. */
const FETCH_PAUSE = 2;

/** Opens and closes the dialogs that exist in the hall and in rooms. */
export class CommonMediator extends BaseMediator {
  private quotes = new Set<string>();
  private pages = new Set<string>();
  /** Mini-games that are running, but couldn't be loaded yet. */
  protected missing = new Set<string>();
  /** Dialogs that are loading, and haven't been closed in the meantime. */
  private wanted = new Set<string>();

  override onLoad(): void {
    super.onLoad();
    this.host(commerceDialogs);
    this.host(featureDialogs);
    this.hear(BaseEvent.NTF_CLOSE_PAY_TYPE, () => this.closeDialog(PREFAB.PAY_TYPE));
    // wait for the end of the update, because a dialog that opens during it can still contain old data
    this.hear(AppEvent.NTF_CATCHING_UP_ENDED, ({ getUserData }) => {
      for (const path of [...this.quotes, ...(getUserData() ? [] : this.pages)]) this.closeDialog(path);
    });
  }

  override start(): void {
    super.start();
    HallModel.tellLateNews();
  }

  /** Listens to the events of a table of dialogs. */
  protected host(table: DialogTable): void {
    for (const [event, row] of Object.entries(table) as [EventName, DialogRow][]) {
      this.hear(event, ({ getUserData }) => this.openDialog(row, row.now ? row.now() : getUserData()));
      if (row.quotes) this.quotes.add(row.path);
      if (row.renews) this.pages.add(row.path);
      if (row.close) this.hear(row.close, event => this.closeDialog(row.path, event));
    }
  }

  protected openDialog(row: DialogRow, data: unknown): void {
    const { path, z, wait, again, mayStay } = row;
    const open = this.getDialogByPath(path);
    // the player has closed the dialog while it was updating or changing its page
    if (!open && row.renews && (WebManager.isTogether || isAskedBefore(this.left.get(path) ?? 0))) return;
    if (open && again && (mayStay?.(data) ?? true)) {
      handOver(open, again, row, data);
      return;
    }
    this.wanted.add(path);
    this.createDialogByPath(
      path,
      z,
      dialog => {
        this.missing.delete(path);
        if ((row.recall || row.quotes) && !this.wanted.has(path)) {
          this.closeDialogByPath(path);
          return;
        }
        if (row.full) {
          dialog.scaleX /= WindowUtil.SCALE_FIT;
          dialog.scaleY /= WindowUtil.SCALE_FIT;
        }
        if (row.announces) dialog.addComponent(new Announcement());
        else if (row.sudden || row.quotes) dialog.addComponent(new SuddenView());
        if (row.runs) dialog.addComponent(new Moment());
        handOver(dialog, row.init, row, data);
      },
      wait,
      row.runs && (() => this.fetchAgain(path, row.runs!, () => this.openDialog(row, data))),
    );
  }

  /** Tells the player once that a mini-game didn't load, and tries again until it has loaded or is over. */
  protected fetchAgain(path: string, runs: () => boolean, fetch: () => void): void {
    if (!this.missing.has(path)) tellNotFetched(path);
    this.missing.add(path);
    this.scheduleOnce(() => {
      if (runs()) fetch();
      else this.missing.delete(path);
    }, FETCH_PAUSE);
  }

  protected closeDialog(path: string, event: EventRecord | null = null): void {
    this.wanted.delete(path);
    this.closeDialogByPath(path, event);
  }

  /** Opens the next forced pop-up, unless the data of the close event is `true`. */
  override checkForcedPopDeal(path: string, event: EventRecord | null): void {
    if (FORCED.includes(path) && event?.getUserData() !== true) HallModel.checkForcedPopDeal();
  }
}

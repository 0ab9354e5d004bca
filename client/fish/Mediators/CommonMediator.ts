import { takeLateTaps } from '#main/Common/lateTaps';
import { BaseEvent } from '#main/Core/BaseEvent';
import type { EventName } from '#main/Event/EventTable';
import type { EventRecord } from '#main/Event/EventWrapper';
import { BaseMediator } from '#main/Mediators/BaseMediator';
import { tellNotFetched } from '#main/Util/notFetched';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Announcement } from '../Common/Announcement.ts';
import { Moment } from '../Common/Moment.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { PREFAB } from '../Core/AppRes.ts';
import { HallModel } from '../Models/HallModel.ts';
import { WebManager } from '../Net/Web/WebManager.ts';
import { commerceDialogs } from './commerce.ts';
import { type DialogRow, type DialogTable, handOver } from './dialog.ts';
import { featureDialogs } from './features.ts';

/** Dialogs that the server has shown one after the other: the close of one brings the next. */
const FORCED: string[] = [
  PREFAB.ACTIVE_VIEW,
  PREFAB.NOVICE_GIFT_LAYER,
  PREFAB.SIGN_VIEW,
  PREFAB.GIFTPACK_URL,
  PREFAB.GIFTPACK_SPEED,
  PREFAB.GIFTPACK_RECHARGE,
  PREFAB.NEW_PLAYER_CHOOSE,
];

/** Seconds between two attempts to fetch a game that runs. */
const FETCH_PAUSE = 2;

/** Opens and closes what the hall and the rooms have in common. */
export class CommonMediator extends BaseMediator {
  private quotes = new Set<string>();
  private pages = new Set<string>();
  /** Games that run and could not be fetched yet. */
  protected missing = new Set<string>();
  /** Dialogs that nobody called off while they load. */
  private wanted = new Set<string>();

  override onLoad(): void {
    super.onLoad();
    this.host(commerceDialogs);
    this.host(featureDialogs);
    this.hear(BaseEvent.NTF_CLOSE_PAY_TYPE, () => this.closeDialog(PREFAB.PAY_TYPE));
    // not before its end: what opens meanwhile may have been read from an old page
    this.hear(AppEvent.NTF_CATCHING_UP_ENDED, ({ getUserData }) => {
      for (const path of [...this.quotes, ...(getUserData() ? [] : this.pages)]) {
        const dialog = this.getDialogByPath(path);
        if (dialog) takeLateTaps(dialog);
        this.closeDialog(path);
      }
    });
  }

  override start(): void {
    super.start();
    HallModel.tellLateNews();
  }

  /** Hears the events of a table. */
  protected host(table: DialogTable): void {
    for (const [event, row] of Object.entries(table) as [EventName, DialogRow][]) {
      this.hear(event, ({ getUserData }) => this.openDialog(row, getUserData()));
      if (row.quotes) this.quotes.add(row.path);
      if (row.renews) this.pages.add(row.path);
      if (row.close) this.hear(row.close, () => this.closeDialog(row.path));
    }
  }

  protected openDialog(row: DialogRow, data: unknown): void {
    const { path, z, wait, again, mayStay } = row;
    const open = this.getDialogByPath(path);
    // the player has closed it while it asked anew
    if (!open && row.renews && WebManager.isTogether) return;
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
        if (row.runs) dialog.addComponent(new Moment());
        handOver(dialog, row.init, row, data);
      },
      wait,
      row.runs && (() => this.fetchAgain(path, row.runs!, () => this.openDialog(row, data))),
    );
  }

  /** Says so, once, and tries until it is there or the game is over. */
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

  /** Brings the next pop-up of the queue, unless the close event says true. */
  override checkForcedPopDeal(path: string, event: EventRecord | null): void {
    if (FORCED.includes(path) && event?.getUserData() !== true) HallModel.checkForcedPopDeal();
  }
}

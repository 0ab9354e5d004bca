import { BaseEvent } from '#main/Core/BaseEvent';
import type { EventName } from '#main/Event/EventTable';
import type { EventRecord } from '#main/Event/EventWrapper';
import { BaseMediator } from '#main/Mediators/BaseMediator';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Announcement } from '../Common/Announcement.ts';
import { PREFAB } from '../Core/AppRes.ts';
import { HallModel } from '../Models/HallModel.ts';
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

/** Opens and closes what the hall and the rooms have in common. */
export class CommonMediator extends BaseMediator {
  /** Dialogs that nobody called off while they load. */
  private wanted = new Set<string>();

  override onLoad(): void {
    super.onLoad();
    this.host(commerceDialogs);
    this.host(featureDialogs);
    this.hear(BaseEvent.NTF_CLOSE_PAY_TYPE, () => this.closeDialog(PREFAB.PAY_TYPE));
  }

  /** Hears the events of a table. */
  protected host(table: DialogTable): void {
    for (const [event, row] of Object.entries(table) as [EventName, DialogRow][]) {
      this.hear(event, ({ getUserData }) => this.openDialog(row, getUserData()));
      if (row.close) this.hear(row.close, () => this.closeDialog(row.path));
    }
  }

  protected openDialog(row: DialogRow, data: unknown): void {
    const { path, z, wait, again, mayStay } = row;
    const open = this.getDialogByPath(path);
    if (open && again && (mayStay?.(data) ?? true)) {
      handOver(open, again, row, data);
      return;
    }
    this.wanted.add(path);
    this.createDialogByPath(
      path,
      z,
      dialog => {
        if (row.recall && !this.wanted.has(path)) {
          this.closeDialogByPath(path);
          return;
        }
        if (row.full) {
          dialog.scaleX /= WindowUtil.SCALE_FIT;
          dialog.scaleY /= WindowUtil.SCALE_FIT;
        }
        if (row.announces) dialog.addComponent(new Announcement());
        handOver(dialog, row.init, row, data);
      },
      wait,
    );
  }

  protected closeDialog(path: string, event: EventRecord | null = null): void {
    this.wanted.delete(path);
    this.closeDialogByPath(path, event);
  }

  /** True in the close event holds the queue back. */
  override checkForcedPopDeal(path: string, event: EventRecord | null): void {
    if (FORCED.includes(path) && event?.getUserData() !== true) HallModel.checkForcedPopDeal();
  }
}

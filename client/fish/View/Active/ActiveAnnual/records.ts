import { Component, type Label, type Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { NickUtil } from '#main/Util/NickUtil';
import type { PagedList } from '../../../Common/Lists/PagedList.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { ActivityRequest } from '../../../Core/Event/data.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Duelist } from '../../../Net/Web/activities/types.ts';

const [AHEAD, BEHIND] = [0xe0453a, 0x1270d4];

/** A line of either table. */
export class AnnualRecordCell extends Component {
  cells: Label[] = [];

  updateView(texts: (string | number)[]): void {
    for (const [i, text] of texts.entries()) this.cells[i].text = String(text ?? '');
  }
}

export class AnnualNafuRecord extends BaseDialog {
  recordScrollView!: PagedList;

  initView({ activeId }: ActivityRequest): void {
    hearWhileAlive(this, { NTF_UPDATE_NAFU_RECOND: () => this.recordScrollView.refresh() });
    this.recordScrollView.follow({
      pages: HallModel.nafuRecords,
      ask: page => dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_NAFU_RECORD, { activeId, page }),
      full: () => prompt('最多保存最近100条兑换记录'),
    });
  }

  onRefreshItem(row: Node, index: number): void {
    const { time, prize, number, bean } = HallModel.nafuRecords.rows[index];
    row.get(AnnualRecordCell)!.updateView([time, prize, number, bean]);
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NAFU_RECORD);
    HallModel.nafuRecords.clear();
  }
}

export class AnnualMeetRecord extends BaseDialog {
  recordScrollView!: PagedList;

  initView(activeId: number): void {
    hearWhileAlive(this, { NTF_UPDATE_DUAL_MEET_RECOND: () => this.recordScrollView.refresh() });
    this.recordScrollView.follow({
      pages: HallModel.duelRecords,
      ask: page => dispatchEvent(AppEvent.WEB_GET_ANNUAL_MEET_RECORD, { activeId, page }),
      full: () => prompt('最多保存最近100条对战记录'),
    });
  }

  onRefreshItem(row: Node, index: number): void {
    const { date, score, myself, rival } = HallModel.duelRecords.rows[index];
    const side = (one?: Duelist) =>
      `${NickUtil.strClamp(one?.userinfo?.nick, 4)} ${MoneyUtil.getCalculateMoney(one?.schedule ?? 0)}`;
    const line = row.get(AnnualRecordCell)!;
    line.updateView([date, side(myself), 'VS', side(rival), MoneyUtil.getCalculateMoney(score)]);
    line.cells[1].fill = myself?.schedule > rival?.schedule ? AHEAD : BEHIND;
    line.cells[3].fill = rival?.schedule > myself?.schedule ? AHEAD : BEHIND;
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_ANNUAL_MEET_RECORD);
    HallModel.duelRecords.clear();
  }
}

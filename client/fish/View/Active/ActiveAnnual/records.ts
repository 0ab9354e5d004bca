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
import type { Duelist, DuelResult, NafuWin } from '../../../Net/Web/activities/types.ts';

const [AHEAD, BEHIND] = [0x00fffc, 0x1ea8e4];

export class AnnualNafuRecordItem extends Component {
  dayTxt!: Label;
  levelTxt!: Label;
  num!: Label;
  moneyTxt!: Label;

  updateView({ time = '', prize = '', number = 0, bean = 0 }: Partial<NafuWin>): void {
    this.dayTxt.text = time;
    this.levelTxt.text = prize;
    this.num.text = String(number);
    this.moneyTxt.text = String(bean);
  }
}

function showSide(name: Label, score: Label, side?: Duelist, other?: Duelist): void {
  const { schedule = 0, userinfo } = side ?? {};
  NickUtil.updateNickLabel(name, userinfo?.nick ?? '', 4);
  score.text = userinfo?.nick ? MoneyUtil.getCalculateMoney(schedule) : '';
  name.fill = score.fill = schedule > (other?.schedule ?? 0) ? AHEAD : BEHIND;
}

/** A previous duel. The winner's side is brighter. */
export class AnnualMeetRecordCell extends Component {
  date!: Label;
  liftName!: Label;
  liftScore!: Label;
  rightName!: Label;
  rightScore!: Label;
  yearScore!: Label;

  updateView({ date = '', score = 0, myself, rival }: Partial<DuelResult>): void {
    this.date.text = date;
    showSide(this.liftName, this.liftScore, myself, rival);
    showSide(this.rightName, this.rightScore, rival, myself);
    this.yearScore.text = MoneyUtil.getCalculateMoney(score);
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
    row.get(AnnualNafuRecordItem)!.updateView(HallModel.nafuRecords.rows[index]);
  }

  override onClose(): void {
    HallModel.nafuRecords.clear();
    dispatchEvent(AppEvent.VIEW_CLOSE_NAFU_RECORD);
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
    row.get(AnnualMeetRecordCell)!.updateView(HallModel.duelRecords.rows[index]);
  }

  override onClose(): void {
    HallModel.duelRecords.clear();
    dispatchEvent(AppEvent.VIEW_CLOSE_ANNUAL_MEET_RECORD);
  }
}

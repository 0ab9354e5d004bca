import type { Label, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { PagedList } from '../../Common/Lists/PagedList.ts';
import { prompt } from '../../Common/prompt.ts';
import { withDays } from '../../Common/propLooks.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_RECORD_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { winRecords } from '../../Models/winRecords.ts';
import type { WinRecord } from '../../Net/Web/records/types.ts';
import { CommonRecordCell } from './CommonRecordCell.ts';

const MYSTERY = '神秘礼物';
const GRADES = ['青铜宝藏', '白银宝藏', '黄金宝藏', '白金宝藏', '钻石宝藏'];

/** `lead` returns the columns before the award and the time. */
const KINDS = {
  [ENUM_RECORD_TYPE.kLuckDraw]: {
    title: '中奖记录',
    request: AppEvent.WEB_GET_LUCK_DRAW_AWARD_RECORD,
    lead: ({ category, type = '' }: WinRecord) => [category === 1 ? '每日一新' : '弹头召唤', type],
  },
  [ENUM_RECORD_TYPE.kFishing]: {
    title: '钓鱼记录',
    request: AppEvent.WEB_GET_FISHING_RECORD_LIST,
    lead: ({ desc = '' }: WinRecord) => [desc],
  },
  [ENUM_RECORD_TYPE.kFindGold]: {
    title: '寻宝记录',
    request: AppEvent.WEB_GET_POINT_LOTTERY_AWARD_RECORD,
    lead: ({ category = 0 }: WinRecord) => [GRADES[Math.min(category, GRADES.length) - 1] ?? ''],
  },
};
export type RecordKind = keyof typeof KINDS;

function awardText(award: WinRecord['award']): string {
  const [first] = Object.entries(award ?? {});
  if (!first) return ' ';
  const prop = GameConfig.getPropInfoByKey(first[0]);
  if (!prop) return MYSTERY;
  const name = prop.name || MYSTERY;
  return prop.day ? withDays({ name, day: prop.day }) : `${name}x${MoneyUtil.getCalculateMoney(first[1])}`;
}

/** What the player has won in the luck draw, by angling, or as treasures. */
export class CommonRecordDlg extends BaseDialog {
  title!: Label;
  records!: PagedList;
  /** The header and the row of each type of record. */
  tables: Partial<Record<RecordKind, { head: Node; row: () => Node }>> = {};
  private kind: RecordKind = ENUM_RECORD_TYPE.kLuckDraw;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_COMMON_RECOND: () => this.records.refresh() });
    super.onLoad();
  }

  initView(kind: RecordKind): void {
    const table = this.tables[kind];
    if (!table) return;
    const { title, request } = KINDS[kind];
    this.kind = kind;
    this.title.text = title;
    table.head.active = winRecords.rows.length > 0;
    this.records.list.row = table.row;
    this.records.follow({
      pages: winRecords,
      ask: nPage => dispatchEvent(request, { viewType: 0, nPage }),
      full: () => prompt('最多保存最近100条对战记录'),
    });
  }

  onUpdateItem(row: Node, index: number): void {
    const record = winRecords.rows[index];
    if (!record) return;
    const texts = [...KINDS[this.kind].lead(record), awardText(record.award), DateUtil.getWholeTimeSString(record.time)];
    row.get(CommonRecordCell)?.refreshData(texts, index);
  }

  override onClose(): void {
    winRecords.clear();
    dispatchEvent(AppEvent.VIEW_CLOSE_COMMON_RECORD_DLG);
  }
}

import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { ENUM_RECORD_TYPE, type KKRECORDWEBDATA } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { winRecords } from '../../../Models/winRecords.ts';
import type { Answers } from '../answers.ts';
import { isRefused } from '../failures.ts';
import type { RecordsAnswer } from './types.ts';

const recordsOf =
  (kind: ENUM_RECORD_TYPE) =>
  (answer: Heard<RecordsAnswer>, sent: KKRECORDWEBDATA): void => {
    if (isRefused(answer)) return winRecords.giveUp();
    if (!winRecords.take(sent.nPage, answer.lists ?? [])) return;
    if (sent.viewType === 1) dispatchEvent(AppEvent.VIEW_OPEN_COMMON_RECORD_DLG, kind);
    dispatchEvent(AppEvent.NTF_UPDATE_COMMON_RECOND);
  };

export const recordAnswers = {
  getLuckDrawRecords: recordsOf(ENUM_RECORD_TYPE.kLuckDraw),
  getFishingRecords: recordsOf(ENUM_RECORD_TYPE.kFishing),
  getPointLotteryRecords: recordsOf(ENUM_RECORD_TYPE.kFindGold),
} satisfies Answers;

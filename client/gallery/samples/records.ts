/*
 * Fills the shared record dialog with generated rows of a chosen kind and number, after
 * GameConfig.init; a length of 0 gives an empty list.
 */
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_RECORD_TYPE } from '#fish/Core/AppDef';
import { winRecords } from '#fish/Models/winRecords';
import { CommonRecordDlg, type RecordKind } from '#fish/View/LuckDraw/CommonRecordDlg';
import type { Sample, Samples } from '../main.ts';

const records =
  (kind: RecordKind, length: number): Sample =>
  node =>
    GameConfig.init(() => {
      // Awards repeat in threes: 25,000 `b`, 2 `fc`, 2 `frs`. Each row is 4,321,000 ms older than
      // the previous one.
      const row = (_: unknown, i: number) => ({
        category: 1 + (i % 2),
        type: '五连抽',
        desc: '黄金鱼竿',
        award: { [['b', 'fc', 'frs'][i % 3]]: i % 3 ? 2 : 25_000 },
        time: 1_790_000_000_000 - i * 4_321_000,
      });
      // The rows are stored before initView is called.
      winRecords.take(1, Array.from({ length }, row));
      node.get(CommonRecordDlg)!.initView(kind);
    });

export default {
  'prefab/common/prefab_common_record_dlg': {
    draws: records(ENUM_RECORD_TYPE.kLuckDraw, 10),
    angling: records(ENUM_RECORD_TYPE.kFishing, 4),
    none: records(ENUM_RECORD_TYPE.kFindGold, 0),
  },
} satisfies Samples;

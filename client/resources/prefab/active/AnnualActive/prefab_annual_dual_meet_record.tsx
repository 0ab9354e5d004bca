/*
 * Builds the dialog with the history of duels; a row shows the date, both players with their
 * scores, and the coins gained.
 */
import { Sprite } from '#engine';
import { AnnualMeetRecord, AnnualMeetRecordCell } from '#fish/View/Active/ActiveAnnual/records';
import { Body, type Columns, Gold, TableLine } from '#kit';
import { RecordDialog } from '../../../active/annual.tsx';

/**
 * The second width must match the pill in the rows, which is 448 wide too.
 */
const COLUMNS: Columns = [
  ['对战日期', 126],
  ['对战情况', 448],
  ['周年币获得', 126],
];

const row = () => {
  const cell = new AnnualMeetRecordCell();
  const part = { size: 21, height: 36, overflow: 'shrink' } as const;
  // The hole in the pattern skips the label of the second column, because the pill with its own
  // labels fills that column. Names run inwards from ±212 for 88 and scores outwards from ±20 for
  // 102, so 2 remain between them; longer texts shrink.
  return (
    <TableLine columns={COLUMNS} components={[cell]} cells={c => ([cell.date, , cell.yearScore] = c)}>
      <Sprite frame="kit/pill" width={448} height={42}>
        <Body {...part} x={-212} width={88} align="left" ref={l => (cell.liftName = l)} />
        <Body {...part} x={-20} width={102} align="right" ref={l => (cell.liftScore = l)} />
        <Gold text="VS" size={20} />
        <Body {...part} x={20} width={102} align="left" ref={l => (cell.rightScore = l)} />
        <Body {...part} x={212} width={88} align="right" ref={l => (cell.rightName = l)} />
      </Sprite>
    </TableLine>
  );
};

export default () => (
  <RecordDialog name="prefab_annual_dual_meet_record" title="对战记录" dlg={new AnnualMeetRecord()} columns={COLUMNS} row={row} />
);

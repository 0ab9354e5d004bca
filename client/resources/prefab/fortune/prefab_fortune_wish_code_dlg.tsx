/*
 * Builds the dialog that lists wish codes in rows of CODES_IN_ROW columns. The List makes rows
 * with Item and calls dlg.onUpdateItem to fill them.
 */
import { List } from '#engine';
import { CODES_IN_ROW, FortuneWishCodeDlg, FortuneWishCodeItem } from '#fish/View/Fortune/Wish/FortuneWishCodeDlg';
import { type Columns, Dialog, Heading, Note, TableLine } from '#kit';

/**
 * The column count comes from the view's constant, so the labels passed to item.labels match the
 * codes the view puts in a row.
 */
const COLUMNS: Columns = Array.from({ length: CODES_IN_ROW }, () => ['', 130]);

const Item = () => {
  const item = new FortuneWishCodeItem();
  return <TableLine columns={COLUMNS} components={[item]} cells={labels => (item.labels = labels)} />;
};

export default () => {
  const dlg = new FortuneWishCodeDlg();
  return (
    <Dialog name="prefab_fortune_wish_code_dlg" components={[dlg]} title="我的许愿码" size="M">
      <Heading x={-316} y={132} align="left" ref={l => (dlg.issus = l)} />
      <Note x={316} y={132} size={21} align="right" ref={l => (dlg.times = l)} />
      <List y={-40} width={660} height={288} row={Item} onRender={dlg.onUpdateItem} ref={l => (dlg.scrollView = l)} />
    </Dialog>
  );
};

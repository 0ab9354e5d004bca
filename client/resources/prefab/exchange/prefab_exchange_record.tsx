/*
 * Builds the list of past exchanges, with a head, paged rows and a button for the player's
 * address. Each row has two touch areas, one over the first three columns and one over the status.
 * The hint about customer service starts inactive.
 */
import { Button, Sprite, toHandler } from '#engine';
import { FishExchangeRecord } from '#fish/View/Exchange/Records/FishExchangeRecord';
import { FishExchangeRecordItem } from '#fish/View/Exchange/Records/FishExchangeRecordItem';
import { BlueButton, Body, Caption, type Columns, Dialog, TableHead, TableLine } from '#kit';
import { PagedRows } from '../../common/lists.tsx';

/**
 * The widths add up to 840, the width of the list.
 */
const COLUMNS: Columns = [
  ['商品名称', 280],
  ['兑换日期', 230],
  ['兑换价格', 170],
  ['状态', 160],
];
/**
 * Centre of the last column. The row ends at 420 and the column is 160 wide, so 420 - 80 = 340.
 */
const STATUS_X = 340;

/**
 * The component gets the first three cells only, because the status has its own caption. The
 * details button is 680 wide, as much as those three columns, and so ends at 260, where the link
 * begins.
 */
function line() {
  const item = new FishExchangeRecordItem();
  return (
    <TableLine columns={COLUMNS} components={[item]} cells={c => (item.cells = c.slice(0, 3))}>
      <Button name="details" x={-80} width={680} height={52} onClick={item.onClickRow} />
      <Sprite frame="kit/arrow_right" x={-402} scale={0.45} ref={s => (item.detailsMark = s.node)} />
      <Caption x={STATUS_X} size={23} ref={l => (item.status = l)} />
      <Button name="link" x={STATUS_X} width={160} height={52} onClick={item.onMenuClick} ref={b => (item.link = b.node)} />
    </TableLine>
  );
}

export default () => {
  const dlg = new FishExchangeRecord();
  const root = (
    <Dialog name="prefab_exchange_record" components={[dlg]} title="兑换记录" size={[910, 580]}>
      <TableHead columns={COLUMNS} y={206} />
      <PagedRows y={-4} width={840} height={372} row={line} onRender={dlg.onUpdateItem} ref={l => (dlg.records = l)} />
      <BlueButton text="我的地址" y={-226} onClick={dlg.onClickAddress} ref={b => (dlg.addressBtn = b.node)} />
      <Sprite name="hint" frame="kit/row_on" x={270} width={290} height={96} active={false} ref={s => (dlg.hint = s.node)}>
        <Body text="如有疑问请联系游戏客服" y={16} />
        <Body text="联系客服一人工服务" y={-16} fill={0x1270d4} />
      </Sprite>
    </Dialog>
  );
  // This must follow the tree, since a ref in it sets dlg.records. The handler is added to those
  // already on the list.
  dlg.records.list.onScroll.push(toHandler(dlg.onTouchEnd));
  return root;
};

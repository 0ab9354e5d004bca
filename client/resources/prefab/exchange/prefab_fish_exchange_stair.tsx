/*
 * Builds the table of prices that rise with the number of exchanges in a week. The rows are made
 * by step and filled by the component as the list asks for them.
 */
import { List } from '#engine';
import { FishExchangeStair, FishExchangeStairItem } from '#fish/View/Exchange/FishExchangeStair';
import { Body, type Columns, Dialog, Note, TableHead, TableLine } from '#kit';

/**
 * Four columns of 165 make 660, the width of the list, so change the two together.
 */
const COLUMNS: Columns = ['兑换次数', '5元', '10元', '20元'].map(caption => [caption, 165]);

function step() {
  const item = new FishExchangeStairItem();
  return <TableLine columns={COLUMNS} size={24} components={[item]} cells={c => (item.cells = c)} />;
}

export default () => {
  const dlg = new FishExchangeStair();
  return (
    <Dialog name="prefab_fish_exchange_stair" components={[dlg]} title="阶梯" size={[730, 570]}>
      <TableHead columns={COLUMNS} y={200} />
      <List y={-6} width={660} height={364} row={step} onRender={dlg.onUpdateItem} ref={l => (dlg.list = l)} />
      <Body text="兑换消耗福卡受本周兑换次数影响" y={-210} />
      <Note text="(每周一0点，重置阶梯)" y={-238} />
    </Dialog>
  );
};

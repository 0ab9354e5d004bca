/*
 * Lists the player's own wins; the column widths add up to 746, the width of the list in
 * TablePage.
 */
import { PrizePoolMyList } from '#fish/View/PrizePool/tables';
import { TablePage } from './table.tsx';

export default () => (
  <TablePage
    name="prefab_prize_pool_my_list"
    table={new PrizePoolMyList()}
    columns={[
      ['时间', 216],
      ['捕获', 146],
      ['炮倍率', 100],
      ['奖池等级', 142],
      ['金额', 142, 'sum'],
    ]}
  />
);

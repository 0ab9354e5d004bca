/*
 * Lists the winners with their names; as in the other tables, the widths must add up to 746.
 */
import { PrizePoolWinList } from '#fish/View/PrizePool/tables';
import { TablePage } from './table.tsx';

export default () => (
  <TablePage
    name="prefab_prize_pool_winner_list"
    table={new PrizePoolWinList()}
    columns={[
      ['玩家昵称', 160],
      ['时间', 86],
      ['捕获', 136],
      ['炮倍率', 96],
      ['奖池等级', 134],
      ['金额', 134, 'sum'],
    ]}
  />
);

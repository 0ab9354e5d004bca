import { ownRows } from '#fish/View/PrizePool/records';
import { TablePage } from './table';

export default () => (
  <TablePage
    name="prefab_prize_pool_my_list"
    source={ownRows}
    columns={[
      ['时间', 216],
      ['捕获', 146],
      ['炮倍率', 100],
      ['奖池等级', 142],
      ['金额', 142],
    ]}
  />
);

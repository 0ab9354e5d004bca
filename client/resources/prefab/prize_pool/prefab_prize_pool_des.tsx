/*
 * Builds the pool description page: a paragraph above a prize table. The table starts 60 lower
 * than usual, at 172, which leaves room for the text that begins around y 205.
 */
import { PrizePoolDes } from '#fish/View/PrizePool/tables';
import { Body } from '#kit';
import { PAGE, TablePage } from './table.tsx';

export default () => (
  <TablePage
    name="prefab_prize_pool_des"
    top={PAGE.top - 60}
    table={new PrizePoolDes()}
    columns={[
      ['炮倍率', 120],
      ['大奖', 326, 'sum'],
      ['二等奖', 150, 'sum'],
      ['三等奖', 150, 'sum'],
    ]}
  >
    <Body
      stress
      text="点击按钮参与抽奖，房间中击杀黄金鱼，赢巨额奖金！每次捕获[黄金鱼]，自动将[掉落鱼币的10%]存入奖池并进行抽奖。黄金鱼分值越高，中奖概率越大！"
      align="left"
      x={-364}
      y={PAGE.top - 27}
      width={728}
      lineHeight={30}
      overflow="wrap"
    />
  </TablePage>
);

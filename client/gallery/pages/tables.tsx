/*
 * Shows a ranking table, a shelf of goods, a small notice and a row of awards, filled with fixed
 * samples. Column widths, row heights and the places of extra pictures are plain numbers that have
 * to fit each other, as nothing here computes one from another.
 */
import { Align, Sprite } from '#engine';
import {
  AwardCell,
  Body,
  type Columns,
  GoodsCard,
  GreenButton,
  Heading,
  Icon,
  Note,
  Panel,
  Place,
  Portrait,
  PriceButton,
  Section,
  Shade,
  TableHead,
  TableLine,
  Tag,
} from '#kit';

/**
 * The widths add up to 620 in a panel 668 wide. On a centred line the first column spans -310 to
 * -220, and its middle is the -265 where `Place` stands.
 */
const ranking: Columns = [
  ['名次', 90],
  ['玩家', 230],
  ['积分', 150],
  ['奖励', 150],
];
const players = ['海风', '老船长', '鱼多多', '小螃蟹'];

/**
 * Children fill what the texts leave out: the first text is empty for the place, and the reward
 * column has none. Scores fall by 7150 a row, so 98,200 is followed by 91,050. The `'en'` locale
 * fixes the commas whatever the browser's language.
 */
const Ranking = () => (
  <Panel size={[668, 440]} title="排行榜" x={-290} y={90} onClose={[]}>
    <TableHead columns={ranking} y={136} />
    {players.map((name, i) => (
      <TableLine
        columns={ranking}
        texts={['', name, (98200 - i * 7150).toLocaleString('en')]}
        stripe={i % 2 ? 'odd' : 'even'}
        y={88 - i * 52}
      >
        <Place place={i + 1} x={-265} />
        <Portrait size={42} x={-200} face={`common/faceVORN/face${i * 3}`} rim="steel" />
        <Icon frame="icon/bean" size={34} x={200} />
        <Body text={`x${(4 - i) * 500}`} x={250} />
      </TableLine>
    ))}
    <TableLine columns={ranking} texts={['57', '我', '12,400', '未上榜']} stripe="own" y={-168} />
  </Panel>
);

/**
 * The cards stand 195 apart about the centre. Their buttons and tag are children, so they shrink
 * with the card's scale of 0.92.
 */
const Goods = () => (
  <Sprite frame="kit/inset" x={330} y={176} width={600} height={290}>
    <Section text="今日特惠" y={122} />
    <GoodsCard text="冰冻x10" picture="common/propVORN/prop_fc_vorn" x={-195} y={-20} scale={0.92}>
      <PriceButton text="66" y={-76} />
      <Tag text="新品" tone="green" x={-66} y={110} />
    </GoodsCard>
    <GoodsCard text="一袋金豆" rarity="rare" picture="common/propVORN/icon_money_5_vorn" y={-20} scale={0.92}>
      <PriceButton text="128" currency="common/iconVORN/icon_money_vorn" y={-76} />
    </GoodsCard>
    <GoodsCard text="黄金鱼竿" rarity="precious" picture="common/propVORN/prop_frg_vorn" x={195} y={-20} scale={0.92}>
      <GreenButton text="兑 换" width={158} height={46} y={-76} />
    </GoodsCard>
  </Sprite>
);

export default () => (
  <Align fill>
    <Sprite frame="room/reef/water" width={1280} height={720} />
    <Shade opacity={120} />
    <Ranking />
    <Goods />
    <Panel size="S" title="温馨提示" titleTone="blue" x={330} y={-130} onClose={[]}>
      <Heading text="今日还可领取[3]次" stress y={20} />
      <Body text="每天最多领取[5]次，次日零点恢复" stress y={-20} />
      <Note text="达到贵族[2]级后不再限制" stress y={-54} />
    </Panel>
    {['ei1', 'whg', 'cc', 'ws', 'lc'].map((prop, i) => (
      <AwardCell picture={`common/propVORN/prop_${prop}_vorn`} count={`x${i + 1}`} x={-540 + i * 120} y={-250} />
    ))}
  </Align>
);

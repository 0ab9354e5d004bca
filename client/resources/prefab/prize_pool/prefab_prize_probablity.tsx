/*
 * Builds a scrolling page of fixed text about the odds of the prize pool. One label is made per
 * group, so the layout's gap separates groups while line breaks separate the lines inside one.
 */
import { Layout, ScrollView } from '#engine';
import { Body, Heading } from '#kit';
import { PAGE } from './table.tsx';

/**
 * The sample follows from the formulas: 100 points give 100 * 0.002 = 0.2‰, 100 * 0.025 = 2.5‰ and
 * 100 * 0.35 = 35‰, 37.7‰ in total. Change them together.
 */
const GROUPS = [
  ['参与抽奖房间:深海探险'],
  ['选择"参与抽奖"后，每次捕获黄金鱼，会将收入鱼币的10%自动购买奖券并参', '与抽奖，中奖概率与鱼分值有关，炮台倍率越高奖励越高'],
  ['大 奖 概 率 ：鱼分值*0.002‰', '二等奖概率：鱼分值*0.025‰', '三等奖概率：鱼分值*0.35‰'],
  ['例如：捕获黄金魔鬼鱼（100分）', '大 奖 中 奖 率：0.2‰', '二等奖中奖率：2.5‰', '三等奖中奖率：35‰', '综 合 中 奖 率：37.7‰'],
  ['当奖池金额不足时，系统会补贴至最低额度'],
];
const LEFT = { align: 'left', x: 24 - PAGE.width / 2 } as const;

export default function PirzePoolProbability() {
  return (
    <ScrollView
      name="prefab_prize_probablity"
      width={PAGE.width}
      height={PAGE.height - 8}
      content={
        <Layout flow="down" gap={14} margin={14} anchorY={1}>
          <Heading text="概率说明" fill={0x1270d4} {...LEFT} />
          {GROUPS.map(lines => (
            <Body text={lines.join('\n')} font="font/plain" size={20} lineHeight={29} {...LEFT} />
          ))}
        </Layout>
      }
    />
  );
}

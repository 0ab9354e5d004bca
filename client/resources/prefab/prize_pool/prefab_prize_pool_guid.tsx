/*
 * Builds the guide to the prize pool: a banner with the current amount, three picture steps joined
 * by arrows, and a note below. The amount starts as "0" and is handed to the guide component.
 */
import { Layout, Sprite } from '#engine';
import { PrizePoolGuide } from '#fish/View/PrizePool/PrizePoolGuide';
import { Caption, Gold, Icon, Note, Num } from '#kit';

const STEPS = [
  ['fish/icon/502', '捕获黄金鱼'],
  ['icon/ticket', '自动购买奖券'],
  ['prizePool/heap', '瓜分巨额奖池'],
];

/**
 * The steps stand at x -220, 0 and 220. An arrow sits 110 left of its ring, halfway to the
 * previous one, so the first step has none.
 */
export default () => {
  const guide = new PrizePoolGuide();
  return (
    <node name="prefab_prize_pool_guid" components={[guide]}>
      <Sprite frame="prizePool/banner" y={56}>
        <Sprite frame="word/pool" y={122} scale={0.9} />
        <Sprite frame="kit/money_bar" y={48} width={480} height={56}>
          <Layout countScale gap={10}>
            <Gold text="当前奖池:" size={27} />
            <Num tone="gold" text="0" size={38} ref={l => (guide.amount = l)} />
          </Layout>
        </Sprite>
        {STEPS.map(([picture, text], i) => (
          <Sprite frame="kit/ring_blue" x={(i - 1) * 220} y={-58} width={128} height={128}>
            <Icon frame={picture} size={88} y={2} />
            <Caption text={text} size={24} y={-80} />
            {i > 0 && <Sprite frame="kit/arrow_right" x={-110} />}
          </Sprite>
        ))}
      </Sprite>
      <Note text="注:具体规则及概率可以在深海探险点击奖池进行查看" y={-146} />
    </node>
  );
};

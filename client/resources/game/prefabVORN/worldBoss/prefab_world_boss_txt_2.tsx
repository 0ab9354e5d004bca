/*
 * Lays out the page of rules as a column of rows, each with a picture, a heading and a wrapped
 * text.
 */
import { Layout } from '#engine';
import { Body, Heading, Icon, Row } from '#kit';

/**
 * The height is set by hand, since nothing here measures the text. The text starts 46 below the
 * row's top, so a row of 116 leaves 70, enough for two lines of 28. A longer text needs a larger
 * height.
 */
const RULES: [heading: string, picture: string, height: number, text: string][] = [
  [
    '伤害奖励：',
    'common/taskVORN/iconVORN/task_icon_fish409_vorn',
    146,
    '使用炮台攻击海神，会造成炮台倍率相同的伤害，同时有机会造成暴击效果，暴击时会获得鱼币奖励（炮台倍率越高，造成的伤害越高），海神被击败后，将根据个人造成的总伤害排行统计至排行榜，每日汇总发放奖励。',
  ],
  [
    '转盘抽奖：',
    'common/propVORN/prop_wbw_vorn',
    116,
    '使用炮台攻击海神，伤害值达到25万点以上，即可在海神死亡时参与超级转盘抽奖，获得最高千倍奖励。',
  ],
  ['暴击奖励：', 'icon/coin', 96, '使用炮台攻击海神，有一定几率造成暴击效果，直接奖励对应伤害数值的鱼币奖励。'],
  [
    '三晶石奖励：',
    'common/propVORN/prop_sjs_vorn',
    116,
    '攻击海神期间，会掉落并自动收集对应的三晶石道具，集齐3颗三晶石后，自动进行一次开奖，获得对应的奖励。',
  ],
];

export default () => (
  <Layout name="prefab_world_boss_txt_2" flow="down">
    {RULES.map(([heading, picture, height, text]) => (
      <Row width={838} height={height}>
        <Icon frame={picture} size={72} x={-366} />
        <Heading text={heading} size={24} align="left" x={-312} y={height / 2 - 26} />
        <Body
          text={text}
          size={19}
          lineHeight={28}
          align="left"
          overflow="wrap"
          width={720}
          anchorY={1}
          x={-312}
          y={height / 2 - 46}
        />
      </Row>
    ))}
  </Layout>
);

import { Component, Sprite } from '#engine';
import {
  Anchor,
  AwardCell,
  BlueButton,
  Body,
  CheckBox,
  Field,
  GreenButton,
  GreyButton,
  Light,
  Panel,
  Row,
  Shade,
  TabBar,
  TwoLines,
  YellowButton,
} from '#kit';

/** Five dialogs on one page, as a check of the building blocks. */
class Sample extends Component {
  nothing(): void {}
}

const mails = [
  { icon: 'kit/medal_1', title: '每日登录奖励', note: '今天 09:00', button: '领取', selected: true },
  { icon: 'kit/medal_2', title: '排行榜第3名奖励', note: '昨天 21:30', button: '领取' },
  { icon: 'kit/medal_3', title: '服务器维护补偿', note: '7月12日', button: '查看' },
  { icon: 'kit/lock', title: '欢迎来到WexoKapro', note: '7月10日', button: '' },
];

const Mail = ({ on }: { on: Sample }) => (
  <Panel size={[716, 424]} title="邮件" well={{ left: 178 }} x={-260} y={100} onClose={on.nothing}>
    <TabBar
      texts={['系统邮件', '活动奖励', '好友赠送', '游戏公告']}
      x={-262}
      y={121}
      onTab={on.nothing}
      dots={d => (d[0].active = true)}
    />
    <Anchor x={-262} y={-154} />
    {mails.map((m, i) => (
      <Row selected={m.selected} x={77} y={109 - i * 82} width={490}>
        <Sprite frame="kit/ring_blue" width={66} height={66} x={-206}>
          <Sprite frame={m.icon} width={32} height={40} />
        </Sprite>
        <TwoLines x={-164} title={m.title} note={m.note} />
        {m.button === '领取' && <YellowButton text="领取" x={178} width={112} height={50} size={23} />}
        {m.button === '查看' && <BlueButton text="查看" x={178} width={112} height={50} size={23} />}
        {!m.button && <GreyButton text="已领取" x={178} width={112} height={50} size={23} interactable={false} />}
      </Row>
    ))}
  </Panel>
);

const Register = ({ on }: { on: Sample }) => (
  <Panel size={[486, 316]} title="注册账号" x={375} y={154} onClose={on.nothing}>
    <Field label="手机号" x={-197} y={70} width={300} text="138 0000 8899" />
    <Field label="验证码" x={-197} y={12} width={168} text="62" />
    <BlueButton text="获取" x={132} y={12} width={122} height={48} size={23} />
    <Field label="密　码" x={-197} y={-46} width={300} placeholder="6-16位字母或数字" password />
    <CheckBox text="同意<color=#1270D4>用户协议</color>" rich x={-184} y={-102} checked />
    <YellowButton text="注 册" x={107} y={-104} width={172} height={52} />
  </Panel>
);

const Confirm = ({ on }: { on: Sample }) => (
  <Panel size={[446, 222]} title="温馨提示" x={375} y={-230} onClose={on.nothing}>
    <Body text="道具不足，是否使用贝壳购买" size={23} y={31} />
    <CheckBox text="今日不再提示" x={-62} y={-2} />
    <GreenButton text="取 消" x={-96} y={-52} />
    <YellowButton text="确 认" x={96} y={-52} />
  </Panel>
);

const Awards = () => (
  <Sprite frame="kit/award_band" x={-260} y={-240}>
    <Sprite frame="kit/burst" blend="add" opacity={120} z={-1} />
    {(['precious', 'rare', 'common', 'precious'] as const).map((rarity, i) => (
      <AwardCell rarity={rarity} x={-180 + i * 120} count={['x2000', 'x5', 'x66', '3天'][i]} picture="kit/spark" />
    ))}
    <Light text="点击任意位置继续" y={-96} size={19} fill={0xbfe6ff} />
  </Sprite>
);

export default () => {
  const on = new Sample();
  return (
    <node components={[on]}>
      <Sprite frame="kit/white" width={2000} height={1000} color={0x1784d8} />
      <Shade opacity={140} />
      <Mail on={on} />
      <Register on={on} />
      <Confirm on={on} />
      <Awards />
      <Sprite frame="kit/prompt" x={375} y={-51}>
        <Light rich text="炮台倍率达到<color=#FFE04A>20</color>即可开启该功能" size={23} />
      </Sprite>
    </node>
  );
};

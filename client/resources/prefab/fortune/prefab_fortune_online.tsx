import { Layout, ScrollView, Sprite } from '#engine';
import { FortuneOnlinePanel } from '#fish/View/Fortune/Online/FortuneOnlinePanel';
import { BlueButton, Gold, Heading, Icon, Light, Num, YellowButton } from '#kit';
import { HelpButton } from '../../fortune/parts.tsx';
import Item from './prefab_fortune_online_item.tsx';

const Gift = ({ panel }: { panel: FortuneOnlinePanel }) => (
  <Sprite frame="fortune/online/banner" y={159}>
    {[0, 1, 2, 3, 4, 5].map(i => (
      <Sprite frame="fortune/online/reel" x={-220 + i * 54} y={-18}>
        <Num tone="gold" size={44} text="0" ref={l => (panel.giftMoneyNum[i] = l)} />
      </Sprite>
    ))}
    <Light text="每领一次在线奖励，礼金增加1888游戏豆，每月可领一次" x={-22} y={-75} size={18} />
    <HelpButton x={30} y={54} onClick={panel.onClickRule} />
    <YellowButton
      name="gift"
      text="领取"
      x={148}
      y={-18}
      width={120}
      onClick={panel.onClickGift}
      ref={b => (panel.giftAwardBtn = b)}
    />
    <node x={317}>
      <Icon x={-56} y={48} size={52} ref={s => (panel.nobleIcon = s)} />
      <Num x={-22} y={48} align="left" ref={l => (panel.nobleLevel = l)} />
      <Light text="奖励" x={-6} y={2} size={23} align="right" />
      <Gold text="+0%" y={2} align="left" ref={l => (panel.nobleAward = l)} />
      <Gold text="加成已生效" y={-48} size={22} active={false} ref={l => (panel.nobleInForce = l.node)} />
      <BlueButton
        text="成为贵族"
        y={-50}
        width={156}
        height={46}
        onClick={panel.onBecomeNoble}
        ref={b => (panel.becomeNobleBtn = b.node)}
      />
      <BlueButton
        text="恢复贵族"
        y={-50}
        width={156}
        height={46}
        onClick={panel.onResumeNoble}
        ref={b => (panel.resumeNobleBtn = b.node)}
      />
    </node>
  </Sprite>
);

export default () => {
  const panel = new FortuneOnlinePanel();
  panel.timeItemPrefab = Item;
  return (
    <node name="prefab_fortune_online" components={[panel]}>
      <Gift panel={panel} />
      <ScrollView
        horizontal
        y={-58}
        width={850}
        height={232}
        content={<Layout anchorX={0} gap={4} />}
        ref={s => (panel.timeScrol = s)}
      />
      <Layout y={-216} gap={14}>
        <Heading text="距离下一次领奖" ref={l => (panel.nextTip = l)} />
        <Heading text="00:00" width={110} height={40} overflow="shrink" fill={0xe8640a} ref={l => (panel.nextTime = l)} />
      </Layout>
      <YellowButton
        name="timeAward"
        text="领取"
        x={330}
        y={-216}
        onClick={panel.onClickTime}
        ref={b => (panel.timeAwardBtn = b)}
      />
    </node>
  );
};

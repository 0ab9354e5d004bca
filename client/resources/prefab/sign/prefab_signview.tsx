/*
 * Builds the sign-in dialog: on the left the count of signed days, the noble offer and the sign
 * button, on the right a scrolling calendar. The calendar starts as an empty grid; SignView gets
 * that grid together with the function that creates a day.
 */
import { Layout, ScrollView, Sprite } from '#engine';
import { beat } from '#fish/View/Hall/Beat';
import { SignView } from '#fish/View/Hall/Sign/SignView';
import { BlueButton, Caption, Dialog, Gold, GreyButton, Light, Num, turning, YellowButton } from '#kit';
import { sway } from '#main/Common/Float';
import Day from './prefab_signitem.tsx';

export default () => {
  const dlg = new SignView();
  dlg.signItem = Day;
  // Kept in a field because the scroll view below needs the same node as its content. Six cells of
  // 126 with five gaps of 5 and margins of 8 take 797, which fits the 806 wide view. The top
  // anchor lets added rows extend downwards.
  dlg.scrollContent = <Layout flow="grid" columns={6} gap={5} gapY={6} margin={8} anchorY={1} />;
  // signBtn and disSignBtn have the same caption, place and width, so swapping their visibility
  // looks like one button changing state. Move or resize them together.
  return (
    <Dialog name="prefab_signview" components={[dlg]} title="每日签到" size={[1100, 620]} well={{ left: 270 }}>
      <node x={-408}>
        <Sprite frame="kit/burst_blue" y={165} scale={0.85} blend="screen" ref={turning(30)} />
        <Sprite frame="sign/gifts" y={165} components={[sway({ dy: 4, turn: 2, period: 3.4 })]} />
        <Caption text="当前累计签到" size={26} y={48} />
        <Layout gap={8} y={-4} countScale>
          <Num tone="gold" text="1" size={58} ref={l => (dlg.signedDay = l)} />
          <Caption text="天" size={28} y={-6} />
        </Layout>
        <Layout flow="down" gap={4} y={-122}>
          <Light text="[贵族]玩家可享受" stress size={22} />
          <Gold text="双倍奖励" size={32} />
          <BlueButton
            text="成为贵族"
            height={46}
            onClick={dlg.onClickNobility}
            ref={b => (dlg.nobilityBtn = b.node)}
            caption={l => (dlg.nobilityTxt = l)}
          />
        </Layout>
        <YellowButton
          name="sign"
          text="领取奖励"
          y={-248}
          width={210}
          components={[beat()]}
          onClick={dlg.onSignClick}
          ref={b => (dlg.signBtn = b.node)}
        />
        <GreyButton text="领取奖励" y={-248} width={210} interactable={false} ref={b => (dlg.disSignBtn = b.node)} />
      </node>
      <ScrollView x={123} y={-14} width={806} height={538} content={dlg.scrollContent} ref={v => (dlg.scrollView = v)} />
    </Dialog>
  );
};

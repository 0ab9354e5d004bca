/*
 * Builds the wish page with two panels: the choice among six kinds of wishes, shown at first, and
 * the progress of a chosen wish, hidden at first. Taps go to the page component, which also
 * receives the nodes, labels and progress bars it needs to switch between the states.
 */
import { Button, Sprite } from '#engine';
import { AnnualWish } from '#fish/View/Active/ActiveAnnual/AnnualWish';
import { beat } from '#fish/View/Hall/Beat';
import { Caption, Gold, Icon, Light, Plaque, Progress, YellowButton } from '#kit';
import { WishCard } from '../../../active/annual.tsx';
import { BannerPage, Glass, Pill } from '../../../active/parts.tsx';

/**
 * The order matters: a button sends its position in this list, counted from 1, as `data`. Moving
 * or inserting an entry changes what the following buttons send.
 */
const CATEGORIES = [
  ['游戏豆', 'common/propVORN/icon_money_6_vorn'],
  ['贝壳', 'common/propVORN/icon_shell_3_vorn'],
  ['锻造石', 'common/propVORN/prop_st_vorn'],
  ['弹头', 'common/propVORN/prop_whg_vorn'],
  ['永久炮台', 'common/hallshopVORN/fish_hall_shop_turret_bh'],
  ['道具包', 'common/propVORN/prop_cs_vorn'],
];

export default () => {
  const page = new AnnualWish();
  // The bubbles are centred by (i − 2.5) × 138, from −345 for the first to 345 for the last, which
  // leaves gaps of 6 between widths of 132. Odd indices sit 62 lower, giving a zigzag. In the task
  // panel, the progress, the claim button and the claimed stamp share x 120 and none is set
  // inactive here, so their visibility is up to the page component.
  return (
    <BannerPage name="prefab_active_annual_wish" backdrop="active/wish" components={[page]}>
      <node ref={n => (page.chooseWish = n)}>
        <node y={134} ref={n => (page.invitation = n)}>
          <Plaque small tone="blue" text="选择愿望" />
        </node>
        <Pill y={134} width={540} height={50} ref={n => (page.tooLate = n)}>
          <Gold text="本期剩余时间不足，下一期再来许愿吧" size={27} />
        </Pill>
        {CATEGORIES.map(([text, picture], i) => (
          <Button
            width={132}
            height={170}
            x={(i - 2.5) * 138}
            y={i % 2 ? -68 : -6}
            press="scale"
            onClick={page.onCliclWishBtn}
            data={String(i + 1)}
          >
            <Sprite frame="active/wish_bubble" y={16} />
            <Icon frame={picture} y={16} size={80} />
            <Caption text={text} y={-60} size={24} />
          </Button>
        ))}
      </node>
      <Glass width={780} height={310} active={false} ref={n => (page.taskWish = n)}>
        <Gold text="你的愿望:" x={-260} y={126} size={27} />
        <WishCard x={-260} y={-18} ref={p => (page.award = p)} />
        <node x={120} ref={n => (page.taskNode = n)}>
          <Light text="今日进度:" x={-220} y={92} size={24} align="left" />
          <Progress y={52} width={440} label={l => (page.greentxt = l)} ref={b => (page.progressGreen = b)} />
          <Light text="完成天数:" x={-220} y={0} size={24} align="left" />
          <Progress tone="yellow" y={-40} width={440} label={l => (page.yellowtxt = l)} ref={b => (page.progressYellow = b)} />
          <node y={-106} ref={n => (page.faildIcon = n)}>
            <Caption text="剩余时间不足" x={-6} size={26} align="right" fill={0xff8f74} />
            <Caption text="已无法完成" x={6} size={26} align="left" fill={0xff8f74} />
          </node>
        </node>
        <node x={120} ref={n => (page.getAwardBtn = n)}>
          <Gold text="愿望达成！" y={50} size={44} />
          <YellowButton text="领取奖励" y={-40} width={220} height={62} components={[beat()]} onClick={page.onCliclGetAward} />
        </node>
        <Sprite name="claimed" frame="active/claimed" x={120} scale={1.5} ref={s => (page.hadGetAwardBtn = s.node)} />
      </Glass>
    </BannerPage>
  );
};

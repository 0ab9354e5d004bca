/*
 * Builds the month card dialog, which holds the parts for both a buyer and an owner of the card.
 * The total value, description and extra gift belong with the buy button, and the monthActivated
 * node holds the active badge and days left. GiftPackMonthCard gets refs to all of them so that it
 * can switch between the states.
 */
import { Digits, Layout, Sprite } from '#engine';
import { GiftPackMonthCard } from '#fish/View/Hall/GiftPack/GiftPackMonthCard';
import { Caption, Dialog, Gold, GreyButton, Section, YellowButton } from '#kit';
import { BuyButton, Shelf } from './parts.tsx';
import Slot from './prefab_month_gift_prop_item.tsx';

/** Centre of the right part. */
const X = 172;
/**
 * Buy, collect and come-back-tomorrow share this place and size. Just the buy button starts
 * active, so the view must hide one when it shows another.
 */
const BUTTON = { x: X, y: -198, width: 230, height: 60 };

export default () => {
  const dlg = new GiftPackMonthCard();
  // Six slots fill the three-column grid in two rows, 540 by 176 without gaps, inside a shelf of
  // 572 by 204. The view and the tree share these nodes.
  dlg.awardList = Array.from({ length: 6 }, Slot);
  return (
    <Dialog name="prefab_month_gift_pack" components={[dlg]} title="超值月卡" size={[1000, 550]} well={false}>
      <Sprite frame="giftPack/month_stage" y={-14} />
      <Layout x={X} y={172} gap={6} ref={l => (dlg.giftTitle = l.node)}>
        <Caption text="总价值" size={38} />
        <Digits
          atlas="hall/gift_pack/giftPackVORN/fish_monthly_gift_vorn"
          pattern="fish_monthly_gift_vorn_{0}"
          spacing={3}
          ref={d => (dlg.valueNode = d)}
        />
        <Caption text="元" size={38} />
      </Layout>
      <Caption text="连续30天，天天领好礼" x={X} y={118} size={23} ref={l => (dlg.awardDesc = l.node)} />
      <node active={false} ref={n => (dlg.monthActivated = n)}>
        <Sprite frame="giftPack/month_active" x={X} y={152} />
        <Layout x={X} y={-140} gap={10}>
          <Caption text="剩余天数" size={24} />
          <Gold size={28} ref={l => (dlg.remainDay = l)} />
        </Layout>
      </node>
      <Shelf x={X} y={-14} width={572} height={204} />
      <Section text="每日奖励" x={X} y={86} />
      <Layout flow="grid" columns={3} x={X + 4} y={-20}>
        {dlg.awardList}
      </Layout>
      <Gold x={X} y={-140} ref={l => (dlg.extraPresent = l)} />
      <Caption text="月卡期间" x={-268} y={-130} size={24} />
      <Gold text="自动开炮免费使用" x={-268} y={-164} size={28} />
      <BuyButton {...BUTTON} onClick={dlg.onPay} ref={b => (dlg.payBtn = b.node)} caption={l => (dlg.costMoney = l)} />
      <YellowButton text="领取奖励" {...BUTTON} active={false} onClick={dlg.onGetAward} ref={b => (dlg.getAwardBtn = b.node)} />
      <GreyButton text="明日再来" {...BUTTON} active={false} interactable={false} ref={b => (dlg.getNextDayBtn = b.node)} />
    </Dialog>
  );
};

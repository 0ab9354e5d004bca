/*
 * Builds the page of the seven-day turret task: a strip of days on top, the progress and tasks of
 * a day below it, and the final prize on the right. The page component creates nothing visual
 * itself here; it gets the labels, bars and lists through `ref` callbacks. Day components are made
 * first and then wrapped in tabs, whereas task rows come from a function given to the list, which
 * calls back to the page to render them.
 */
import { Button, Layout, List, ScrollView, Sprite } from '#engine';
import { ActiveBatteryTaskView } from '#fish/View/Active/ActiveBatteryTask/ActiveBatteryTaskView';
import { DaySelectItem } from '#fish/View/Active/ActiveBatteryTask/DaySelectItem';
import { DayTaskItem } from '#fish/View/Active/ActiveBatteryTask/DayTaskItem';
import { beat } from '#fish/View/Hall/Beat';
import { Dot, Gold, Heading, Icon, Light, Note, Progress, Row, TabButton, Tag, YellowButton } from '#kit';
import { Glass, Marks, RuleButton, TimePill } from '../../../active/parts.tsx';
import { PropCells } from '../../../common/awards.tsx';
import Award from './prefab_active_task_award_item.tsx';

/** Centres of the left half (days) and the right half (prize). */
const [LEFT, RIGHT] = [-108, 309];

/**
 * Wraps an existing day component instead of making one, so the page's array and the tabs refer to
 * the same objects. The tag for today is stored in the component and placed after the button, so
 * it lies on top.
 */
const Day = ({ tab }: { tab: DaySelectItem }) => {
  tab.nodeToday = <Tag text="今天" tone="green" y={-26} width={64} height={27} />;
  return (
    <node name="prefab_day_select_item" width={100} height={72} components={[tab]}>
      <TabButton across width={94} size={23} ref={b => (tab.button = b)} />
      {tab.nodeToday}
    </node>
  );
};

/**
 * Makes a task row with its own component. The awards are anchored at their right end, x 160, and
 * extend to the left, away from the claim button, whose left edge is at 232 − 54 = 178. Their
 * scale of 0.62 and the 1.3 of the amounts give amounts of about 0.81.
 */
const row = () => {
  const item = new DayTaskItem();
  return (
    <node width={610} height={86} components={[item]}>
      <Row width={600} height={78}>
        <Sprite frame="kit/ring_blue" x={-258} width={72} height={72} />
        <Icon x={-258} size={48} ref={s => (item.fishIcon = s)} />
        <Heading x={-214} y={14} size={23} align="left" ref={l => (item.taskDes = l)} />
        <Note x={-214} y={-17} align="left" ref={l => (item.taskSchedule = l)} />
        <PropCells cell={Award} x={160} anchorX={1} scale={0.62} ref={s => (item.awardLayout = s)} />
        <Marks text="领取" x={232} width={108} stamped={false} onClaim={item.onClickReceive} ref={m => (item.marks = m)} />
      </Row>
    </node>
  );
};

export default () => {
  const page = new ActiveBatteryTaskView();
  // The callback makes seven separate components; filling the array with one value would make the
  // tabs share it. This has to precede `days`, which maps over the array.
  page.chooseDayBtn = Array.from({ length: 7 }, () => new DaySelectItem());
  const days = (
    <Layout anchorX={0} margin={[4, 0, 4, 0]}>
      {page.chooseDayBtn.map(tab => (
        <Day tab={tab} />
      ))}
    </Layout>
  );
  // The box holds three chest pictures in one place, with the shut one shown at first. The list is
  // 280 high, enough for three rows of 86 and part of a fourth, which hints that it scrolls. The
  // caption 0/7 is a start value; the page gets its label.
  return (
    <Sprite name="prefab_active_battery_task" frame="active/seven_days" components={[page]}>
      <TimePill x={160} y={230} width={220} label={l => (page.lblActiveLeftTime = l)} />
      <RuleButton onClick={page.onClickRule} />
      <ScrollView horizontal y={126} width={716} x={LEFT + 50} height={76} content={days} ref={s => (page.scrolDaySelect = s)} />
      <Glass x={LEFT} y={58} width={604} height={58}>
        <Light text="当日任务" x={-286} align="left" size={23} />
        <Progress x={20} width={390} label={l => (page.dayTaskSchedule = l)} ref={b => (page.progress = b)} />
        <Button
          name="btnBox"
          x={256}
          y={2}
          width={80}
          height={64}
          scale={0.8}
          onClick={page.onfinalAward}
          ref={b => (page.btnBox = b.node)}
        >
          <Sprite name="noReceive" frame="active/chest_shut" />
          <Sprite name="waitReceive" frame="active/chest_ready" active={false} components={[beat()]} />
          <Sprite name="receive" frame="active/chest_empty" active={false} />
        </Button>
      </Glass>
      <List
        x={LEFT}
        y={-117}
        width={612}
        height={280}
        row={row}
        onRender={page.onRefreshItem}
        ref={l => (page.scrolDayTask = l)}
      />
      <Gold text="永久炮台" x={RIGHT} y={-132} size={30} />
      <YellowButton
        name="prize"
        text="领取(0/7)"
        x={RIGHT}
        y={-200}
        width={190}
        caption={l => (page.receiveBatteryDaySchedule = l)}
        onClick={page.onGetBattery}
      >
        <Dot x={88} y={22} active={false} ref={n => (page.receiveBatteryRedDot = n)} />
      </YellowButton>
    </Sprite>
  );
};

import { List, Sprite } from '#engine';
import type { ActivityBoxes } from '#fish/View/Fortune/Tasks/ActivityBoxes';
import { FortuneTaskDayActive } from '#fish/View/Fortune/Tasks/FortuneTaskDayActive';
import { FortuneTaskPanel } from '#fish/View/Fortune/Tasks/FortuneTaskPanel';
import { FortuneTaskWeekActive } from '#fish/View/Fortune/Tasks/FortuneTaskWeekActive';
import { Caption, Gold, Heading, Icon, Light, Progress } from '#kit';
import { Plate } from '../../fortune/parts.tsx';
import Item from './prefab_fortune_task_item.tsx';

const BAR = 480;
const chest = (closed: string, open: string): [string, string] => [
  `hall/fortune/dly_${closed}_vorn`,
  `hall/fortune/dly_${open}_vorn`,
];

const Points = ({ text, x, row }: { text: string; x: number; row: ActivityBoxes }) => (
  <node x={x} y={66}>
    <Icon frame="icon/power" size={30} />
    <Light text={text} x={20} align="left" />
    <Gold size={26} x={112} align="left" ref={l => (row.points = l)} />
  </node>
);

const Day = ({ row }: { row: FortuneTaskDayActive }) => {
  row.pictures = [1, 1, 1, 2].map(n => chest(`day_box${n}`, `day_open_box${n}`));
  row.places = row.pictures.map(([closed], i) => (
    <node x={120 * i + 98}>
      <Sprite frame={closed} y={10} scale={0.82} ref={s => (row.box[i] = s)} />
      <Sprite frame="fortune/tasks/mark" y={-33} color={0x8ca6c6} />
      <Sprite frame="fortune/tasks/mark" y={-33} color={0x6fe84f} ref={s => (row.arrow[i] = s.node)} />
      <Caption y={-72} size={19} ref={l => (row.boxDes[i] = l)} />
    </node>
  ));
  return (
    <Plate name="dayTask" x={-157} y={-163} width={536} height={182} components={[row]}>
      <Points text="今日活跃" x={-238} row={row} />
      <Progress thin tone="yellow" x={-6} y={-49} width={BAR} ref={p => (row.progressBar = p)} />
      <node x={-6 - BAR / 2}>{row.places}</node>
    </Plate>
  );
};

const Week = ({ row }: { row: FortuneTaskWeekActive }) => {
  row.pictures = [1, 1, 2].map(n => chest(`week_box${n}`, `week_box${n}_open`));
  return (
    <Plate name="weekTask" x={272} y={-163} width={306} height={182} components={[row]}>
      <Points text="本周活跃" x={-123} row={row} />
      {row.pictures.map(([closed], i) => (
        <node x={96 * (i - 1)}>
          <Sprite frame={closed} y={-4} scale={0.94} ref={s => (row.box[i] = s)} />
          <Caption y={-66} size={19} ref={l => (row.num[i] = l)} />
          <Gold y={-66} size={19} ref={l => (row.state[i] = l)} />
        </node>
      ))}
    </Plate>
  );
};

export default () => {
  const panel = new FortuneTaskPanel();
  panel.dayTask = new FortuneTaskDayActive();
  panel.weekTask = new FortuneTaskWeekActive();
  return (
    <node name="prefab_fortune_daily_task" components={[panel]}>
      <List y={95} width={850} height={322} row={Item} onRender={panel.onUpdateItem} ref={l => (panel.scrollView = l)} />
      <node y={95} active={false} ref={n => (panel.noneNode = n)}>
        <Icon frame="icon/rank" y={36} size={120} />
        <Heading text="你简直太厉害了 全都完成喽!" y={-66} />
      </node>
      <Day row={panel.dayTask} />
      <Week row={panel.weekTask} />
    </node>
  );
};

import { Layout, Sprite } from '#engine';
import { FortuneTaskAwardPanel } from '#fish/View/Fortune/Tasks/FortuneTaskAwardPanel';
import Item from './prefab_fortune_task_award_item.tsx';

/** A bubble above a chest. The origin is the position of the chest. */
export default () => {
  const panel = new FortuneTaskAwardPanel();
  panel.item = Item;
  return (
    <node name="prefab_fortune_daily_task_award" components={[panel]}>
      <Sprite frame="kit/row_on" y={104} height={132} ref={s => (panel.back = s.node)} />
      <Sprite frame="fortune/tasks/mark" y={36} scaleY={-1} color={0xffb81f} />
      <Layout y={106} gap={10} scale={0.85} ref={l => (panel.contianer = l.node)} />
    </node>
  );
};

import { Sprite } from '#engine';
import { KnapsackBatchView } from '#fish/View/Hall/Knapsack/KnapsackBatchView';
import { BlueButton, Dialog, Heading, Num, YellowButton } from '#kit';
import { PropShow } from './cards.tsx';

export default () => {
  const dlg = new KnapsackBatchView();
  return (
    <Dialog name="prefab_knapsack_batch_view" components={[dlg]} title="批量使用" size={[590, 450]}>
      <PropShow of={dlg} y={68}>
        <Num x={-170} y={-60} ref={l => (dlg.countLabel = l)} />
      </PropShow>
      <node y={-68}>
        <Heading text="数量" x={-205} />
        <BlueButton name="minus" x={-120} width={60} onClick={dlg.onSubBtn} ref={b => (dlg.subBtn = b)}>
          <Sprite frame="icon/minus" y={2} />
        </BlueButton>
        <Sprite frame="kit/input" x={-10} width={140} height={52} />
        <Heading x={-10} ref={l => (dlg.counter = l)} />
        <BlueButton name="plus" text="+1" x={104} width={68} onClick={dlg.onAddBtn} ref={b => (dlg.addBtn = b)} />
        <BlueButton name="plusTen" text="+10" x={194} width={88} onClick={dlg.onAddTenBtn} ref={b => (dlg.addTenBtn = b)} />
      </node>
      <YellowButton text="使 用" y={-152} onClick={dlg.onBuyBtn} ref={b => (dlg.useBtn = b)} />
    </Dialog>
  );
};

import { ScrollView } from '#engine';
import { KnapsackPackPanel } from '#fish/View/Hall/Knapsack/KnapsackPackPanel';
import { EmptyNotice } from '../../common/lists.tsx';
import { CardGrid } from './cards.tsx';
import Item from './prefab_knapsack_item.tsx';

export default () => {
  const panel = new KnapsackPackPanel();
  panel.item = Item;
  panel.grid = <CardGrid />;
  return (
    <node name="prefab_knapsack_pack_panel" components={[panel]}>
      <ScrollView width={866} height={518} content={panel.grid} />
      <EmptyNotice text="哎呦，没有新道具呦！" ref={n => (panel.emptyPanel = n)} />
    </node>
  );
};

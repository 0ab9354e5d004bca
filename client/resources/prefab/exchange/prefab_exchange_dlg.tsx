/*
 * Builds the exchange centre, with tabs on the left, two money bars at the top and a grid of
 * goods. The component gets the function that makes goods cells before the tree is built, and the
 * refs then give it the tabs and the grid.
 */
import { ScrollView } from '#engine';
import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import { FishExchangeDialog } from '#fish/View/Exchange/FishExchangeDialog';
import { BlueButton, CloseButton, Dialog, TabButton } from '#kit';
import Bar from '../common/prefab_money_bar.tsx';
import Cell from './prefab_exchange_item.tsx';

/**
 * The position in this array becomes the tag of the tab, from 0 to 5, and also the order in
 * dlg.tabs. Moving a caption changes both.
 */
const TABS = ['道 具', '话 费', '游 戏 豆', '生活用品', '限时奖励', '弹 头'];

export default () => {
  const dlg = new FishExchangeDialog();
  dlg.itemPrefab = Cell;
  // Bar is called as a function so that its node is at hand and can be asked for its MoneyBar. The
  // left bar becomes moneyBar and the right one fukaBar.
  const bars = [-210, 20].map(x => Bar({ x, y: 214 }));
  [dlg.moneyBar, dlg.fukaBar] = bars.map(bar => bar.get(MoneyBar)!);
  return (
    <Dialog name="prefab_exchange_dlg" components={[dlg]} title="兑换中心" size="L" well={{ left: 190 }} close={false}>
      <node name="tabs" x={-438} y={246}>
        {TABS.map((text, tag) => (
          <TabButton text={text} tag={tag} height={64} onTab={dlg.onClickSelectButton} ref={tab => dlg.tabs.push(tab)} />
        ))}
      </node>
      {bars}
      <BlueButton
        name="records"
        text="兑换记录"
        x={410}
        y={214}
        width={156}
        height={46}
        size={23}
        onClick={dlg.onOpenExchangeRecord}
      />
      <ScrollView name="grid" x={83} y={-44} width={816} height={456} ref={s => (dlg.grid = s)} />
      <CloseButton name="close" x={528} y={290} onClick={dlg.onClose2} />
    </Dialog>
  );
};

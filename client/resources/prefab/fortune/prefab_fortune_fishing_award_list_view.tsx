import { Layout, ScrollView, Sprite } from '#engine';
import { FortuneFishingAwardListItem, FortuneFishingAwardListView } from '#fish/View/Fortune/Angling/FortuneFishingAwardListView';
import { Body, Caption, Gold, Icon, Light, TabbedDialog, Tag } from '#kit';
import { Plate } from '../../fortune/parts.tsx';

const Item = () => {
  const item = new FortuneFishingAwardListItem();
  item.rareImg = <Tag text="稀有" tone="blue" x={-34} y={70} scale={0.9} />;
  item.bestImg = <Tag text="极品" x={-34} y={70} scale={0.9} />;
  return (
    <node name="prefab_fortune_fishing_award_list_item" width={168} height={168} components={[item]}>
      <Sprite frame="kit/frame_common" y={18} />
      <Icon y={28} size={68} ref={s => (item.icon = s)} />
      <Caption y={-19} size={19} width={98} height={28} overflow="shrink" ref={l => (item.desp = l)} />
      <Body y={-58} size={19} width={164} height={28} overflow="shrink" ref={l => (item.rateTxt = l)} />
      {[item.rareImg, item.bestImg]}
    </node>
  );
};

export default () => {
  const dlg = new FortuneFishingAwardListView();
  dlg.awardItem = Item;
  return (
    <TabbedDialog
      name="prefab_fortune_fishing_award_list_view"
      components={[dlg]}
      title="说明"
      size={[900, 520]}
      texts={['竹鱼竿', '铜鱼竿', '银鱼竿', '金鱼竿']}
      onTab={dlg.onClick}
      tabs={tabs => (dlg.tabs = tabs)}
    >
      <ScrollView
        y={36}
        width={690}
        height={364}
        content={<Layout flow="grid" columns={4} margin={8} anchorY={1} />}
        ref={s => (dlg.awardScrollView = s)}
      />
      <Plate y={-183} width={682} height={62}>
        <Gold text="概率公示：" x={-324} align="left" />
        <Light x={-112} ref={l => (dlg.norPro = l)} />
        <Light x={66} ref={l => (dlg.rarePro = l)} />
        <Light x={244} ref={l => (dlg.bestPro = l)} />
      </Plate>
    </TabbedDialog>
  );
};

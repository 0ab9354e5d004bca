import { Layout, ScrollView, Sprite } from '#engine';
import { KpRecyclePanel } from '#fish/View/Hall/Knapsack/Recycle/KpRecyclePanel';
import { AwardCell, BlueButton, Caption, Gold, RoundButton, YellowButton } from '#kit';
import { sway } from '#main/Common/Float';
import { EmptyNotice } from '../../../common/lists.tsx';
import Slider from '../../common/prefab_custom_slider.tsx';
import Item from './prefab_recycle_prop_item.tsx';

export default () => {
  const panel = new KpRecyclePanel();
  panel.item = Item;
  panel.content = <Layout flow="grid" columns={3} gap={14} margin={16} anchorX={0} anchorY={1} x={-186} />;
  return (
    <node name="prefab_knapsack_recycle_panel" components={[panel]}>
      <EmptyNotice text="没有可分解的道具" ref={n => (panel.emptyPanel = n)} />
      <node active={false} ref={n => (panel.recycleArea = n)}>
        <ScrollView x={-240} width={376} height={518} content={panel.content} />
        <node x={188}>
          <Sprite frame="bag/bench" width={464} height={500} />
          <RoundButton name="rule" icon="icon/question" r={24} x={196} y={214} onClick={panel.clickRecycleRule} />
          <Sprite frame="kit/frame_common" x={-116} y={92} scale={1.15} opacity={70} />
          <node x={-116} y={92} ref={n => (panel.chosen = n)}>
            <Caption y={88} size={23} width={200} height={34} overflow="shrink" ref={l => (panel.propName = l)} />
            <AwardCell scale={1.15} icon={s => (panel.icon = s)} number={l => (panel.countLabel = l)} />
          </node>
          <Sprite frame="kit/arrow_right" y={92} components={[sway({ dx: 5, period: 1.6 })]} />
          <node x={116} y={92}>
            <Gold text="分解获得" y={88} size={23} />
            <Sprite frame="kit/frame_common" scale={1.15} opacity={70} />
            <AwardCell
              scale={1.15}
              rarity="precious"
              icon={s => (panel.rewardIcon = s)}
              number={l => (panel.rewardNum = l)}
              ref={n => (panel.rewardItem = n)}
            />
          </node>
          <Slider width={370} y={-26} ref={s => (panel.slider = s)} />
          <BlueButton name="minus" x={-130} y={-96} width={96} onClick={panel.clickSelect} data="0" ref={b => (panel.subBtn = b)}>
            <Sprite frame="icon/minus" y={2} />
          </BlueButton>
          <BlueButton name="plus" x={-14} y={-96} width={96} onClick={panel.clickSelect} data="1" ref={b => (panel.addBtn = b)}>
            <Sprite frame="icon/plus" y={2} />
          </BlueButton>
          <BlueButton
            name="max"
            text="最大"
            x={116}
            y={-96}
            width={124}
            onClick={panel.clickSelect}
            data="2"
            ref={b => (panel.maxBtn = b)}
          />
          <YellowButton
            name="recycle"
            text="分 解"
            y={-190}
            width={210}
            onClick={panel.clickRecycle}
            ref={b => (panel.recycleBtn = b)}
          />
        </node>
      </node>
    </node>
  );
};

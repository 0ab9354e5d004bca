/*
 * Builds the strip with the warhead pool's amount. The number starts as "0" and is handed to the
 * panel component; the glow is flattened to a quarter of its height to fit behind it.
 */
import { Sprite } from '#engine';
import { RankPoolPanel } from '#fish/View/Rank/RankPoolPanel';
import { Gold, Icon, Num } from '#kit';

export default () => {
  const panel = new RankPoolPanel();
  return (
    <node name="prefab_rank_pool_panel" components={[panel]}>
      <Sprite frame="rank/pool" width={840} height={70} />
      <Sprite frame="kit/glow_gold" x={60} scaleX={1.6} scaleY={0.25} blend="screen" opacity={150} />
      <Icon frame="common/propVORN/prop_whd_vorn" x={-290} size={60} />
      <Gold text="弹头奖池" x={-180} size={30} />
      <Num tone="gold" text="0" x={90} size={44} ref={l => (panel.num = l)} />
    </node>
  );
};

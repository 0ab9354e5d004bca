/*
 * Lays out a small plate with an icon, an event name and a clock, and hands all three to
 * FishBossShowTime. The texts given here are only starting values. The name has a box of 130 by 26
 * and shrinks to fit it, so a longer name doesn't run over the plate.
 */
import { Sprite } from '#engine';
import { FishBossShowTime } from '#fish/View/Game/Binggo/FishBossShowTime';
import { Spot } from '#fish/View/Game/Spot';
import { Caption, Gold, Icon } from '#kit';

/** The countdown to the next event in the room. */
export default () => {
  const panel = new FishBossShowTime();
  return (
    <node name="prefab_boss_show_time_panel" components={[panel]}>
      <Sprite frame="kit/prompt" width={230} height={62} x={16} components={[new Spot()]} />
      <Icon name="icon" size={72} x={-62} width={72} height={72} ref={s => (panel.icon = s)} />
      <Caption
        name="bossTxt"
        text="BOSS来袭"
        size={20}
        x={40}
        y={14}
        width={130}
        height={26}
        overflow="shrink"
        ref={l => (panel.bossTxt = l)}
      />
      <Gold name="timeLabel" text="00:00" x={40} y={-14} ref={l => (panel.timeLabel = l)} />
    </node>
  );
};

import { Sprite } from '#engine';
import { WorldBossTime } from '#fish/View/Game/WorldBoss/WorldBossTime';
import { Caption, Gold } from '#kit';

/** How long until the sea god comes. It is not scaled to a narrow window, where its place is only 87 from the edge. */
export default () => {
  const time = new WorldBossTime();
  return (
    <node name="prefab_hsjl_time" components={[time]}>
      <Sprite frame="worldBoss/plate" width={170} height={68} x={46} />
      <Sprite frame="worldBoss/head" x={-38} y={5} />
      <Caption text="海神降临" size={21} x={61} y={12} />
      <Gold name="timeLabel" text="00:00" x={61} y={-13} ref={l => (time.timeLabel = l)} />
    </node>
  );
};

/*
 * Shows a small plate with a clock label, which WorldBossTime reaches through timeLabel.
 */
import { Sprite } from '#engine';
import { WorldBossTime } from '#fish/View/Game/WorldBoss/WorldBossTime';
import { Caption, Gold } from '#kit';

/** The countdown to the sea god. */
export default () => {
  // The label shows 00:00 until the component writes a time.
  const time = new WorldBossTime();
  return (
    <node name="prefab_hsjl_time" components={[time]}>
      <Sprite frame="worldBoss/plate" width={170} height={68} x={22} />
      <Sprite frame="worldBoss/head" x={-62} y={5} />
      <Caption text="海神降临" size={21} x={37} y={12} />
      <Gold name="timeLabel" text="00:00" x={37} y={-13} ref={l => (time.timeLabel = l)} />
    </node>
  );
};

/*
 * Builds the task panel with a title, a remaining time and three targets, each with a picture and
 * a progress number. LimitTimeTaskPanel gets the labels and icons through refs.
 */
import { Sprite, view } from '#engine';
import { Spot } from '#fish/View/Game/Spot';
import { LimitTimeTaskPanel } from '#fish/View/Game/Task/LimitTimeTaskPanel';
import { Gold, Icon, Num } from '#kit';

/**
 * The picture is centred at -129, so it runs from -254 to -4 and leaves a gap of 4 at the edge.
 */
const PANEL = { width: 250, height: 142 };

/** The panel of a timed task, at the right edge of the window. */
export default () => {
  // Icons and plans are pushed from left to right, so equal indexes belong to the same target. In
  // a window 960 wide the panel scales to 0.75.
  const panel = new LimitTimeTaskPanel();
  return (
    <node name="prefab_limit_time_task_panel" anchorX={1} {...PANEL} scale={Math.min(view.width / 1280, 1)} components={[panel]}>
      <Sprite frame="room/drawer" x={-PANEL.width / 2 - 4} y={-28} {...PANEL} components={[new Spot()]}>
        <Gold text="限时任务" x={-54} y={42} />
        <Icon frame="icon/time" size={28} x={20} y={43} />
        <Num text="00:00" x={38} y={42} size={22} align="left" ref={l => (panel.timeLabel = l)} />
        {[-74, 0, 74].map(x => (
          <Sprite frame="room/task_icon" x={x} y={-8} width={66} height={66}>
            <Icon frame="fish/icon/119" size={56} ref={s => panel.icons.push(s)} />
            <Num text="" y={-36} size={21} ref={l => panel.plans.push(l)} />
          </Sprite>
        ))}
      </Sprite>
    </node>
  );
};

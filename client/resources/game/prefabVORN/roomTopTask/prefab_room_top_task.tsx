/*
 * Builds the task bar and the award drawer under it. `RoomTopTask` gets the prefab for the awards
 * as `awardItem` and, by ref, the pieces for each state: icon, description and progress, a jumping
 * chest with its word, and a cover that says the award has been taken. The cover and the drawer
 * start inactive. A click anywhere on the button goes to `onClick`.
 */
import { Button, Layout, Sprite } from '#engine';
import { Spot } from '#fish/View/Game/Spot';
import { RoomTopTask } from '#fish/View/Game/Task/RoomTopTask';
import { beat } from '#fish/View/Hall/Beat';
import { Icon, Light, Num, Progress } from '#kit';
import { Figure, flashes } from '../../effects/celebration.tsx';
import AwardItem from './prefab_room_top_task_award_item.tsx';

/**
 * The root has `anchorY` 1, so `y` is 0 at its top edge and everything hangs below it. The button
 * and the cover are therefore centred at -33, half of this height.
 */
const BAR = { width: 308, height: 66 };
/** Height of the news strip, which is between the bar and its award. */
const BROADCAST = 34;
/** The chest at the end of the bar. It opens when the task is done. */
const CHEST = 'fx/chest_open';

/**
 * Returns a new layout on each call, so that two bars never share one component.
 */
const cells = (): Layout => Object.assign(new Layout(), { gap: 4, margin: [18, 0, 18, 0] });
/**
 * Places the current number, the slash and the total next to each other. Their pill has `anchorX`
 * 1, so its right edge stays at 132 and a change of width moves only the left edge.
 */
const count = (): Layout => Object.assign(new Layout(), { gap: 1, countScale: true, margin: [7, 0, 7, 0] });

/** The task at the top of the room, with the award below it. */
export default () => {
  // The drawer is centred at -66 - 34 - 46 = -146. The 46 is half of its height of 92, which puts
  // its top edge at -100, just below the news strip; change both numbers together. In the chest
  // animation the jump ends at 0.48 s, and the chest rests for the remainder of the 1.2 s.
  const bar = new RoomTopTask();
  bar.awardItem = AwardItem;
  return (
    <node name="prefab_room_top_task" anchorY={1} {...BAR} components={[bar]}>
      <Button name="topBtn" frame="room/task" y={-BAR.height / 2} press="scale" onClick={bar.onClick} ref={b => (bar.topBtn = b)}>
        <Sprite name="iconBg" frame="room/task_icon" x={-118} ref={s => (bar.iconBg = s)}>
          <Icon name="taskIcon" size={40} width={40} height={40} ref={s => (bar.taskIcon = s)} />
        </Sprite>
        <Light
          name="taskDes"
          x={-90}
          y={11}
          size={22}
          align="left"
          width={192}
          height={32}
          overflow="shrink"
          ref={l => (bar.taskDes = l)}
        />
        <Progress name="process" thin x={-30} y={-12} width={120} height={18} ref={p => (bar.process = p)}>
          <Sprite frame="kit/pill" anchorX={1} x={132} height={21} components={[count()]}>
            <Num name="curSche" size={19} ref={l => (bar.curSche = l)} />
            <Num text="/" size={19} />
            <Num name="allSche" size={19} ref={l => (bar.allSche = l)} />
          </Sprite>
          <Icon frame={CHEST} x={153} y={12} size={42} />
        </Progress>
        <Figure
          name="dragBox"
          x={-92}
          first="Ani_BaoXiang"
          parts={[
            { name: 'glow', picture: 'kit/glow_gold', blend: 'add', scale: 0.38 },
            { name: 'chest', picture: CHEST, scale: 0.52 },
            { name: 'glint', picture: 'fx/star', blend: 'add', x: 22, y: 16, opacity: 0 },
          ]}
          animations={{
            Ani_BaoXiang: {
              seconds: 1.2,
              tracks: {
                chest: [
                  { at: 0, y: 0, angle: 0 },
                  { at: 0.14, y: 8, angle: -6 },
                  { at: 0.28, y: 0, angle: 6 },
                  { at: 0.38, y: 3, angle: -3 },
                  { at: 0.48, y: 0, angle: 0 },
                ],
                glint: flashes(0.5, 0.2, 0.8, 0.5),
              },
            },
          }}
          ref={f => (bar.dragBox = f)}
        />
        <Sprite name="awrdTipImg" frame="word/take" x={34} components={[beat()]} ref={s => (bar.awrdTipImg = s)} />
      </Button>
      <Sprite name="overContainer" frame="room/task" y={-BAR.height / 2} active={false} ref={s => (bar.overContainer = s.node)}>
        <Light text="已领取" size={24} />
      </Sprite>
      <Sprite
        name="awardBg"
        frame="room/drawer"
        y={-BAR.height - BROADCAST - 46}
        height={92}
        active={false}
        components={[cells(), new Spot()]}
        ref={s => (bar.awardBg = s.node)}
      />
    </node>
  );
};

/*
 * Builds the prize wheel dialog with the sea god on the left and two wheels on the right. The
 * outer wheel carries eight awards and the inner one eight multiples, each on its own node so that
 * they can turn independently. Rim, light, pointer and hub are siblings of the wheels and stay
 * still when these turn. WorldBossDrawDlg gets all moving parts through refs, and the start button
 * calls its onStart.
 */
import { Align, Button, type Node, Sprite } from '#engine';
import { WorldBossDrawDlg } from '#fish/View/Game/WorldBoss/WorldBossDrawDlg';
import { beat } from '#fish/View/Hall/Beat';
import { Caption, CloseButton, Light, Shade, Title } from '#kit';
import Award from '../../../prefab/fortune/prefab_fortune_task_award_item.tsx';
import { Glow, SeaGod } from '../../worldBoss/actor.tsx';

/**
 * Centre of both wheels. The pointer is straight above it, so a wheel turned by 45 * i degrees has
 * its slot i at the pointer.
 */
const WHEEL = { x: 215, y: -6 };
const GOD = { x: -340, y: -20 };

/** Arranges eight nodes in a circle, clockwise from the top. */
const around = (radius: number, place: () => Node): Node[] =>
  Array.from({ length: 8 }, (_, i) => (
    <node angle={-45 * i}>
      <node y={radius}>{place()}</node>
    </node>
  ));

export default () => {
  // The button's beat runs on a wrapper node, apart from the scaling of the button itself when
  // pressed.
  const dlg = new WorldBossDrawDlg();
  // The refs push clockwise from the top, so mulNode[i] and awardNode[i] both start at angle -45 *
  // i.
  const multiple = () => <Caption size={26} width={96} height={34} overflow="shrink" ref={l => dlg.mulNode.push(l)} />;
  const award = () => <Award scale={0.8} ref={cell => dlg.awardNode.push(cell)} />;
  return (
    <Align fill name="prefab_game_world_boss_draw_dlg" components={[dlg]}>
      <Shade opacity={200} />
      <node width={1160} height={660} ref={n => (dlg.container = n)}>
        <Glow frame="kit/burst_blue" {...GOD} scale={2.2} opacity={150} spin={10} />
        <SeaGod {...GOD} scale={1.08} />
        <Sprite frame="worldBoss/word_draw" x={GOD.x} y={284} />
        <Light text="外圈奖励×内圈倍数，最高千倍！" size={24} x={GOD.x} y={-286} />
        <node {...WHEEL}>
          <Sprite name="yellowNode" frame="worldBoss/wheel_yellow" ref={s => (dlg.yellowNode = s.node)}>
            {around(228, award)}
          </Sprite>
          <Sprite name="blueNode" frame="worldBoss/wheel_blue" ref={s => (dlg.blueNode = s.node)}>
            {around(134, multiple)}
          </Sprite>
          <Sprite frame="worldBoss/wheel_rim" />
          <Sprite name="light" frame="worldBoss/wheel_light" y={173} active={false} ref={s => (dlg.light = s.node)} />
          <Sprite frame="worldBoss/wheel_pointer" y={302} />
          <Sprite frame="worldBoss/wheel_hub" y={13} />
          <node components={[beat()]}>
            <Button
              name="startBtn"
              frame="worldBoss/wheel_start"
              press="scale"
              onClick={dlg.onStart}
              ref={b => (dlg.startBtn = b)}
            >
              <Title text="抽奖" size={38} />
            </Button>
          </node>
        </node>
        <CloseButton x={520} y={280} onClick={dlg.onClose} ref={b => (dlg.closeBtn = b)} />
      </node>
    </Align>
  );
};

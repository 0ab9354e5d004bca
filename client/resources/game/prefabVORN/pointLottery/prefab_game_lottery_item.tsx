/*
 * Builds the lottery tab at the side of the room and the drawer that slides out of it. The drawer
 * shows the points and the goldfish count, and a tap on the panel or on its yellow button goes to
 * the same handler. GameLotteryItem gets the moving node, the labels and the tab's light through
 * refs.
 */
import { Button, Digits, Layout, Sprite } from '#engine';
import { GameLotteryItem } from '#fish/View/Game/FunctionItem/GameLotteryItem';
import { Spot } from '#fish/View/Game/Spot';
import { beat } from '#fish/View/Hall/Beat';
import { Caption, Dot, Icon, Light, Num, Progress, RoundButton, YellowButton } from '#kit';
import { Figure, flashes } from '../../effects/celebration.tsx';
import { DrawerWindow, TAB } from '../../room/drawer.tsx';

/**
 * Size of the visible panel. The button uses half the width as its x, since its parent is anchored
 * at the left edge.
 */
const PANEL = { width: 290, height: 106 };
/** The drawer opens by this much less than its width. */
const SHORT = 30;

/**
 * The moving node starts at TAB - 290 and is 290 + 30 = 320 wide. The panel fills its first 290,
 * so the panel's right edge is at TAB and the other 30 lie beyond it.
 */
export default () => {
  const drawer = new GameLotteryItem();
  // The title, the progress bar, the glow and the yellow button share the lower line of the panel,
  // so the script holds them separately to switch between progress and the invitation. The light
  // figure starts with "rest", which has no tracks, so the light keeps its opacity of 0 until the
  // script plays the other animation by name.
  return (
    <node name="prefab_game_lottery_item" components={[drawer]}>
      <DrawerWindow y={-37}>
        <node name="imgBg" anchorX={0} x={TAB - PANEL.width} width={PANEL.width + SHORT} ref={n => (drawer.imgBg = n)}>
          <Button
            name="seek"
            frame="room/drawer"
            x={PANEL.width / 2}
            {...PANEL}
            components={[new Spot()]}
            onClick={drawer.onClickUp}
          >
            <Layout countScale gap={6} y={22}>
              <Icon frame="common/propVORN/prop_g_vorn" size={36} />
              <Digits
                atlas="game/numVORN/cannon_leave"
                pattern="cannon_leave_{0}"
                spacing={-1}
                grouped
                ref={d => (drawer.numNode = d)}
              />
            </Layout>
            <Light text="黄金鱼" x={-90} y={-22} ref={l => (drawer.title = l.node)} />
            <Progress tone="yellow" x={38} y={-22} width={170} ref={p => (drawer.processSchedule = p)}>
              <Layout countScale>
                <Num name="sch" text="1" size={19} ref={l => (drawer.sch = l)} />
                <Num text="/" size={19} />
                <Num name="totle" text="5" size={19} ref={l => (drawer.totle = l)} />
              </Layout>
            </Progress>
            <Sprite
              frame="kit/glow_gold"
              blend="screen"
              y={-20}
              width={270}
              height={84}
              components={[beat()]}
              ref={s => (drawer.panelAction = s.node)}
            />
            <YellowButton
              text="点击寻宝"
              y={-22}
              width={160}
              height={42}
              size={22}
              onClick={drawer.onClickUp}
              components={[beat()]}
              ref={b => (drawer.awardNode = b.node)}
            />
          </Button>
        </node>
      </DrawerWindow>
      <RoundButton name="tab" face="dark" icon="icon/chest" r={34} onClick={drawer.onClick}>
        <Sprite scale={0.92} ref={s => (drawer.btnImage = s)} />
        <Caption text="寻宝" y={-30} />
        <Dot x={26} y={26} active={false} ref={n => (drawer.redDot = n)} />
      </RoundButton>
      <Figure
        first="rest"
        animations={{
          rest: { seconds: 1, times: 1, tracks: {} },
          TreasureDraw_button_light: { seconds: 0.6, tracks: { light: flashes(0, 0.3, 0.9, 0.6) } },
        }}
        parts={[{ name: 'light', picture: 'kit/glow_gold', blend: 'add', opacity: 0 }]}
        ref={a => (drawer.actionBtn = a)}
      />
    </node>
  );
};

/*
 * Builds a round tab and a masked drawer that shows the next turret multiple, the beans given for
 * it and the progress in shells. GameUpgradeItem gets the moving panel, the numbers, the progress
 * bar and both unlock buttons through refs. A separate glow with a dot lies over the tab and
 * starts hidden.
 */
import { Digits, fadeTo, forever, Layout, Mask, type Node, Sprite, sequence } from '#engine';
import { SuddenOffer } from '#fish/Common/SuddenOffer';
import { GameUpgradeItem } from '#fish/View/Game/FunctionItem/GameUpgradeItem';
import { Spot } from '#fish/View/Game/Spot';
import { beat } from '#fish/View/Hall/Beat';
import { BlueButton, Dot, Icon, Light, Num, Progress, RoundButton, YellowButton } from '#kit';

/**
 * Size of the visible panel. Closed, it runs from x = -282 to 40, so its right edge meets the
 * mask's left edge at TAB and nothing shows. If this width or TAB changes, the -282 below must
 * become TAB minus the new width.
 */
const PANEL = { width: 322, height: 110 };
/** Width of the tab. The panel comes out beside it. */
const TAB = 40;
/** The drawer opens by this much less than its width. */
const SHORT = 30;
/**
 * Shared by the yellow and the blue unlock button. They lie on the same spot and call the same
 * handler, so equal sizes let one stand in for the other.
 */
const BUTTON = { width: 104, height: 44, size: 23 };

/**
 * Pulses the opacity between 90 and 230 without end, 1.4 seconds for each round.
 */
const shine = (node: Node) => node.run(forever(sequence(fadeTo(0.7, 90), fadeTo(0.7, 230))));
/**
 * Digits drawn from an atlas. The props come last, so a caller can replace the defaults such as
 * the spacing.
 */
const Count = (props: { scale: number; grouped?: boolean; ref: (digits: Digits) => void }) => (
  <Digits atlas="game/numVORN/cannon_leave" pattern="cannon_leave_{0}" spacing={3} {...props} />
);

export default () => {
  // The mask stands at x = TAB and the node inside it at -TAB. The two cancel out, so the panel's
  // x counts from the root, as the tab's does. The light behind the unlock button is stored and
  // set pulsing in the same ref.
  const drawer = new GameUpgradeItem();
  return (
    <node name="prefab_game_upGrade_item" components={[drawer]}>
      <Mask name="mask" anchorX={0} x={TAB} width={460} height={330}>
        <node x={-TAB}>
          <node name="imgBg" anchorX={0} x={-282} width={PANEL.width + SHORT} height={PANEL.height} ref={n => (drawer.imgBg = n)}>
            <Sprite frame="room/drawer" x={PANEL.width / 2} {...PANEL} components={[new Spot()]} />
            <Layout countScale gap={4} anchorX={0} x={18} y={24}>
              <Count scale={0.86} ref={d => (drawer.nodeUpNum = d)} />
              <Light text="倍炮" size={22} />
            </Layout>
            <Layout countScale gap={2} anchorX={1} x={PANEL.width - 17} y={20}>
              <Light text="送" size={20} />
              <Icon frame="icon/bean" size={28} />
              <Count scale={0.56} grouped ref={d => (drawer.beanNum = d)} />
            </Layout>
            <Progress name="processSchedule" x={113} y={-19} width={140} ref={p => (drawer.processSchedule = p)}>
              <Layout countScale x={10}>
                <Num name="lblAllConch" size={17} ref={l => (drawer.lblAllConch = l)} />
                <Num text="/" size={17} />
                <Num name="lblCurConch" size={17} ref={l => (drawer.lblCurConch = l)} />
              </Layout>
              <Icon frame="icon/shell" size={40} x={-72} />
            </Progress>
            <node x={252} y={-19} components={[new SuddenOffer()]}>
              <Sprite
                name="upLightNode"
                frame="kit/glow_gold"
                width={160}
                height={92}
                blend="screen"
                ref={s => shine((drawer.upLightNode = s.node))}
              />
              <YellowButton
                name="canUpNode"
                text="解锁"
                {...BUTTON}
                onClick={drawer.onClickUp}
                components={[beat()]}
                ref={b => (drawer.canUpNode = b.node)}
              />
              <BlueButton
                name="canNotUpNode"
                text="解锁"
                {...BUTTON}
                onClick={drawer.onClickUp}
                ref={b => (drawer.canNotUpNode = b.node)}
              />
            </node>
          </node>
        </node>
      </Mask>
      <RoundButton name="tab" face="violet" icon="icon/guns" r={34} text="升级" onClick={drawer.onClick} />
      <node name="upMaskActionNode" active={false} ref={n => (drawer.upMaskActionNode = n)}>
        <Sprite frame="kit/glow_gold" width={104} height={104} blend="screen" ref={s => shine(s.node)} />
        <Dot x={26} y={26} components={[beat()]} />
      </node>
    </node>
  );
};

/*
 * Builds the level-up dialog: a light shade, a turning burst, and a panel with the new level, a
 * list of rewards and a confirm button. The panel starts at 0.7 of its size and grows to full size
 * in 0.25 seconds, going slightly past it on the way.
 */
import { Align, curve, ease, Layout, Sprite, scaleTo } from '#engine';
import { LeaveUpAward } from '#fish/View/Game/LeaveUp/LeaveUpAward';
import { Caption, Panel, Shade, turning, YellowButton } from '#kit';

/** The dialog for a new level. It is low, so that a banner above it stays visible. */
export default () => {
  // Receives two empty nodes, one for the level number and one for the reward rows, and handles
  // the confirm button.
  const award = new LeaveUpAward();
  return (
    <Align fill name="prefab_levelup" components={[award]}>
      <Shade opacity={80} />
      <Sprite frame="kit/burst" y={-96} scale={1.3} blend="screen" ref={turning(18)} />
      <Panel
        size={[600, 340]}
        y={-86}
        title="等级提升"
        well={false}
        scale={0.7}
        ref={node => node.run(ease(curve.backOut, scaleTo(0.25, 1)))}
      >
        <node name="level" x={-180} y={36}>
          <Sprite frame="kit/burst" scale={0.42} blend="screen" ref={turning(-12)} />
          <Sprite frame="kit/ring_violet" width={156} height={156} />
          <Caption text="等级" size={23} y={38} />
          <node name="levelNumImg" y={-10} ref={n => (award.levelNumImg = n)} />
        </node>
        <Layout name="awardLayout" flow="down" gap={-2} x={100} y={-14} ref={l => (award.awardLayout = l.node)} />
        <YellowButton name="confirm" text="确认" x={-180} y={-104} width={166} onClick={award.onClick} />
      </Panel>
    </Align>
  );
};

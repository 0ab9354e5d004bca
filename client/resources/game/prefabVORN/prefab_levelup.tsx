import { Align, curve, ease, Layout, Sprite, scaleTo } from '#engine';
import { LeaveUpAward } from '#fish/View/Game/LeaveUp/LeaveUpAward';
import { Panel, Shade, turning, YellowButton } from '#kit';

export default () => {
  const award = new LeaveUpAward();
  return (
    <Align fill name="prefab_levelup" components={[award]}>
      <Shade opacity={170} />
      <Sprite frame="kit/burst" y={70} scale={1.6} blend="screen" ref={turning(18)} />
      <Panel
        size={[470, 450]}
        title="等级提升"
        well={false}
        scale={0.7}
        ref={node => node.run(ease(curve.backOut, scaleTo(0.25, 1)))}
      >
        <node name="level" y={138}>
          <Sprite frame="kit/glow_gold" scale={0.9} blend="screen" />
          <node name="levelNumImg" ref={n => (award.levelNumImg = n)} />
        </node>
        <Layout name="awardLayout" flow="down" gap={6} y={-18} ref={l => (award.awardLayout = l.node)} />
        <YellowButton name="confirm" text="确认" y={-172} width={190} onClick={award.onClick} />
      </Panel>
    </Align>
  );
};

/*
 * Places a team button with a label strip near the upper right corner and connects both to
 * TeamRoomLayer. Both start inactive, so nothing is visible until they are switched on.
 */
import { type Node, type NodeProps, Sprite, view } from '#engine';
import { TeamRoomLayer } from '#fish/View/Team/TeamRoomLayer';
import { Light, RoundButton } from '#kit';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Information about the team, between the clock and a timed task. */
export const TeamStrip = (props: NodeProps & { ref?: (node: Node) => void }) => {
  const team = new TeamRoomLayer();
  // The strip ends at -132 + 98 = -34 and the button begins at -29, which leaves a gap of 5
  // between them.
  return (
    <node name="teamRoomLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} components={[team]}>
      <node x={view.width - 44 * WindowUtil.SCALE_FIT} y={view.height - 74 * WindowUtil.SCALE_FIT} scale={WindowUtil.SCALE_FIT}>
        <Sprite
          frame="room/drawer"
          x={-132}
          y={-20}
          width={196}
          height={52}
          active={false}
          ref={s => (team.teamNoTipBg = s.node)}
        >
          <Light y={1} size={22} ref={l => (team.teamNoLabel = l)} />
        </Sprite>
        <RoundButton
          name="teamTipBtn"
          icon="icon/team"
          r={29}
          text="小队"
          active={false}
          onClick={team.onClickTip}
          ref={b => (team.tipBtn = b.node)}
        />
      </node>
    </node>
  );
};

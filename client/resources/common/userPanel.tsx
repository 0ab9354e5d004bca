/*
 * Builds a player card with portrait, level, progress and captioned values, and stores the
 * changeable parts in a `UserPanel`. The node starts inactive.
 */
import type { Label, NodeProps } from '#engine';
import { UserPanel } from '#fish/View/Rank/UserPanel';
import { Heading, Note, Panel, Portrait, Progress, Shade } from '#kit';

/** A card with details of a player in a ranking. It is hidden until `updateView` is called. */
export const PlayerCard = ({ ref, ...props }: NodeProps & { ref: (panel: UserPanel) => void }) => {
  const card = new UserPanel();
  // The caller gets the panel before its labels exist, so it may keep the reference here but
  // should write values only after this component has returned.
  ref(card);
  // Lines are 48 apart from y 72 downwards, so `at` 3 gives y -72. A long value shrinks into its
  // 196 × 36 box.
  const Line = ({ text, at, value }: { text: string; at: number; value: (label: Label) => void }) => (
    <node x={-70} y={72 - 48 * at}>
      <Note text={text} size={23} align="left" />
      <Heading x={116} size={24} align="left" width={196} height={36} overflow="shrink" ref={value} />
    </node>
  );
  return (
    <node name="userPanel" width={2400} height={1400} active={false} {...props} components={[card]}>
      <Shade opacity={130} />
      <Panel size={[580, 280]} well={{ top: 24 }}>
        <Portrait x={-172} y={34} size={128} avatar={a => (card.avatar = a)} />
        <Heading x={-172} y={-50} size={24} ref={l => (card.level = l)} />
        <Progress thin x={-172} y={-80} width={140} ref={p => (card.progress = p)} />
        <Line text="玩家昵称:" at={0} value={l => (card.nick = l)} />
        <Line text="游 戏 I D:" at={1} value={l => (card.tamsuId = l)} />
        <Line text="炮台倍率:" at={2} value={l => (card.multiple = l)} />
        <Line text="捕鱼积分:" at={3} value={l => (card.score = l)} />
      </Panel>
    </node>
  );
};

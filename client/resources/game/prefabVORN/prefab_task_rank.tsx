/*
 * Builds four badges in one spot, three medals and a ring with the number 4, of which only the
 * first starts active.
 */
import { Sprite } from '#engine';
import { LimitTimeTaskRank } from '#fish/View/Game/Task/LimitTimeTaskRank';
import { Medal, Num } from '#kit';

export default () => {
  // The list runs by place, so index 0 is the first medal and index 3 the ring. The same nodes are
  // then put into the tree.
  const rank = new LimitTimeTaskRank();
  rank.ranks = [
    ...([1, 2, 3] as const).map(place => <Medal place={place} scale={0.85} active={place === 1} />),
    <Sprite frame="kit/ring_dark" width={48} height={48} active={false}>
      <Num text="4" y={1} />
    </Sprite>,
  ];
  return (
    <node name="prefab_task_rank" components={[rank]}>
      {rank.ranks}
    </node>
  );
};

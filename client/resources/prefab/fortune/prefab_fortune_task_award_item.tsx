import type { NodeProps } from '#engine';
import { FortuneTaskDailyAward } from '#fish/View/Fortune/Tasks/FortuneTaskDailyAward';
import { AwardCell } from '#kit';

export default ({ ref, ...props }: NodeProps & { ref?: (award: FortuneTaskDailyAward) => void } = {}) => {
  const award = new FortuneTaskDailyAward();
  ref?.(award);
  return (
    <AwardCell
      name="prefab_fortune_task_award_item"
      {...props}
      components={[award]}
      icon={s => (award.icon = s)}
      number={l => (award.label = l)}
    />
  );
};

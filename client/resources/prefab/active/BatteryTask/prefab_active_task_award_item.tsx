import { DayTaskItemAward } from '#fish/View/Active/ActiveBatteryTask/DayTaskItemAward';
import { PropCell } from '../../../common/awards.tsx';

export default () => {
  const award = new DayTaskItemAward();
  const node = <PropCell name="prefab_active_task_award_item" components={[award]} ref={c => (award.cell = c)} />;
  // the cell is scaled down in the row, but its amount must stay readable
  award.cell.count.node.scale = 1.3;
  return node;
};

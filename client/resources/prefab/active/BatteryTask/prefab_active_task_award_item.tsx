import { DayTaskItemAward } from '#fish/View/Active/ActiveBatteryTask/DayTaskItemAward';
import { PropCell } from '../../../common/awards';

export default () => {
  const award = new DayTaskItemAward();
  return <PropCell name="prefab_active_task_award_item" components={[award]} ref={c => (award.cell = c)} />;
};

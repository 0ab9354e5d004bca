/*
 * Shows the award ranking's rules in the shared rule dialog.
 */
import { RuleDialog } from '../../../common/rules.tsx';

export default () => (
  <RuleDialog
    name="prefab_world_boss_rank_rule_dlg"
    size={[620, 240]}
    text="本榜单0点重置，30分钟一更新，奖励数据来源于所有玩家通过海神获得的鱼币奖励。"
  />
);

/*
 * Shows the damage ranking's rules, one array entry per line.
 */
import { RuleDialog } from '../../../common/rules.tsx';

const RULES = [
  '本榜单0点重置，30分钟一更新，奖励数据来源于玩家对海神造成的当日伤害之和。',
  '奖励每日0点进行发放，可以通过邮件进行查看和领取',
];

export default () => <RuleDialog name="prefab_world_boss_damage_rank_rule_dlg" size={[620, 240]} text={RULES.join('\n')} />;

/*
 * Shows the leaderboard rules in the shared pirate rules panel, one array entry per rule, in array
 * order.
 */
import { Numbered, PirateRules } from '../../pirates/rules.tsx';

const RULES = [
  '召唤海盗船可以获得海盗积分。',
  '宝藏图探秘可以获得宝藏积分。',
  '榜单按两种积分各自的单次最高分之和排名。',
  '每天0:00结算榜单，奖励通过邮件发放。',
  '不比次数比手气，一次高分就可能上榜。',
];

export default () => (
  <PirateRules name="prefab_pirTre_rank_rule" size={[720, 366]} heading="榜单说明:">
    <Numbered lines={RULES} />
  </PirateRules>
);

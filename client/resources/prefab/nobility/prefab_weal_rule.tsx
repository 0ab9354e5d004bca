/*
 * Shows the welfare rules in a fixed dialog; the entries of RULES are joined with line breaks into
 * one text.
 */
import { FishWealRule } from '#fish/View/Nobility/rules';
import { RuleDialog } from '../../common/rules.tsx';

const RULES = [
  '基本规则：',
  '1、玩家成为贵族后，可以领取贵族福利',
  '2、贵族等级越高，领取的奖励越丰厚',
  '3、每月福利：随机奖励',
  '4、每日福利：固定奖励',
];

export default () => (
  <RuleDialog
    name="prefab_weal_rule"
    components={[new FishWealRule()]}
    title="福利说明"
    size={[520, 290]}
    text={RULES.join('\n')}
  />
);

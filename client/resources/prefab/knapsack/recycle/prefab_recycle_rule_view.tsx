import { RuleDialog } from '../../../common/rules.tsx';

const RULES = [
  '1. 选择对应的道具会放入分解栏中',
  '2. 分解道具的数量最低限制为1',
  '3. 分解功能仅支持游戏中部分道具',
  '4. 不可分解道具不会显示在本页面中',
  '5. 道具被系统分解后可以获得对应奖励',
];

export default () => <RuleDialog name="prefab_recycle_rule_view" title="说 明" size={[520, 290]} text={RULES.join('\n')} />;

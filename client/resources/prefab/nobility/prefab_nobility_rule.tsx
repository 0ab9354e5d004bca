import { FishNobilityRule } from '#fish/View/Nobility/rules';
import { RuleDialog } from '../../common/rules.tsx';

const RULES = [
  '基本规则：',
  '1、每充值1元，增加100点贵族经验【按充值金额算】',
  '2、通过签到、活动等其它方式也可以获得贵族经验',
  '3、当前贵族等级共有8个等级，通过累计贵族经验即可提升',
  '4、成为贵族以后，每个月都要消费任意金额才能保持贵族等级',
  '5、如果在30天内没有充值行为，贵族特权将冻结',
  '6、贵族特权冻结后，只要进行一次充值则贵族特权将恢复',
];

export default () => (
  <RuleDialog
    name="prefab_nobility_rule"
    components={[new FishNobilityRule()]}
    title="贵族说明"
    size={[720, 350]}
    text={RULES.join('\n')}
  />
);

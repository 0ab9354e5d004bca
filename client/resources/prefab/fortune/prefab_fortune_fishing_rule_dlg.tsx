import { RuleDialog } from '../../common/rules.tsx';

const RULES = `[规则说明：]
1.使用鱼竿可以进行钓鱼
2.等待鱼儿上钩后可以领取奖励
3.不同的鱼竿可以钓到的奖励不同
4.使用鱼饵可以加速鱼儿的上钩
5.鱼竿可以通过商城购买或者活动获得
6.不同鱼竿钓鱼获得奖励数量不同
7.道具奖励数量3/5/7/10（竹/铜/银/金）`;

export default () => <RuleDialog name="prefab_fortune_fishing_rule_dlg" title="提示" size={[540, 380]} stress text={RULES} />;

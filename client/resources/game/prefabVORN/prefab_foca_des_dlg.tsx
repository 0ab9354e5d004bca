/*
 * Explains in a rule dialog how tickets are won and used.
 */
import { RuleDialog } from '../../common/rules.tsx';

/**
 * One rule for each line.
 */
const TEXT = [
  '1. 在渔场捕鱼有机会掉落奖券，炮台倍率越高，掉落越多。',
  '2. 捕获奖券鱼必得奖券，黄金鱼抽奖也能抽到奖券。',
  '3. 奖券可以在大厅的“兑换”中换取奖品。',
].join('\n');

export default () => <RuleDialog name="prefab_foca_des_dlg" title="奖券说明" size={[720, 260]} text={TEXT} />;

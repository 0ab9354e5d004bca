/*
 * Shows fixed rules for the warhead pool, with a table of shares and odds below them. No component
 * is attached, so a change of terms means editing the text here.
 */
import { Layout } from '#engine';
import { type Columns, TableHead, TableLine } from '#kit';
import { RuleDialog } from '../../common/rules.tsx';

const RULES = [
  '1.玩家使用弹头后会参与奖池瓜分',
  '2.玩家使用弹头系统会补贴资金到奖池中',
  '3.青铜弹头不参与奖池瓜分',
  '4.弹头级别越高，获得的收获以及中奖率越高',
  '5.使用时系统自动抽奖，同弹头奖励一起发放',
];
const COLUMNS: Columns = [
  ['弹头类型', 166],
  ['瓜分奖池', 156],
  ['中奖概率', 156],
  ['中奖封顶', 156],
];
/**
 * Cells follow COLUMNS from the left. The bronze row stops after two, since a warhead that takes
 * no part has no odds or cap.
 */
const TERMS = [
  ['青铜弹头', '不参与'],
  ['白银弹头', '0.05%', '2%', '30万'],
  ['黄金弹头', '0.5%', '2.5%', '300万'],
  ['紫金弹头', '5%', '3%', '无封顶'],
];

export default () => (
  <RuleDialog name="prefab_rank_rule_dlg" title="弹头奖池" size={[720, 544]} text={RULES.join('\n')}>
    <Layout flow="down">
      <TableHead columns={COLUMNS} />
      {TERMS.map((texts, i) => (
        <TableLine columns={COLUMNS} texts={texts} stripe={i % 2 ? 'odd' : 'even'} />
      ))}
    </Layout>
  </RuleDialog>
);

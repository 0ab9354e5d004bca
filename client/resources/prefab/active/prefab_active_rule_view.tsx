/*
 * Builds the activity rules dialog; Object.assign returns the body label it was given, so the
 * label is styled and stored in dlg.rules in one step.
 */
import { ActiveRuleView } from '#fish/View/Active/ActiveRuleView';
import { RuleDialog } from '../../common/rules.tsx';

export default () => {
  const dlg = new ActiveRuleView();
  return (
    <RuleDialog
      name="prefab_active_rule_view"
      title="活动规则"
      size={[800, 460]}
      components={[dlg]}
      body={l => (dlg.rules = Object.assign(l, { size: 27, lineHeight: 42 }))}
    />
  );
};

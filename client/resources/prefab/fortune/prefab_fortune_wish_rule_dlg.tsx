/*
 * Builds the wish rules dialog from the shared RuleDialog and gives its body label to dlg.txt.
 */
import { FortuneWishRuleDlg } from '#fish/View/Fortune/Wish/FortuneWishRuleDlg';
import { RuleDialog } from '../../common/rules.tsx';

export default () => {
  const dlg = new FortuneWishRuleDlg();
  return (
    <RuleDialog
      name="prefab_fortune_wish_rule_dlg"
      components={[dlg]}
      title="许愿规则"
      size={[660, 570]}
      body={l => (dlg.txt = l)}
    />
  );
};

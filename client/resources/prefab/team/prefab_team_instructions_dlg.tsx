/*
 * Builds a small rules dialog whose text is left to TeamInstructions, which gets the body label as
 * rules.
 */
import { TeamInstructions } from '#fish/View/Team/TeamInstructions';
import { RuleDialog } from '../../common/rules.tsx';

export default () => {
  const dlg = new TeamInstructions();
  return (
    <RuleDialog
      name="prefab_team_instructions_dlg"
      components={[dlg]}
      title="说明"
      size={[480, 290]}
      body={l => (dlg.rules = l)}
    />
  );
};

/*
 * Builds the pirate treasure dialog with its three tabs. Texts and tags are paired by position,
 * and the chosen tab goes to the script, which also holds the pages.
 */
import { PirateTreasureDlg } from '#fish/View/Game/pirateTreasure/PirateTreasureDlg';
import { MoneyBar, TabbedDialog } from '#kit';

export default () => {
  const dlg = new PirateTreasureDlg();
  // Both counters take this same place, so they cover each other if shown together.
  const counter = { x: -520, y: -96, width: 144 };
  return (
    <TabbedDialog
      name="prefab_pirate_treasure_dlg"
      components={[dlg]}
      title="海盗宝藏"
      size="L"
      texts={['召唤海盗船', '宝藏图探秘', '海盗宝藏榜']}
      tags={[0, 1, 2]}
      onTab={dlg._onClickSelectButton}
      pages={pages => (dlg.pages = pages)}
    >
      <MoneyBar icon="common/propVORN/prop_sr_vorn" {...counter} amount={l => (dlg.rudders = l)} />
      <MoneyBar icon="common/propVORN/prop_cbp_vorn" {...counter} amount={l => (dlg.pieces = l)} />
    </TabbedDialog>
  );
};

/*
 * Fills the same WarheadTrade frame for synthesis, with no extra controls in it.
 */
import { WarheadFragmentSyn } from '#fish/View/Warhead/WarheadFragmentSyn';
import { WarheadTrade } from '../../room/warheadTrade.tsx';

export default () => (
  <WarheadTrade name="prefab_game_warhead_syn_dlg" dlg={new WarheadFragmentSyn()} title="快速合成" yes="合成" />
);

import { PearlCell } from '../../../common/awards.tsx';

/** A gift of the welcome activity. */
export default () => <PearlCell name="prefab_new_player_award_icon" />;

import { PearlCell } from '../../../common/awards.tsx';

/** A gift on the card of its day. */
export default () => <PearlCell name="prefab_new_player_award_icon" />;

import { PropCell } from '../../../common/awards';

/** A gift on a day's card, where there is room for a larger name. */
export default () => <PropCell name="prefab_new_player_award_icon" ref={({ propName }) => (propName!.size = 22)} />;

/*
 * Shows the unforced guide hint for several guide ids, at double scale, once GameConfig.init calls
 * back.
 */
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_NEW_PLAYER_GUIDE_ID, NEWPALYERGUIDEINFO } from '#fish/Core/AppDef';
import { UnForceGuide } from '#fish/View/NewPlayerGuide/UnForceGuide';
import type { Sample, Samples } from '../main.ts';

const hand =
  (id: ENUM_NEW_PLAYER_GUIDE_ID): Sample =>
  node => {
    node.scale = 2;
    // A new info object is made on each run, with only `id` changed from the class defaults.
    GameConfig.init(() => node.get(UnForceGuide)!.refreshView(Object.assign(new NEWPALYERGUIDEINFO(), { id })));
  };
const { autoFire, vilUseBatSpeed, longPressSkill, changeShip } = ENUM_NEW_PLAYER_GUIDE_ID;

export default {
  'game/prefabVORN/prefab_NoviceGuide': {
    hand: hand(autoFire),
    speed: hand(vilUseBatSpeed),
    long: hand(longPressSkill),
    left: hand(changeShip),
  },
} satisfies Samples;

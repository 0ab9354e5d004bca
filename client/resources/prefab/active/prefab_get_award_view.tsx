/*
 * Builds an award reveal; RevealBand gets the view instance but the item class itself, so it can
 * create items as needed.
 */
import { LuckGetAwardItem } from '#fish/View/LuckDraw/LuckGetAwardItem';
import { LuckGetAwardView } from '#fish/View/LuckDraw/LuckGetAwardView';
import { RevealBand } from '../../common/reveal.tsx';

export default () => {
  const view = new LuckGetAwardView();
  return <RevealBand name="prefab_luck_get_award_view" view={view} item={LuckGetAwardItem} band={n => (view.container = n)} />;
};

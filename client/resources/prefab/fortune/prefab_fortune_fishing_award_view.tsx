import { FortuneFishingAwardItem } from '#fish/View/Fortune/Angling/FortuneFishingAwardItem';
import { FortuneFishingAwardView } from '#fish/View/Fortune/Angling/FortuneFishingAwardView';
import { RevealBand } from '../../common/reveal.tsx';

export default () => (
  <RevealBand name="prefab_fortune_fishing_award_view" view={new FortuneFishingAwardView()} item={FortuneFishingAwardItem} />
);

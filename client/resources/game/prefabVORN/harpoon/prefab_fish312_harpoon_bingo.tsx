import { FISH } from '#fish/Core/AppDef';
import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { BigCatch } from '../../effects/bigCatch.tsx';
import { living } from '../../sea/living.tsx';

/** What a harpoon has brought home. */
export default () => {
  const panel = new FishBinggo();
  const tree = <BigCatch name="prefab_fish312_harpoon_bingo" panel={panel} seconds={4} holds={living(FISH.HARPOON, 190, 128)} />;
  // the panel goes by a time of its own, not with the end of its animation
  panel.removeFinish = false;
  return tree;
};

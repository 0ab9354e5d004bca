import { FISH } from '#fish/Core/AppDef';
import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { BigCatch } from '../../effects/bigCatch.tsx';
import { living } from '../../sea/living.tsx';

/** The win of a harpoon. */
export default () => {
  const panel = new FishBinggo();
  const tree = <BigCatch name="prefab_fish312_harpoon_bingo" panel={panel} seconds={4} holds={living(FISH.HARPOON, 190, 128)} />;
  // the panel closes after a time, not at the end of its animation
  panel.removeFinish = false;
  return tree;
};

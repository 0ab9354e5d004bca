import { FishBinggoSpecial } from '#fish/View/Game/Binggo/FishBinggoSpecial';
import { Crowned } from '../effects/bigCatch.tsx';

/** Celebrates a fish that was caught together with others. */
export default () => <Crowned name="prefab_bingo4_A" panel={new FishBinggoSpecial()} digits={0.5} />;

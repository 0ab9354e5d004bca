import { FishBinggoSpecial } from '#fish/View/Game/Binggo/FishBinggoSpecial';
import { Crowned } from '../effects/bigCatch.tsx';

/** A fish that took others along. */
export default () => <Crowned name="prefab_bingo4_A" panel={new FishBinggoSpecial()} digits={0.5} />;

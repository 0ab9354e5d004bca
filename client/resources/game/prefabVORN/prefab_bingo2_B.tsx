import { FishBinggoTwoStepTwo } from '#fish/View/Game/Binggo/FishBinggoTwoStepTwo';
import { Crowned } from '../effects/bigCatch.tsx';

/** A multiplier has become an amount. */
export default () => <Crowned name="prefab_bingo2_B" panel={new FishBinggoTwoStepTwo()} />;

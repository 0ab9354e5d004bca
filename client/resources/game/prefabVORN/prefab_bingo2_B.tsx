import { FishBinggoTwoStepTwo } from '#fish/View/Game/Binggo/FishBinggoTwoStepTwo';
import { Crowned } from '../effects/bigCatch.tsx';

/** Shows the amount after the multiplier. */
export default () => <Crowned name="prefab_bingo2_B" panel={new FishBinggoTwoStepTwo()} />;

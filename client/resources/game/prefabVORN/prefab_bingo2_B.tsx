import { FishBinggoTwoStepTwo } from '#fish/View/Game/Binggo/FishBinggoTwoStepTwo';
import { Porthole } from '../effects/porthole.tsx';

/** A multiplier has become an amount. */
export default () => <Porthole name="prefab_bingo2_B" panel={new FishBinggoTwoStepTwo()} glass="fx/porthole" />;

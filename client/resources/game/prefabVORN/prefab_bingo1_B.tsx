import { FishBinggoOne } from '#fish/View/Game/Binggo/FishBinggoOne';
import { BigCatch } from '../effects/bigCatch.tsx';

/** Celebrates a large fish. */
export default () => <BigCatch name="prefab_bingo1_B" panel={new FishBinggoOne()} seconds={2.4} />;

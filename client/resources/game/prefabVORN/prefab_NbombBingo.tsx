import { FishBinggoWarhead } from '#fish/View/Game/Binggo/FishBinggoWarhead';
import { BlastWin } from '../effects/blastWin.tsx';

/** What a warhead's blast brought. */
export default () => <BlastWin name="prefab_NbombBingo" panel={new FishBinggoWarhead()} seconds={2.8} />;

import { FishBinggoWarhead } from '#fish/View/Game/Binggo/FishBinggoWarhead';
import { BigCatch } from '../effects/bigCatch.tsx';
import { Blast } from '../effects/blastWin.tsx';

/** The win of a warhead. */
export default () => (
  <BigCatch name="prefab_NbombBingo" panel={new FishBinggoWarhead()} seconds={2.8} digits={1} size={1.4} holds={<Blast />} />
);

import { FishBinggoSpecial } from '#fish/View/Game/Binggo/FishBinggoSpecial';
import { Porthole } from '../effects/porthole.tsx';

/** A fish that took others along. */
export default () => <Porthole name="prefab_bingo4_A" panel={new FishBinggoSpecial()} glass="fx/porthole_blue" />;

/*
 * Makes the heart emoji that players see flying.
 */
import { FlyingEmoji } from '../effects/emoji.tsx';

export default () => <FlyingEmoji name="prefab_biaoqing_aixin" icon="icon/heart" />;

/*
 * Makes the thumb emoji, with the same flight as other emojis.
 */
import { FlyingEmoji } from '../effects/emoji.tsx';

export default () => <FlyingEmoji name="prefab_biaoqing_good" icon="icon/thumb" />;

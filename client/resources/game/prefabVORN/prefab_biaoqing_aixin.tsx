import { FlyingEmoji } from '../effects/emoji';

export default () => <FlyingEmoji name="prefab_biaoqing_aixin" icon="icon/heart" />;

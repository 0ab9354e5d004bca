import { FlyingEmoji } from '../room/emoji';

export default () => <FlyingEmoji name="prefab_biaoqing_good" icon="icon/thumb" />;

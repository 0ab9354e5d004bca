import { Verdict } from '../../worldBoss/show';

export default () => <Verdict name="prefab_world_boss_fail_bingo" won={false} />;

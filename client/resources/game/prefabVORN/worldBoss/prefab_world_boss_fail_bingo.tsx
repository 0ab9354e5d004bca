/*
 * Shows the shared Verdict screen in its lost form.
 */
import { Verdict } from '../../worldBoss/show.tsx';

export default () => <Verdict name="prefab_world_boss_fail_bingo" won={false} />;

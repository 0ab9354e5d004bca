/*
 * Shows the shared Verdict screen in its won form.
 */
import { Verdict } from '../../worldBoss/show.tsx';

export default () => <Verdict name="prefab_world_boss_succeed_bingo" won />;

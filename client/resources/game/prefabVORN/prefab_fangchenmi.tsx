/*
 * Marks a turret with a clock icon and the anti-addiction caption.
 */
import { TurretMark } from '../room/mark.tsx';

export default () => <TurretMark name="prefab_fangchenmi" icon="icon/time" text="防沉迷" />;

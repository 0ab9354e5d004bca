/*
 * Shows a turret mark with the rest icon and its caption.
 */
import { TurretMark } from '../room/mark.tsx';

export default () => <TurretMark name="prefab_Rest" icon="icon/rest" text="休息中" />;

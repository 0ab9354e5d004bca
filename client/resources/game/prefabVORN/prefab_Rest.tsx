import { TurretMark } from '../room/mark';

export default () => <TurretMark name="prefab_Rest" icon="icon/rest" text="休息中" />;

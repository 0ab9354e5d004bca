/*
 * Puts the ActiveShieldLayer component on a filling node that draws nothing itself.
 */
import { Align } from '#engine';
import { ActiveShieldLayer } from '#fish/Common/ActiveShieldLayer';

export default () => <Align fill name="prefab_active_shield_layer" components={[new ActiveShieldLayer()]} />;

import { Ship } from '../../pirates/ship.tsx';

export default () => <Ship name="prefab_pirate_ship_1" id={1} guns={3} scale={0.9} />;

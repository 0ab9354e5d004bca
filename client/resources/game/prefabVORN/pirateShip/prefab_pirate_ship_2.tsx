import { Ship } from '../../pirates/ship.tsx';

export default () => <Ship name="prefab_pirate_ship_2" id={2} guns={5} scale={1.1} />;

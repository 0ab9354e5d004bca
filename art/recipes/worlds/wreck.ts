import { wreck } from '../../draw/worlds/wreck.ts';
import { layers } from '../../draw/worlds/scenery.ts';

export default layers('wreck', wreck);

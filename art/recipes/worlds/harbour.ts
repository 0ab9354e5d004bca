/*
 * Gives layers the harbour drawing and exports the recipes it returns.
 */
import { harbour } from '../../draw/worlds/harbour.ts';
import { layers } from '../../draw/worlds/scenery.ts';

export default layers('harbour', harbour);

/*
 * Exports what layers makes of the imported ruins drawing.
 */
import { ruins } from '../../draw/worlds/ruins.ts';
import { layers } from '../../draw/worlds/scenery.ts';

export default layers('ruins', ruins);

/*
 * Passes the imported drawing to layers, which supplies the exported recipes.
 */
import { abyss } from '../../draw/worlds/abyss.ts';
import { layers } from '../../draw/worlds/scenery.ts';

export default layers('abyss', abyss);

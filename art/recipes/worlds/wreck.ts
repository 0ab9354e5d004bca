/*
 * Exports the result of layers for the imported wreck drawing.
 */
import { layers } from '../../draw/worlds/scenery.ts';
import { wreck } from '../../draw/worlds/wreck.ts';

export default layers('wreck', wreck);

import { FishField } from './FishField.ts';

/** The play field: its fish, and the shots and skills of the players. */
export class GameLayer extends FishField {}

import { activities } from './activities.ts';
import { fortune } from './fortune.ts';
import { goods } from './goods.ts';
import { player } from './player.ts';

/** All requests of the fish package: address, keys, waiting layer, answer handler. */
export const requests = { ...player, ...activities, ...goods, ...fortune };

import { activities } from './activities.ts';
import { fortune } from './fortune.ts';
import { goods } from './goods.ts';
import { player } from './player.ts';

/** All web requests of the fish package: address, parameters, waiting layer and handler of the response. */
export const requests = { ...player, ...activities, ...goods, ...fortune };

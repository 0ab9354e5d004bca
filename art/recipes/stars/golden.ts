// The large golden animals, limb by limb.
import { sheets } from '../../draw/stars/index.ts';

export default sheets(500, 599);

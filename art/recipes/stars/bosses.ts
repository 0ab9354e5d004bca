// The bosses, limb by limb.
import { sheets } from '../../draw/stars/index.ts';

export default sheets(400, 499);

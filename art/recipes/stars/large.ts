// The large animals of every sea, limb by limb.
import { sheets } from '../../draw/stars/index.ts';

export default sheets(147, 399);

/*
 * Builds the number for a win in the ice tone.
 */
import { WonNumber } from '../effects/coin.tsx';

export default () => <WonNumber tone="ice" />;

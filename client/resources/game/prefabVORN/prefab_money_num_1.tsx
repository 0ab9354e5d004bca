/*
 * Builds the number for a win in the gold tone.
 */
import { WonNumber } from '../room/coin';

export default () => <WonNumber tone="gold" />;

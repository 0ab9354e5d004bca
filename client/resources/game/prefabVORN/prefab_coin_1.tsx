/*
 * Makes a flying coin of gold.
 */
import { FlyingCoin } from '../effects/coin';

export default () => <FlyingCoin metal="gold" />;

/*
 * Makes the silver form of the flying coin.
 */
import { FlyingCoin } from '../effects/coin.tsx';

export default () => <FlyingCoin metal="silver" />;
